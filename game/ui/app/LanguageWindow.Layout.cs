/*
 * Builds the list of languages inside a scrolling, masked view, with the button that applies the
 * choice below it. It fills _items and _scroll, which OnShow, Redraw and FocusOnSelected use.
 */
using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class LanguageWindow
{
    private const float ListWidth = 1140;

    protected override void Build()
    {
        // Each button captures its own language, so Choose needs no index.
        _items = [.. ConfigPath.AvailableLanguages.Select(
            language => new LanguageWindowItem(language) { Clicked = () => Choose(language) })];
        // The empty "top" object comes first in the list; Redraw counts on it when it gives the
        // selected item index 1.
        var list = new Column
        {
            Anchor = Anchor.TopEdge, Spacing = 28, StretchesAcross = true, Padding = new Edges(40, 10),
            Content = { new UIObject("top"), _items },
        };
        list.Rect.FitWidth = false;
        var view = new UIObject("view") { Anchor = Anchor.Fill, Inset = new Edges(10), Content = { list } };
        view.Add<Mask>(mask => mask.Radius = 30);
        // The frame grows by 180 for each language up to 1270: six give 1140, while seven would
        // give 1320 and are cut to 1270, so the rest is reached by scrolling.
        var frame = new UIObject("list")
        {
            Size = new Vector2(ListWidth, Math.Min(1270, 60 + 180 * _items.Length)), Content = { new Surface("recess"), view },
        };
        _scroll = frame.Add<ScrollView>(scroll => (scroll.Content, scroll.Viewport) = (list.Rect, view.Rect));

        Content.Add([
            new Shade(),
            new Popup("[language_window_title]")
            {
                Y = 51,
                Content =
                {
                    frame,
                    new CapButton("[language_window_apply]", Cap.Yellow, CapSize.Confirm) { Name = "apply", Clicked = OnButtonApply },
                },
            },
        ]);
    }
}
