using Core.Client;
using Engine;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>A language in the list, written in that language.</summary>
public sealed class LanguageWindowItem : Component
{
    private Action<Language>? _callback;

    /// <summary>Two buttons in the same place: for a normal and for the chosen language.</summary>
    public List<CapButton> Buttons { get; } = [];

    public SceneObject ObjectSelected { get; set; } = null!;

    public Language Language { get; private set; }

    public void Setup(LocalizationModule localization, Language language, Action<Language> callback)
    {
        (Language, _callback) = (language, callback);
        Buttons.ForEach(button => button.Text = localization.Translate($"[language_{language.GetIsoCode()}]"));
    }

    public void SetSelected(bool isSelected) => ObjectSelected.IsActive = isSelected;

    protected override void OnCreated() => Buttons.ForEach(button => button.Clicked = () => _callback?.Invoke(Language));
}
