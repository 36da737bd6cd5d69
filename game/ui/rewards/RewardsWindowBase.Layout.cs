using System.Numerics;
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public abstract partial class RewardsWindowBase
{
    private const float CardWidth = 294;
    private const int Columns = 4;

    /// <summary>The look that reward windows share: rays in the dark, the cards, and the whole screen to tap on.</summary>
    protected void BuildRewards(UIObject title)
    {
        (title.Anchor, title.Y) = (Anchor.Top.By(0.5f, 0.5f), -650);
        Container = new UIObject("rewards") { Anchor = Anchor.Top, Y = -910 };
        Container.Add<GridLayout>(grid =>
        {
            (grid.Columns, grid.Cell, grid.Spacing) = (Columns, new Vector2(CardWidth), new Vector2(34, 42));
            (grid.Align, grid.CentersLastRow) = (Align.Top, true);
        });
        Container.Rect.FitWidth = Container.Rect.FitHeight = true;

        var info = new Row { Name = "info", Spacing = 44, Anchor = Anchor.Bottom, Y = 325, Content = { new Picture("finger", 110), Collect() } };
        CloseInfo = info.Add<UIGlowElement>(glow => (glow.MinAlpha, glow.MaxAlpha, glow.PlaysOnCreation) = (0.55f, 1, false));

        var close = new UIObject("close") { Anchor = Anchor.Fill };
        CloseButton = close.Add<ExtendedButton>(button => button.PressedScale = 1);
        Content.Add([new Shade(0.9f), Rays(), title, Container, info, close]);
        Object.Add<CanvasGroup>();
        Object.Add<WindowCanvasTweenAnimator>(animator => animator.TimeFade = 0.2f);
    }

    private static Caption Collect() =>
        new("[rewards_window_collect]", Letters.Outlined(88, 12, 6)) { Color = Theme.Record };

    private static Surface Rays()
    {
        var rays = new Surface("sunburst") { Name = "rays", Anchor = Anchor.Center, Size = new Vector2(3900), Color = Theme.SteelPale.WithAlpha(0.12f) };
        rays.Add<ElementRotation>(rotation => rotation.Duration = 90);
        return rays;
    }
}
