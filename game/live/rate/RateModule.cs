using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Game.Client.Analytics;

namespace Game.Client.Rate;

/// <summary>After a pleasant moment, sometimes asks the player how he likes the game; never again if he doesn't want that.</summary>
public sealed class RateModule : IClientContextModule
{
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly PlaytimeAnalyticsModule _playtimeModule = null!;
    private IClientContext _context = null!;
    private UserData _userData = null!;
    private RateScheduleConfigStorage _scheduleStorage = null!;
    private RateWindowConfigStorage _windowStorage = null!;

    /// <summary>The question that will be asked as soon as the lobby is ready for it; null if there is none.</summary>
    public RateScheduleConfig? Pending { get; private set; }

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        _context.AddDisposable(new EventObserver<InventoryMergeEvent>(OnMerge));
        _context.AddDisposable(new EventObserver<PatrolClaimEvent>(OnPatrol));
        _context.AddDisposable(new EventObserver<PatrolRewindEvent>(OnPatrol));
        _context.AddDisposable(new EventObserver<TalentLearnedEvent>(OnTalent));
        _context.AddDisposable(new EventObserver<PlayerNewLevelEvent>(OnLevel));
        return Task.CompletedTask;
    }

    /// <summary>Whether the texts for all pages of a question exist.</summary>
    public bool IsValid(RateScheduleConfig? schedule) =>
        schedule != null && Enumerable.Range(-1, 3).All(state => GetWindowStateConfig(schedule, state) != null);

    /// <summary>The texts of one page.</summary>
    /// <param name="state">-1 after a rating with few stars, 1 after one with many, 0 before the rating.</param>
    public RateWindowConfig? GetWindowStateConfig(RateScheduleConfig schedule, int state) => _windowStorage.GetConfig(
        state > 0 ? schedule.PositiveWindowConfigId
        : state < 0 ? schedule.NegativeWindowConfigId
        : schedule.StartWindowConfigId);

    /// <summary>Saves the player's answer, so that this question isn't asked again. After some answers no other is asked either.</summary>
    public void SaveRateResult(RateScheduleConfig schedule, RateResultType result)
    {
        _userData.SaveRateResult(schedule.RateId, result);
        if (result is RateResultType.Never or RateResultType.RateUs or RateResultType.Support)
            _userData.DisableRate();
    }

    public void Schedule(RateScheduleConfig? schedule) => Pending = schedule;

    /// <summary>
    /// Finds the questions that can be asked after this moment. Of several, the one that needs the most play is used, and the
    /// others are never asked.
    /// </summary>
    public List<RateScheduleConfig> FindSuitableSchedules(RateConditionType raised)
    {
        List<RateScheduleConfig> due = _userData.IsRateDisabled ? [] : [.. _scheduleStorage.Data.Values.Where(IsDue)];
        if (due.Count == 0)
            return [];
        RateScheduleConfig winner = due.MaxBy(schedule => schedule.PlaytimeMinutes)!;
        foreach (RateScheduleConfig other in due.Where(schedule => schedule != winner))
            _userData.SaveRateResult(other.RateId, RateResultType.Close);
        return winner.Condition == raised ? [winner] : [];
    }

    private bool IsDue(RateScheduleConfig schedule) =>
        _playtimeModule.PlaytimeInMinutes >= schedule.PlaytimeMinutes
        && !_userData.IsRateShown(schedule.RateId)
        && _userData.GetRateConditionCount(schedule.Condition) >= schedule.ConditionParam;

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        _userData = _profileModule.User;
        _scheduleStorage = _context.GetRateScheduleConfigStorage();
        _windowStorage = _context.GetRateWindowConfigStorage();
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
    }

    private void OnMerge(InventoryMergeEvent e) => HandleCondition(RateConditionType.EquipmentMerge);

    private void OnPatrol(Event e) => HandleCondition(RateConditionType.PatrolReward);

    private void OnTalent(TalentLearnedEvent e) => HandleCondition(RateConditionType.TalentLearned);

    private void OnLevel(PlayerNewLevelEvent e) => HandleCondition(RateConditionType.ExperienceLevel);

    private void HandleCondition(RateConditionType raised)
    {
        _userData.IncrementRateCondition(raised);
        if (FindSuitableSchedules(raised).MinBy(schedule => schedule.Priority) is { } schedule)
            Schedule(schedule);
    }

    private void OnUpdate(float delta)
    {
        if (!_timer.IsSecond(true) || Pending is not { } schedule)
            return;
        IClientContext local = _context.Application.LocalContext;
        if (local.Get<ILobby>()?.IsLobbyInterfaceReadyForShowing() != true)
            return;
        Pending = null;
        if (IsValid(schedule))
            local.Get<UIModule>()!.Show<RateWindow>(new RateWindowArgs(schedule));
    }
}
