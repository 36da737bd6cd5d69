using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public abstract partial class RewardsWindowBase
{
    private RewardGrid _grid = new();

    /// <summary>The look that reward windows share: rays in the dark, the cards, and the whole screen to tap on.</summary>
    /// <param name="titleY">Its middle, from the top.</param>
    protected void BuildRewards(UIObject title, float titleY = 650, RewardGrid? grid = null, Color? rays = null)
    {
        _grid = grid ?? _grid;
        (title.Anchor, title.Y) = (Anchor.Top.By(0.5f, 0.5f), -titleY);
        Container = new UIObject("rewards") { Anchor = Anchor.Top, Y = -_grid.Top };
        Container.Add<GridLayout>(cells =>
        {
            (cells.Columns, cells.Cell, cells.Spacing) = (_grid.Columns, new Vector2(_grid.Card), new Vector2(34, 42));
            (cells.Align, cells.CentersLastRow) = (Align.Top, true);
        });
        Container.Rect.FitWidth = Container.Rect.FitHeight = true;

        var info = new TapHint("[rewards_window_collect]") { Anchor = Anchor.Bottom, Y = 325 };
        CloseInfo = info.Add<UIGlowElement>(glow => (glow.MinAlpha, glow.MaxAlpha, glow.PlaysOnCreation) = (0.55f, 1, false));

        var close = new UIObject("close") { Anchor = Anchor.Fill };
        CloseButton = close.Add<ExtendedButton>(button => button.PressedScale = 1);
        Content.Add([new Shade(0.9f), new Rays((rays ?? Theme.SteelPale).WithAlpha(rays == null ? 0.12f : 0.55f)), title, Container, info, close]);
        Object.Add<CanvasGroup>();
        Object.Add<WindowCanvasTweenAnimator>(animator => animator.TimeFade = 0.2f);
    }

    /// <summary>How the cards stand.</summary>
    protected sealed record RewardGrid(float Top = 910, int Columns = 4, float Card = 294);
}
