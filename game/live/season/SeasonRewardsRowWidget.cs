/*
 * Draws one level as a badge on a vertical line, with the free cell on the left and the premium
 * cell on the right. Build makes the parts once, and Setup then binds the row to a level, as often
 * as the list reuses it. Each row draws the line only within its own height, so the stretch
 * between two badges is shared by two neighbouring rows. Claims are passed up to
 * SeasonRewardsWidget.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>One level of the season with its two rewards. The line of progress passes through its badge.</summary>
public sealed class SeasonRewardsRowWidget : ListCell
{
    private const float HalfHeight = SeasonRewardsWidget.RowHeight / 2;

    [FromContext] private readonly SeasonModule _module = null!;
    private readonly SeasonRewardsCellWidget _cellFree = new(false) { Anchor = Anchor.Left, X = Theme.ScreenEdge };
    private readonly SeasonRewardsCellWidget _cellPremium = new(true) { Anchor = Anchor.Right, X = -Theme.ScreenEdge };
    private readonly Surface _pipe = new("pipe") { Anchor = Anchor.Center, Size = new(68, SeasonRewardsWidget.RowHeight) };
    /// <summary>
    /// Grows upwards from the badge in the middle, while _progressBottom grows from the lower edge
    /// towards the badge. ReDrawLine only has to change their heights.
    /// </summary>
    private readonly Surface _progressTop = Line(Anchor.Center.By(0.5f, 0));
    private readonly Surface _progressBottom = Line(Anchor.Bottom);
    private readonly Picture _tip = new(Art.Surface("twinkle"), 70) { Anchor = Anchor.Bottom.By(0.5f, 0.5f) };
    private readonly Badge _level = new("", "badge-season", 108);
    private readonly Badge _levelNotReached = new("", "badge-season-off", 108);
    private SeasonRewardsWidget _widget = null!;
    private SeasonItemConfig _config = null!;

    public int Index => _config.Index;

    public void Build()
    {
        ((UIObject)Object).Content.Add([_pipe, _progressTop, _progressBottom, _tip, _levelNotReached, _level, _cellFree, _cellPremium]);
        // The handlers read _widget and _config at the click, not here where both are still null,
        // so they stay right when the row is reused for another level.
        _cellFree.Claimed = () => _widget.Claim(_config, false);
        _cellPremium.Claimed = () => _widget.Claim(_config, true);
    }

    public void Setup(SeasonRewardsWidget widget, IClientContext context, SeasonItemConfig config)
    {
        context.Fill(this);
        (_widget, _config) = (widget, config);
        _cellFree.Setup(context, config);
        _cellPremium.Setup(context, config);
        // Hard, because a reused row would otherwise play the difference between two levels as an
        // unlocking or a claim.
        ReDraw(true);
    }

    public void ReDraw(bool isHard)
    {
        // Index counts from 0 and levels from 1: the row with index 4 is level 5.
        int level = _module.Level, own = Index + 1;
        ReDrawLine(level, own);
        (_level.IsActive, _levelNotReached.IsActive) = (level >= own, level < own);
        _level.Text = _levelNotReached.Text = $"{own}";
        _level.Scale = level == own ? 1.22f : 1;
        _cellFree.ReDraw(isHard);
        _cellPremium.ReDraw(isHard);
    }

    public void Celebrate(float delay) => _cellPremium.Celebrate(delay);

    /// <summary>
    /// Draws the line of progress. The first half of a level's progress fills the line from its badge up to the next row, the
    /// second half the rest up to the next badge.
    /// </summary>
    private void ReDrawLine(int level, int own)
    {
        float progress = _module.PointsModel.LevelProgress;
        bool isFull = _module.IsConverterEnabled();
        // At level 5 with progress 0.3, row 5 gets a top of 0.6, which is 105 of 175 units. With
        // progress 0.8 its top is full, and row 6 gets a bottom of 2 * 0.8 - 1 = 0.6.
        float top = isFull || level > own ? 1 : level == own ? Math.Min(1, 2 * progress) : 0;
        float bottom = isFull || level >= own ? 1 : level == own - 1 ? Math.Max(0, 2 * progress - 1) : 0;
        Show(_progressTop, top);
        // There is no line below the first level.
        Show(_progressBottom, Index == 0 ? 0 : bottom);
        // The tip belongs to the row in which the line ends. Exactly 0.5 counts for the lower row,
        // so two neighbours don't both show it.
        bool isTipAbove = !isFull && level == own && progress <= 0.5f, isTipBelow = !isFull && level == own - 1 && progress > 0.5f;
        _tip.IsActive = isTipAbove || isTipBelow;
        // Measured from the row's lower edge: a top of 0.6 gives 175 * 1.6 = 280, a bottom of 0.6
        // gives 105.
        _tip.Y = isTipAbove ? HalfHeight * (1 + top) : HalfHeight * bottom;

        static void Show(Surface line, float fill)
        {
            line.IsActive = fill > 0;
            line.Height = HalfHeight * fill;
        }
    }

    private static Surface Line(Anchor anchor) => new("pipe-fill") { Anchor = anchor, Size = new(38, HalfHeight) };
}
