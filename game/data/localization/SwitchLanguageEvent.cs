namespace Core.Client;

/// <summary>The player has chosen another language.</summary>
public class SwitchLanguageEvent(Language language) : Event
{
    public Language Language { get; } = language;
}
