using Engine;
using Engine.UI;
using Game.Client;

namespace Core.Client.UI;

/// <summary>Shows a text in the player's language on the label of its object.</summary>
public class TranslatableText : Component
{
    private LocalizationModule? _localizationModule;
    private EventObserver<SwitchLanguageEvent>? _eventObserver;

    /// <summary>The label to use instead of the one on the same object.</summary>
    public Label? TextElement { get; set; }

    /// <summary>The key of the text, with its brackets.</summary>
    public string LocalizationKey { get; set; } = "";

    // From creation on, because closed windows must change their language too.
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
