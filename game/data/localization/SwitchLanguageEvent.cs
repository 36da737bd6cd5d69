namespace Core.Client;

/// <summary>The player reads another language from now on.</summary>
public class SwitchLanguageEvent(Language language) : Event
{
    public Language Language { get; } = language;
}
