using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundCheatWindow
{
    private const float TitleHeight = 220;

    protected override void Build()
    {
        _container = new Grid(2, 632, CapSize.S.Height) { Anchor = Anchor.Top, Spacing = new(42, 18), Padding = new Edges(0, 14) };
        var view = new UIObject("view") { Anchor = Anchor.Fill, Inset = new Edges(0, TitleHeight, 0, 0), Content = { _container } };
        view.Add<Mask>();
        view.Add<ScrollView>(scroll => scroll.Content = _container.Rect);
        Content.Add([
            new Shade(0.86f),
            view,
            new Plate("Round cheats", 72) { Anchor = Anchor.Top, Y = -50 },
            new CloseKey { Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge) },
        ]);
    }
}
