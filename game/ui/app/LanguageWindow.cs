using Core.Client;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Lets the player choose a language, which is used at once.</summary>
[Window(WindowItemType.Popup)]
public sealed partial class LanguageWindow : Window
{
    [FromContext] private readonly LocalizationModule _localization = null!;
    private readonly List<LanguageWindowItem> _items = [];
    private ScrollView _scroll = null!;
    private UIObject _scrollContainer = null!;
    private Language _language;

    protected override void OnShow(IWindowArgs? args)
    {
        _language = _localization.Language;
        Configure();
        Redraw(rearrange: true);
        FocusOnSelected().Forget();
    }

    private void Configure()
    {
        if (_items.Count > 0)
            return;
        foreach (Language language in ConfigPath.AvailableLanguages)
        {
            LanguageWindowItem item = CreateItem();
            item.Setup(_localization, language, OnItemPressed);
            _items.Add(item);
        }
    }

    /// <summary>Updates the list, with the chosen language on top.</summary>
    private void Redraw(bool rearrange)
    {
        for (int i = 0; i < _items.Count; i++)
        {
            bool isSelected = _items[i].Language == _language;
            _items[i].SetSelected(isSelected);
            if (rearrange)
                _items[i].Object.SiblingIndex = isSelected ? 1 : i + 100;
        }
    }

    private async Task FocusOnSelected()
    {
        await Wait.NextFrame(Life);
        if (_items.Find(item => item.Language == _language) is { } selected)
            _scroll.FocusOnItem(selected.Rect);
    }

    private void OnItemPressed(Language language)
    {
        if (language == _language)
            return;
        _language = language;
        _localization.SwitchLanguage(language).Forget();
        Redraw(rearrange: false);
    }

    private void OnButtonApply()
    {
        _localization.SwitchLanguage(_language).Forget();
        DirectlyHide();
    }
}
