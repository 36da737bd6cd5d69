using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public abstract partial class RewardsWindowBase
{
    private const float Gap = 34, LargestCard = 480;

    private RewardLook _look = new();

    /// <summary>Builds what all reward windows have: rays, the cards, and a button that covers the whole screen.</summary>
    protected void BuildRewards(UIObject title, RewardLook? look = null)
    {
        _look = look ?? _look;
        (title.Anchor, title.Y) = (Anchor.Top.By(0.5f, 0.5f), -_look.TitleY);
        Container = new UIObject("rewards") { Anchor = Anchor.Top, Y = -_look.Top };
        Container.Add<GridLayout>(cells =>
        {
            (cells.Columns, cells.Cell, cells.Spacing) = (_look.Columns, new Vector2(_look.Card), new Vector2(Gap, 42));
            (cells.Align, cells.CentersLastRow) = (Align.Top, true);
        });
        Container.Rect.FitWidth = Container.Rect.FitHeight = true;

        var info = new TapHint("[rewards_window_collect]") { Anchor = Anchor.Bottom, Y = 325 };
        CloseInfo = info.Add<UIGlowElement>(glow => (glow.MinAlpha, glow.MaxAlpha, glow.PlaysOnCreation) = (0.55f, 1, false));

        var close = new UIObject("close") { Anchor = Anchor.Fill };
        CloseButton = close.Add<ExtendedButton>(button => button.PressedScale = 1);
        CloseButton.Clicked += OnButtonClose;
        var rays = new Rays(_look.Rays ?? Theme.SteelPale.WithAlpha(0.12f), 5600) { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -_look.RaysY };
        Content.Add([new Shade(_look.Shade), rays, title, Container, info, close]);
        Get<TouchGuard>()!.IsHarmless = true;
        Object.Add<CanvasGroup>();
        Object.Add<WindowCanvasTweenAnimator>(animator => animator.TimeFade = 0.2f);
    }

    /// <summary>Lets a few rewards fill the row that many would.</summary>
    /// <returns>The width of a card.</returns>
    private float SetCardWidth(int count)
    {
        float row = _look.Columns * (_look.Card + Gap);
        float width = Math.Clamp(row / Math.Max(1, count) - Gap, _look.Card, LargestCard);
        Container.Get<GridLayout>()!.Cell = new Vector2(width);
        return width;
    }

    /// <summary>The differences between reward windows. Heights are measured from the top of the screen.</summary>
    protected sealed record RewardLook(
        float TitleY = 650, float Top = 910, float RaysY = 1410, int Columns = 4, float Card = 294, float Shade = 0.9f, Color? Rays = null);
}
