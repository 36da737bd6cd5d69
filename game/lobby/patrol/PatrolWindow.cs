/*
 * Displays the state that PatrolModule holds and passes claims to it. OnShow writes the profit
 * rates and draws everything. After that, OnUpdated compares the module's tick and time with those
 * last drawn, and calls ReDraw for a new tick or just UpdateTimers for a new time.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>Shows what the patrol has earned while the player was away, and lets him claim it.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class PatrolWindow : Window
{
    private const string ProfitSpeedKey = "[patrol_window_profit]";
    private const string ProfitTimeKey = "[patrol_window_patrol_time]";

    [FromContext] private readonly PatrolModule _patrolModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private CapButton _buttonClaim = null!;
    private CapButton _buttonClaimDisabled = null!;
    private PatrolRewards _rewards = null!;
    private Plate _time = null!;
    private Counter _labelCoinsProfit = null!;
    private Counter _labelExperienceProfit = null!;
    private LocalizationTools _localizationTools = null!;
    /// <summary>
    /// The tick last drawn. UpdateTimers chooses the claim button by it, so ReDraw sets it first.
    /// </summary>
    private int _tick = -1;
    private long _timePassed = -1;

    /// <summary>Public because the tutorial points at it.</summary>
    public Button ButtonClaim => _buttonClaim.Button;

    protected override void OnShow(IWindowArgs? args)
    {
        UIModule.Up<LobbyResourcesWidget>();
        // Needed before ReDraw, because ToText uses it.
        _localizationTools = new LocalizationTools(Context);
        _labelCoinsProfit.Text = _localizationModule.Translate(ProfitSpeedKey, _patrolModule.ProfitCoins);
        _labelExperienceProfit.Text = _localizationModule.Translate(ProfitSpeedKey, _patrolModule.ProfitExperience);
        ReDraw();
    }

    protected override void OnUpdated()
    {
        // The cards are rebuilt for a new tick, not whenever the time moves on. ReDraw updates the
        // timers too, hence the else.
        if (_patrolModule.Tick != _tick)
            ReDraw();
        else if (_patrolModule.TimePassed != _timePassed)
            UpdateTimers();
    }

    private void ReDraw()
    {
        _tick = _patrolModule.Tick;
        _rewards.Show(Context, _patrolModule.Rewards);
        UpdateTimers();
    }

    private void UpdateTimers()
    {
        _timePassed = _patrolModule.TimePassed;
        _time.Text = _localizationModule.Translate(ProfitTimeKey, ToText(_timePassed));
        _buttonClaimDisabled.Text = ToText(_patrolModule.TimeNextTick);
        // Claiming needs at least one tick: at 0 the disabled button shows the time to the next
        // tick, from 1 on the claim button replaces it.
        _buttonClaim.IsActive = _tick > 0;
        _buttonClaimDisabled.IsActive = _tick <= 0;
    }

    private string ToText(long seconds) => _localizationTools.ConvertToLocalizedString(TimeSpan.FromSeconds(seconds));

    private void OnButtonClaim()
    {
        _patrolModule.Claim();
        // Brings cards and buttons in line with the module without waiting for the next update.
        ReDraw();
    }
}
