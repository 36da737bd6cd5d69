/*
 * Draws the chest bar, the number of days played and the time left until the next day. ReDraw gets
 * the group of chests from the module and spreads its items along the track by their days;
 * ReDrawTimer changes only the time, so it can be called often. Setup must run before either.
 */
using Core.Client.Context;
using Core.Util;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>A bar with the days played and the chests for them.</summary>
public sealed class DailyRewardsProgressWidget : Frame
{
    /// <summary>
    /// Must equal the group size that the module uses in GetShownChests, because ReDraw takes this
    /// many rewards from the group.
    /// </summary>
    private const int ChestCount = 5;
    private const float TrackWidth = 1090, CapLength = 50;

    private readonly Caption _labelDay = new("", new LetterStyle(Font.Black, 54, Theme.Ink)) { Y = -12 };
    private readonly Caption _labelTimer = new("", Letters.Outlined(56, 8, 4) with { Color = Theme.Record });
    private readonly Bar _slider = new(BarColor.Yellow, TrackWidth + 2 * CapLength, 64) { Anchor = Anchor.Bottom, Y = 20 };
    private readonly UIObject _track = new("track") { Size = new(TrackWidth, 346) };
    private readonly DailyRewardsProgressItemWidget[] _items =
        [.. Enumerable.Range(0, ChestCount).Select(_ => new DailyRewardsProgressItemWidget())];
    [FromContext] private readonly DailyRewardsModule _module = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private LocalizationTools _localizationTools = null!;
    private string _timerPrefix = "";

    public DailyRewardsProgressWidget() : base("[daily_rewards_chests]", 74)
    {
        (Padding, Spacing, StretchesAcross) = (Padding with { Top = 61 }, 30, false);
        _track.Content.Add([_slider, .. _items]);
        Content.Add([
            _track,
            new Row { Spacing = 36, Content = { new Picture("calPage", 112) { Content = { _labelDay } }, _labelTimer } },
        ]);
    }

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        _localizationTools = new LocalizationTools(context);
        // Translated once, as the timer text is put together again at each tick.
        _timerPrefix = _localizationModule.Translate("[daily_rewards_next_reward]");
    }

    public void ReDraw()
    {
        ReDrawTimer();
        int day = _module.CurrentDay;
        _labelDay.Text = $"{day}";
        // There is no group if the config has fewer chests than one group needs. The track and the
        // title vanish then, while the day and the timer, set above, remain.
        if (_module.GetShownChests() is not { } group)
        {
            (_track.IsActive, Title) = (false, "");
            return;
        }
        // A float, so that the divisions below keep their fractions. In a group from day 0 to 20,
        // day 5 gives a bar value of (50 + 272.5) / 1190, about 0.27.
        float span = group.DayEnd - group.DayStart;
        for (int i = 0; i < ChestCount; i++)
        {
            _items[i].Setup(group.Rewards[i], _module);
            // X counts from the middle of the track: a chest halfway between the two days gets 0,
            // the one on the last day 545.
            _items[i].X = TrackWidth * ((group.Rewards[i].Day - group.DayStart) / span - 0.5f);
        }
        // The bar has round ends, which extend beyond the first and the last day.
        _slider.Value = (CapLength + TrackWidth * (day - group.DayStart) / span) / (TrackWidth + 2 * CapLength);
    }

    public void ReDrawTimer() =>
        _labelTimer.Text = $"{_timerPrefix} {_localizationTools.ConvertToLocalizedString(TimeInfo.Until(_module.CurrentDayEnd))}";
}
