/*
 * Completes a ride's analytics events with the state of the player and the ride. Setup registers
 * an observer; each RoundAnalyticsEvent that it receives goes to OnRoundAnalyticsEvent, which
 * reads the other modules at that moment, writes the values into the event's own dictionary and
 * gives the event to AnalyticsModule. Load restarts the ride's clock and reports a first attempt.
 */
using Core;
using Core.Client.Analytics;
using Core.Client.Context;
using Engine;
using Game.Client.Analytics;
using Param = Game.Client.Analytics.AnalyticsNaming.EventParam;

namespace Game.Client.Round;

/// <summary>Adds data about the player and the ride to each analytics event of a ride.</summary>
public sealed class RoundAnalyticsModule : IClientContextModule
{
    [FromContext] private readonly PlayerExperienceModule _playerExperienceModule = null!;
    [FromContext] private readonly AnalyticsModule _analyticsModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly PlaytimeAnalyticsModule _playtimeAnalyticsModule = null!;
    [FromContext] private readonly InputModule _inputModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    [FromContext] private readonly ExperienceModule _experienceModule = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    /// <summary>
    /// Runs from construction, so RoundSeconds includes loading time until Load restarts it.
    /// </summary>
    private readonly Stopwatch _stopwatch = Stopwatch.StartNew();
    private AnalyticsData _analyticsData = null!;

    /// <summary>The level's place in the campaign; 0 is the first.</summary>
    public int LevelIndex { get; private set; }

    /// <summary>Seconds since the ride began, pauses included.</summary>
    public int RoundSeconds => (int)_stopwatch.ElapsedSeconds;

    /// <summary>
    /// Needs a RoundContext, or the cast throws. LevelIndex has to be ready here and not only in
    /// Load, because RoundLifecycleModule, which stands earlier in RoundContext, reads it during
    /// its own Load.
    /// </summary>
    public void Setup(IClientContext context)
    {
        _analyticsData = _profileModule.Analytics;
        // A level that is still being built isn't in the campaign yet.
        LevelIndex = _campaignModule.Levels.GetValueOrDefault(((RoundContext)context).Config.LevelId)?.Index ?? 0;
        // The context takes over the observer and its disposal, so this module needs no Unload.
        context.AddDisposable(new EventObserver<RoundAnalyticsEvent>(OnRoundAnalyticsEvent));
    }

    public Task Load()
    {
        _stopwatch.Restart();
        // Attempts of 0 and 1 both count as the first time; from 2 on, neither event is launched.
        if (_scoreModule.Attempts <= 1)
        {
            new Analytics.AnalyticsEvent.RoundLoadedFirstTime().Launch();
            new Analytics.AnalyticsEvent.RoundLoadedFirstTimeExplicit(LevelIndex + 1).Launch();
        }
        return Task.CompletedTask;
    }

    private void OnRoundAnalyticsEvent(RoundAnalyticsEvent e)
    {
        Dictionary<string, object> parameters = e.Parameters;
        EquipmentSummary equipment = _equipmentModule.BufferedSummary;
        var obstacles = _statisticModule.GetObstaclesCollisionInfo();
        // Only large enemy vehicles enter the vehicle counts below.
        var vehicles = _statisticModule.GetEnemyCollisionInfo(EnemyType.EnemyVehicleLarge);

        // TryAdd keeps a playtime that the event already carries; the other parameters overwrite
        // what was there.
        parameters.TryAdd(Param.Playtime, _playtimeAnalyticsModule.PlaytimeInMinutes);
        parameters[Param.Playday] = _analyticsData.PlayDayIndex;
        parameters[Param.SessionIndex] = _analyticsData.SessionIndex;
        parameters[Param.AccountLevel] = _playerExperienceModule.Level;
        parameters[Param.EquipmentHp] = equipment.Health;
        parameters[Param.EquipmentAttack] = equipment.Attack;
        parameters[Param.EquipmentPower] = equipment.GetPower();
        parameters[Param.SelectedVehicle] = _equipmentModule.CurrentVehicleId;
        parameters[Param.RoundTimeSeconds] = RoundSeconds;
        // Math.Round takes halves to the even number: 90 seconds give 2 minutes, and 150 seconds
        // give 2 as well.
        parameters[Param.RoundTimeMinutes] = (int)Math.Round(RoundSeconds / 60.0);
        parameters[Param.RoundKills] = _scoreModule.Kills;
        // Reported from 1, so index 0 is sent as 1. A level that the campaign doesn't know has
        // index 0 and is sent as 1 too.
        parameters[Param.RoundLevelIndex] = LevelIndex + 1;
        parameters[Param.RoundExperience] = _experienceModule.Experience;
        parameters[Param.RoundAttempts] = _scoreModule.Attempts;
        parameters[Param.RoundCollisionObstaclesCount] = obstacles.Collided;
        parameters[Param.RoundCollisionObstaclesMax] = obstacles.Total;
        parameters[Param.RoundCollisionVehicleCount] = vehicles.Collided;
        parameters[Param.RoundCollisionVehicleMax] = vehicles.Total;
        parameters[Param.RoundTouchCounter] = _inputModule.StatisticTouchCounter;
        parameters[Param.RoundTouchTimerSum] = _inputModule.StatisticTouchTimer;
        // Comes last, so that the event is passed on with its parameters filled in.
        _analyticsModule.OnAnalyticEvent(e);
    }
}
