/*
 * Keeps the selected language in _language and shows it in the list. OnShow takes it from the
 * localization module, moves its item to the top and scrolls there a frame later. A click goes
 * through Choose, which switches the language and repaints the items without moving them.
 */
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
    private LanguageWindowItem[] _items = [];
    private ScrollView _scroll = null!;
    private Language _language;

    protected override void OnShow(IWindowArgs? args)
    {
        _language = _localization.Language;
        Redraw(rearrange: true);
        FocusOnSelected().Forget();
    }

    /// <summary>Updates the list, with the chosen language on top.</summary>
    private void Redraw(bool rearrange)
    {
        for (int i = 0; i < _items.Length; i++)
        {
            // An assignment yields the assigned value, so IsSelected needs no getter here.
            bool isSelected = _items[i].IsSelected = _items[i].Language == _language;
            // The others get 100 and up, behind the selected one and in their old order: with the
            // third of three selected, the indexes are 100, 101 and 1.
            if (rearrange)
                _items[i].SiblingIndex = isSelected ? 1 : i + 100;
        }
    }

    private async Task FocusOnSelected()
    {
        // The items have just been moved, so scrolling waits a frame for their new places.
        await Wait.NextFrame(Life);
        if (Array.Find(_items, item => item.Language == _language) is { } selected)
            _scroll.FocusOnItem(selected.Rect);
    }

    private void Choose(Language language)
    {
        if (language == _language)
            return;
        // This must be set before Redraw, which compares each item with it.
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
