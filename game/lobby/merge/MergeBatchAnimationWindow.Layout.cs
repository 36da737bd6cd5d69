/*
 * Creates the fixed parts of the window that shows the results of many merges. Build keeps the
 * grid, the frame, the stars and the animated title in fields, because OnShow and Animate fill and
 * play them later.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class MergeBatchAnimationWindow
{
    private const float CardWidth = 264;

    protected override void Build()
    {
        // Four cards of 264 and three gaps of 30 take 1146, which fits into the frame's width of
        // 1288.
        _container = new Grid(4, CardWidth, CardWidth) { Name = "parts", Spacing = new(30, 56) };
        _frame = new Frame(" ", 86)
        {
            Name = "made", Anchor = Anchor.Top, Y = -858, Width = 1288, Align = Align.Center,
            Content = { new Row { Content = { _container } } },
        };
        _stars = new StarBurst(90) { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -860, Size = new(900, 100) };
        var title = new Band("[merge_all_window_title]", BandKind.Level) { Y = 1186, Caption = { Color = Color.White } };
        _title = title.Add<WidgetAnimated>(widget => widget.Way = WidgetAnimated.Type.ScaleOut);
        // Later children lie in front, so the shade and the rays come first and the tap area comes
        // last, over the cards.
        Content.Add([
            new Shade(0.96f), new Rays(Color.Hex("1c4256"), 5600) { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -860 },
            title, _stars, _frame,
            new TapHint("[merge_window_close]", 72) { Anchor = Anchor.Bottom, Y = 360 }, new TapArea("close") { Clicked = DirectlyHide },
        ]);
        Object.Add<CanvasGroup>();
        Object.Add<WindowCanvasTweenAnimator>(animator => animator.TimeFade = 0.2f);
    }
}
