using Engine;
using Engine.UI;
using Game.Client;

namespace Core.Client.UI;

/// <summary>Writes a text of the interface in the player's language, on the label it stands with.</summary>
public class TranslatableText : Component
{
    private LocalizationModule? _localizationModule;
    private EventObserver<SwitchLanguageEvent>? _eventObserver;

    /// <summary>Another label than the one beside it.</summary>
    public Label? TextElement { get; set; }

    /// <summary>With its brackets.</summary>
    public string LocalizationKey { get; set; } = "";

    // From its creation on, not only while enabled: a closed window changes its language too.
    protected override void OnCreated()
    {
        _eventObserver = new EventObserver<SwitchLanguageEvent>(OnSwitchLanguage);
        TextElement ??= Get<Label>();
        Translate();
    }

    protected override void OnDestroyed()
    {
        _eventObserver?.Dispose();
        _eventObserver = null;
    }

    private void OnSwitchLanguage(SwitchLanguageEvent switched) => Translate();

    private void Translate()
    {
        _localizationModule ??= Application.Instance?.GlobalContext.Get<LocalizationModule>();
        if (TextElement != null)
            TextElement.Text = _localizationModule?.Translate(LocalizationKey) ?? LocalizationKey;
    }
}
