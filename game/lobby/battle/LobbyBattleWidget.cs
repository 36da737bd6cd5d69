/*
 * Runs the lobby's battle tab: it shows the current campaign level, the side doors with their
 * lamps, and starts a round. OnShow reads the price, the pending rewards and the availability of
 * the doors, then calls Setup, which redraws the level only if its id has changed. While the tab
 * is open, OnUpdated polls the patrol and the carnival, and an event lowers the count of rewards.
 * StartRide loads the level that ShowLevel stored last, so a level must have been shown before a
 * ride starts.
 */
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.Analytics;
using Game.Client.Level;
using Game.Client.Tutorial;
using Game.Client.UI;
using Game.Client.UI.Kit;
using Game.Client.UI.Levels;

namespace Game.Client.Lobby;

/// <summary>The lobby's main tab: the chosen level with the START button, and buttons for everything else about playing.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyBattleWidget : Window
{
    [FromContext] private readonly LobbyCameraModule _cameras = null!;
    [FromContext] private readonly HangarModule _hangarModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly PatrolModule _patrolModule = null!;
    [FromContext] private readonly LeagueModule _leagueModule = null!;
    [FromContext] private readonly CarnivalModule _carnivalModule = null!;
    [FromContext] private readonly TutorialModule _tutorialModule = null!;
    [FromContext] private readonly RoundSwitchingModule _roundSwitchingModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    /// <summary>
    /// Paces the carnival refresh in OnUpdated.
    /// </summary>
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    private readonly EventObserver<RoundRewardCollectedEvent> _roundRewardCollectedObserver = new();
    private BuyButton _buttonStart = null!;
    private SideButton _doorRewards = null!;
    private SideButton _doorPatrol = null!;
    private SideButton _doorLeague = null!;
    private SideButton _doorCarnival = null!;
    private Plate _labelLevelTitle = null!;
    private Recess _labelLevelRecord = null!;
    private UIObject _containerIcon = null!;
    private Lamp _notifyRewards = null!;
    private Lamp _notifyPatrol = null!;
    private Lamp _notifyCarnival = null!;
    private UIRotationShakeElement _shakeRewards = null!;
    private LobbyOfferPanel _offers = null!;
    private UIObject _objectHardLevel = null!;

    private LobbyLevelIcon? _levelIcon;
    private int _roundPrice;
    /// <summary>
    /// Read from the campaign module in OnShow and then counted down by one for each collected
    /// reward, without asking the module again.
    /// </summary>
    private int _pendingRoundRewards;
    /// <summary>
    /// Counts from zero; the icon and the analytics event get this plus one, so index 0 appears as
    /// level 1.
    /// </summary>
    private int _levelIndex;
    /// <summary>
    /// Null until the first ShowLevel, so the first Setup finds a difference and draws the level.
    /// </summary>
    private string? _levelId;
    /// <summary>
    /// The state found by the last UpdateRightSide. OnUpdated checks it, so the timed refresh runs
    /// only during a carnival.
    /// </summary>
    private bool _isCarnival;

    /// <summary>
    /// This and the next two properties read fields that Build sets, so they can't be used earlier.
    /// </summary>
    public Button ButtonPatrol => _doorPatrol.Button;

    public Button ButtonRewards => _doorRewards.Button;

    public Button ButtonLeagues => _doorLeague.Button;

    /// <summary>Shows the chosen level.</summary>
    public void Setup()
    {
        if (_levelId != _campaignModule.CurrentLevelId)
            ShowLevel(_campaignModule.CurrentLevelId);
        UpdateRewardsNotifications();
        UpdatePatrolNotifications();
    }

    public void UpdateRightSide()
    {
        _doorLeague.IsActive = _leagueModule.IsAvailable;
        _doorCarnival.IsActive = _isCarnival = _carnivalModule.IsActive;
        // Without a carnival the door is hidden, so its title and lamp can keep their old values.
        if (!_isCarnival)
            return;
        _doorCarnival.Title = _carnivalModule.GetTimerString();
        _notifyCarnival.IsActive = _carnivalModule.HasAnyNotification();
    }

    public void UpdateRewardsNotifications()
    {
        _notifyRewards.IsActive = _pendingRoundRewards > 0;
        // With no rewards left the shake is stopped too, not just hidden with the lamp. The text
        // keeps its last number until a new count is above zero.
        if (_pendingRoundRewards <= 0)
        {
            _shakeRewards.Stop();
            return;
        }
        _notifyRewards.Text = $"{_pendingRoundRewards}";
        _shakeRewards.Play();
    }

    public void UpdatePatrolNotifications() => _notifyPatrol.IsActive = _patrolModule.CanClaim();

    protected override void OnEnabled() => _roundRewardCollectedObserver.Subscribe(OnRoundRewardCollected);

    protected override void OnDisabled() => _roundRewardCollectedObserver.Unsubscribe();

    protected override void OnShow(IWindowArgs? args)
    {
        _cameras.HangarCamera?.Look(HangarView.Race);
        _roundPrice = Context.GetCommonConfig().Economy.EnergyRoundPrice;
        _buttonStart.SetPrice(InventoryItemId.CurrencyEnergy, _roundPrice);
        // Must come before Setup, which draws the rewards lamp from this number.
        _pendingRoundRewards = _campaignModule.GetUncollectedRewardsCount();
        _doorPatrol.IsActive = _patrolModule.IsAvailable;
        UpdateRightSide();
        _offers.ReDraw();
        Setup();
    }

    protected override void OnUpdated()
    {
        UpdatePatrolNotifications();
        // The timer is asked first, so it is checked on each update even when there is no
        // carnival. The patrol lamp above isn't limited to once a second.
        if (_timer.IsSecond(true) && _isCarnival)
            UpdateRightSide();
    }

    private void ShowLevel(string levelId)
    {
        LevelCampaignConfig level = _campaignModule.GetConfig(levelId);
        (_levelId, _levelIndex) = (levelId, level.Index);
        _hangarModule.ShowRoad();
        // The old icon has to go first, or both would sit in the container. There is none on the
        // first call.
        _levelIcon?.Destroy();
        _levelIcon = LevelsRegistry.Create(level.IconId, level.Index + 1, level.IsHard, _containerIcon);
        // The level's id in square brackets serves as the key of its translated name.
        _labelLevelTitle.Text = _localizationModule.Translate($"[{levelId}]");
        _objectHardLevel.IsActive = level.IsHard;
        float record = _campaignModule.GetProgress(levelId).MaxDistance;
        // A best distance of zero means there is no record yet, so the text for a new level is
        // shown instead.
        _labelLevelRecord.Text = record > 0
            ? _localizationModule.Translate("[lobby_battle_widget_record]", new LocalizationTools(Context).ConvertToDistance(record))
            : _localizationModule.Translate("[lobby_battle_widget_new]");
    }

    /// <summary>
    /// Runs once the start button reports the purchase; it neither checks nor takes energy itself.
    /// </summary>
    private void StartRide()
    {
        new AnalyticsEvent.LEVEL_START(_levelIndex + 1).Launch();
        new AnalyticsEvent.RoundPlay().Launch();
        // A local copy, so that a refusal gives back the price of this start even if OnShow has
        // read another one since.
        int price = _roundPrice;
        _roundSwitchingModule.LoadRound(_levelId!, !_tutorialModule.IsRoundTutorialCompleted(),
            onRefused: () => _inventoryModule.AddItem(InventoryItemId.CurrencyEnergy, price, Source.Play));
    }

    private void OnRoundRewardCollected(RoundRewardCollectedEvent e)
    {
        _pendingRoundRewards--;
        UpdateRewardsNotifications();
    }
}
