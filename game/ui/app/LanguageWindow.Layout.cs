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
        var list = new Column { Anchor = Anchor.TopEdge, Spacing = 28, StretchesAcross = true, Padding = new Edges(40, 10), Content = { new UIObject("top") } };
        list.Rect.FitWidth = false;
        var view = new UIObject("view") { Anchor = Anchor.Fill, Inset = new Edges(10), Content = { list } };
        view.Add<Mask>(mask => mask.Radius = 30);
        var frame = new UIObject("list") { Size = new Vector2(ListWidth, 1270), Content = { new Surface("recess"), view } };
        _scroll = frame.Add<ScrollView>(scroll => (scroll.Content, scroll.Viewport) = (list.Rect, view.Rect));
        _scrollContainer = list;

        Content.Add([
            new Shade(),
            new Popup("[language_window_title]")
            {
                Y = 51,
                Content = { frame, new CapButton("[language_window_apply]", Cap.Yellow, CapSize.Confirm) { Name = "apply", Clicked = OnButtonApply } },
            },
        ]);
    }

    private LanguageWindowItem CreateItem() => Template.Make(() =>
    {
        var size = CapSize.S with { Height = 156, Letters = Letters.Outlined(62, 8, 4) };
        var plain = new CapButton("", Cap.Steel, size) { Name = "plain" };
        var mark = new Picture("check", 104) { Anchor = Anchor.Right, X = -40, IgnoresLayout = true };
        var selected = new CapButton("", Cap.Green, size) { Name = "selected", Content = { mark } };
        plain.Anchor = selected.Anchor = Anchor.Belt;
        var entry = new UIObject("language") { Height = 156, Content = { plain, selected } };
        _scrollContainer.Content.Add(entry);
        return entry.Add<LanguageWindowItem>(item =>
        {
            item.Buttons.AddRange([plain, selected]);
            item.ObjectSelected = selected;
        });
    });
}
