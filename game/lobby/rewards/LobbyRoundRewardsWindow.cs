/*
 * Shows a stretch of the campaign's rewards and lets the player claim the one on plate 1. OnShow
 * calls ReDraw, which asks for the sequence that belongs to the last collected reward, sets the
 * plates in their resting places and describes plate 1. A tap on the button redraws, claims, moves
 * the plates one anchor on and redraws again, so the same plates serve for new rewards. One
 * restartable token covers the animation; redrawing or disabling the window cancels it.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>The rewards of the campaign along a road: the last one taken, the next one, and two more.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyRoundRewardsWindow : Window
{
    /// <summary>
    /// Count must be at least 3, because ReDraw reads sequence[2], and smaller than the number of
    /// Places, because plate i rests at anchor i + 1.
    /// </summary>
    private const int Count = 4, MaxRewards = 4;

    private readonly Restartable _cts = new();
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private LobbyRoundRewardsItem[] _widgets = [];
    private UIObject[] _anchors = [];
    private CapButton _buttonClaim = null!;
    private Caption _labelDescription01 = null!;
    private Caption _labelDescription02 = null!;
    private UIObject _containerRewards = null!;
    private LocalizationTools _localizationTools = null!;
    private RewardsConfig? _currentConfig;
    private RewardsConfig? _nextConfig;
    private bool _invokeTutorialEvent;

    /// <summary>Public because the tutorial points at it.</summary>
    public Button ButtonClaim => _buttonClaim.Button;

    /// <summary>Reports to the analytics when the player closes this window next; for the tutorial.</summary>
    public void InvokeTutorialEvent() => _invokeTutorialEvent = true;

    protected override void OnDisabled() => _cts.Cancel();

    protected override void OnShow(IWindowArgs? args)
    {
        UIModule.Up<LobbyResourcesWidget>();
        _localizationTools = new LocalizationTools(Context);
        ReDraw();
    }

    private void ReDraw()
    {
        _cts.Cancel();
        string? last = _campaignModule.CollectedRewards.LastOrDefault();
        RewardsConfig?[] sequence = Context.GetRewardsConfigStorage().GetRoundSequence(last, Count);
        for (int i = 0; i < Count; i++)
        {
            _widgets[i].Setup(Context, _localizationTools, sequence[i]);
            _widgets[i].Place(_anchors[i + 1]);
        }
        ShowDescription(sequence[1]);
        // Kept for Claim, which describes this reward as soon as the current one is taken, before
        // the plates move.
        _nextConfig = sequence[2];
    }

    private void ShowDescription(RewardsConfig? config)
    {
        // The cards are cleared only for a different reward. Otherwise they stay, and the count
        // check further down keeps them from being added twice.
        if (config != _currentConfig)
        {
            _containerRewards.Content.Clear();
            _currentConfig = config;
        }
        _labelDescription01.IsActive = _containerRewards.IsActive = config != null;
        bool canClaim = _campaignModule.CanClaimReward(config);
        _buttonClaim.IsActive = canClaim;
        _labelDescription02.IsActive = config != null && !canClaim;
        if (config == null)
            return;

        bool isVictory = _campaignModule.IsRoundRewardForVictory(config);
        string task = isVictory ? "clear" : "survive";
        // A number for a victory, such as 5 for Index 4, and a distance otherwise; both go into
        // the translation as the same argument.
        object aim = isVictory ? _campaignModule.GetLevelConfig(config).Index + 1 : _localizationTools.ConvertToDistance(config.Condition);
        _labelDescription01.Text = _localizationModule.Translate($"[lobby_round_rewards_window_task_{task}_top]", aim);
        _labelDescription02.Text = _localizationModule.Translate($"[lobby_round_rewards_window_task_{task}_bottom]", aim);
        if (_containerRewards.Children.Count > 0)
            return;
        foreach ((InventoryItemId item, int count) in config.GetRewards().Take(MaxRewards))
            InventoryRegistry.CreateInventoryItemWidget(item, count, _containerRewards, Context, CardWidth).DisableHint();
    }

    private void OnButtonClaim()
    {
        // Draws everything in its final place, because an animation may still be running.
        ReDraw();
        // ReDraw has just renewed _currentConfig and cancelled an earlier animation, so this tests
        // the reward that is on plate 1 now.
        if (_currentConfig is { } config && _campaignModule.CanClaimReward(config))
            Claim(config, _cts.Restart(Life)).Forget();
    }

    /// <summary>Gives the player a reward. The next one then moves to its place.</summary>
    private async Task Claim(RewardsConfig config, CancellationToken token)
    {
        // Comes before the first await, so cancelling the token can only cut the animation short,
        // not the claim.
        _campaignModule.ClaimReward(config);
        ShowDescription(_nextConfig);
        // Wait until the reward window is closed, because it covers the animation.
        await Wait.Until(() => !UIModule.IsWindowOpened<LobbyItemsRewardsWindow>(), token);
        await Task.WhenAll(_widgets.Select((widget, i) => widget.Move(_anchors[i], token)));
        // Plate 1 has arrived where plate 0 rests. Redrawing puts the plates back and shifts the
        // rewards by one instead, so the reward stays where the player saw it arrive.
        ReDraw();
    }

    private void OnClose()
    {
        if (_invokeTutorialEvent)
            new AnalyticsEvent.TutorialRewardsCompletedBack().Launch();
        // Cleared on every call, so one request gives at most one report.
        _invokeTutorialEvent = false;
    }
}
