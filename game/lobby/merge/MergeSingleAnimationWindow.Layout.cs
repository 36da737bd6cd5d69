/*
 * Creates the fixed parts of the window that shows a single merge and arranges them for the number
 * of used items. Build makes the place of the result, three places for used items, the panel with
 * the two gains and the hint for closing. PlaceOrigin is called for each merge, from Setup, and
 * redraws the pipes to match the places in use.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class MergeSingleAnimationWindow
{
    /// <summary>
    /// Both Y values are distances from the top down to the middle of a card; they are negated
    /// where a position is set.
    /// </summary>
    private const float ResultWidth = 546, OriginWidth = 248, ResultY = 1070, OriginY = 1822, BetweenOrigins = 360;

    protected override void Build()
    {
        var title = new Band("[merge_window_title]", BandKind.Level) { Y = 1186, Caption = { Color = Color.White } };
        _anchorResult = new UIObject("result") { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -ResultY, Size = new(ResultWidth) };
        // The order matters: Setup puts the improved item into the first place and the others into
        // the following ones.
        _anchorsOrigin = [Part("main"), Part("partner_1"), Part("partner_2")];
        _pipes = new UIObject("pipes") { Anchor = Anchor.Fill };
        _stars = new StarBurst { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -ResultY, Size = new(300) };

        (_level, _stat) = (new MergeGain(84, isWide: true), new MergeGain(84, isWide: true));
        _facts = new Panel("paper")
        {
            Name = "facts", Anchor = Anchor.Top, Y = -2076, Width = 1146, Height = 404, Padding = new Edges(64, 30),
            Spacing = 20, StretchesAcross = true, Align = Align.Center, Content = { _level, Line(), _stat },
        };
        _objectClose = new TapHint("[merge_window_close]", 72) { Anchor = Anchor.Bottom, Y = 456 };
        // The pipes come before the places of the cards, so their ends are covered by the cards.
        Content.Add([
            new Shade(0.96f), new Rays(Color.Hex("3d3a5c"), 5600) { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -ResultY },
            _pipes, .. _anchorsOrigin, _stars, _anchorResult, title, _facts, _objectClose, new TapArea("close") { Clicked = OnButton },
        ]);
        _animatedTitle = title.Add<WidgetAnimated>(widget => widget.Way = WidgetAnimated.Type.ScaleOut);
        (_animatedLevel, _animatedStat) = (_level.Add<WidgetAnimated>(), _stat.Add<WidgetAnimated>());
        Get<TouchGuard>()!.IsHarmless = true;
        Object.Add<CanvasGroup>();
        Object.Add<WindowCanvasTweenAnimator>(animator => animator.TimeFade = 0.2f);
    }

    private static UIObject Part(string name) => new(name) { Anchor = Anchor.Top.By(0.5f, 0.5f), Size = new(OriginWidth) };

    private static Surface Line() =>
        new("plain") { Anchor = Anchor.Center, IgnoresLayout = false, Height = 8, Color = Color.Hex("d9b57c") };

    /// <summary>Arranges the used items in a row below the new one.</summary>
    private void PlaceOrigin(int count)
    {
        // The row is centred on 0. Three items stand at -360, 0 and 360, two at -180 and 180, and
        // one at 0. The count must be at least 1, because the pipe needs at least one leg.
        float[] places = [.. Enumerable.Range(0, count).Select(i => (i - (count - 1) / 2f) * BetweenOrigins)];
        for (int i = 0; i < _anchorsOrigin.Length; i++)
        {
            // Places beyond the count are switched off, since they may have been in use for an
            // earlier merge.
            _anchorsOrigin[i].IsActive = i < count;
            if (i < count)
                _anchorsOrigin[i].Position = new(places[i], -OriginY);
        }
        _pipes.Content.Clear();
        // The pipe starts at the result's lower edge, 1070 + 273 = 1343, branches at 1538 and ends
        // at 1822 - 90 = 1732. The used cards begin at 1822 - 124 = 1698, so the legs reach 34
        // behind them.
        _pipes.Content.Add(new MergePipe((ResultY + ResultWidth / 2, 1538), OriginY - 90, places, isLit: true));
    }
}
