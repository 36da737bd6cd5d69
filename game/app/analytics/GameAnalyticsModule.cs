/*
 * Completes events with the player's state and passes them on to AnalyticsModule. Launched events
 * that derive from CoreAnalyticsEvent arrive through an observer, while ItemsAnalyticsModule calls
 * AddCommonParams itself for its combined events. Load has to run first, because it fetches the
 * analytics data that both paths read. Events of other base classes don't get these parameters
 * here.
 */
using Core;
using Core.Client.Analytics;
using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Adds data about the player to every event: time played, progress and possessions.</summary>
public sealed class GameAnalyticsModule : IClientContextModule
{
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly PlayerExperienceModule _playerExperienceModule = null!;
    [FromContext] private readonly AnalyticsModule _analyticsModule = null!;
    [FromContext] private readonly PlaytimeAnalyticsModule _playtimeAnalyticsModule = null!;
    [FromContext] private readonly UserModule _userModule = null!;
    private IClientContext _context = null!;
    /// <summary>
    /// Belongs to the profile and is shared with PlaytimeAnalyticsModule, which adds the time
    /// played to it. Null until Load.
    /// </summary>
    private AnalyticsData _analyticsData = null!;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        // Either logging or sending is switched on here, not both, and this comes before the first
        // event is launched below.
        if (_context.IsDevelopment())
            _analyticsModule.EnableLogEvents(true);
        else
            _analyticsModule.EnableSendingEvents(true);
        // Testers are recognised by their name, which may have been loaded only now.
        _userModule.CheckIsTester();

        _analyticsData = _profileModule.Analytics;
        // Raised before the observer is registered, so events handled by it carry the new
        // session's number. A stored -1 becomes 0 and counts as the first launch; a stored 4
        // becomes 5 and doesn't.
        _analyticsData.SessionIndex++;
        _context.AddDisposable(new EventObserver<CoreAnalyticsEvent>(OnEvent));
        if (_analyticsData.SessionIndex == 0)
            new AnalyticsEvent.InitialLaunch().Launch();
        return Task.CompletedTask;
    }

    /// <summary>
    /// Changes the event's own dictionary. Apart from the playtime, values already present under
    /// these keys are overwritten with the state at this moment, not at the launch of whatever led
    /// to the event.
    /// </summary>
    public void AddCommonParams(Core.Client.Analytics.AnalyticsEvent e)
    {
        Dictionary<string, object> parameters = e.Parameters;
        // Only added if missing: playtime events already contain it.
        parameters.TryAdd(AnalyticsNaming.EventParam.Playtime, _playtimeAnalyticsModule.PlaytimeInMinutes);
        parameters[AnalyticsNaming.EventParam.Playday] = _analyticsData.PlayDayIndex;
        parameters[AnalyticsNaming.EventParam.SessionIndex] = _analyticsData.SessionIndex;
        parameters[AnalyticsNaming.EventParam.AccountLevel] = _playerExperienceModule.Level;
        parameters[AnalyticsNaming.EventParam.ItemEnergyCount] = _inventoryModule.GetItem(InventoryItemId.CurrencyEnergy);
        parameters[AnalyticsNaming.EventParam.ItemGemsCount] = _inventoryModule.GetItem(InventoryItemId.CurrencyGems);
        parameters[AnalyticsNaming.EventParam.ItemCoinsCount] = _inventoryModule.GetItem(InventoryItemId.CurrencyCoins);
        parameters[AnalyticsNaming.EventParam.EquipmentHp] = _equipmentModule.BufferedSummary.Health;
        parameters[AnalyticsNaming.EventParam.EquipmentAttack] = _equipmentModule.BufferedSummary.Attack;
        parameters[AnalyticsNaming.EventParam.EquipmentPower] = _equipmentModule.BufferedSummary.GetPower();
        parameters[AnalyticsNaming.EventParam.SelectedVehicle] = _equipmentModule.CurrentVehicleId;
        parameters[AnalyticsNaming.EventParam.CompletedLevels] = _campaignModule.CompletedLevelsCount;
    }

    /// <summary>
    /// Goes through the normal launch, so the observers treat these like real events. The queue of
    /// playtime marks isn't touched, so the real mark of one minute is still reported.
    /// </summary>
    public void SendTestEvents()
    {
        new AnalyticsEvent.Playtime(1).Launch();
        new AnalyticsEvent.PlaytimeExplicit(1).Launch();
        new AnalyticsEvent.ConfigsStartLoad().Launch();
    }

    private void OnEvent(CoreAnalyticsEvent e)
    {
        AddCommonParams(e);
        _analyticsModule.OnAnalyticEvent(e);
    }
}
