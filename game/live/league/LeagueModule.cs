/*
 * Keeps the player's league points and works out his division on the device. Load takes the saved
 * data and the names; the config event then creates the League objects and schedules the updates.
 * Recalculate turns elapsed time into ticks, and RefreshLeagues passes points and ticks to each
 * League and picks the player's one. Load must run before points are added, since the saved data
 * is null until then.
 */
using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;

namespace Game.Client;

/// <summary>A leaderboard that needs no server: the player's points are real, the other players are invented.</summary>
public class LeagueModule : IClientContextModule
{
    private const int ShuffleSeed = 38;
    private const int RecordsCount = 50; // rows above and below the player

    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly UserModule _userModule = null!;
    private readonly List<string> _names = [];
    private readonly List<League> _leagues = [];
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    private IClientContext _context = null!;
    private LeagueData? _leagueData;
    private CommonConfig.LeagueConfig _commonConfig = new();
    /// <summary>
    /// Starts at 1 and can only grow, so Recalculate never divides by zero.
    /// </summary>
    private int _tickMinutes = 1;
    private int _maxTicks = 1; // the most updates made up for after a break
    private int _playerLeagueIndex = -1;

    public League? PlayerLeague { get; private set; }

    /// <summary>The divisions, beginning with the lowest.</summary>
    public IReadOnlyList<League> Leagues => _leagues;

    public bool IsAvailable => _campaignModule.CompletedLevelsCount >= _commonConfig.AvailableAfterCompletedLevel;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _leagueData = _profileModule.League;
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        if (Resources.ReadText(Config.BotNamesPath) is { } names)
            _names.AddRange(names.Split('\n'));
        else
            Log.Error("failed to load names");
        LeagueCalculator.Shuffle(_names, ShuffleSeed);
        return Task.CompletedTask;
    }

    public void AddPlayerPoints(int points)
    {
        _leagueData!.AddPoints(points);
        // Forced, because new points change the table even when no interval has passed.
        Recalculate(true);
    }

    public void ResetPlayerPoints()
    {
        _leagueData!.Reset();
        Recalculate(true);
    }

    public void AddTick()
    {
        _leagueData!.SetTime(TimeInfo.LocalTimestamp, _leagueData.Ticks + 1);
        RefreshLeagues();
    }

    /// <summary>Updates the table for the time that has passed. Does nothing before the profile is loaded.</summary>
    public void Recalculate(bool isForce)
    {
        if (_leagueData == null)
            return;
        bool isChanged = isForce;
        long now = TimeInfo.LocalTimestamp;
        if (_leagueData.Timestamp == 0)
        {
            Log.Info("league started");
            _leagueData.SetTime(now, 0);
            isChanged = true;
        }
        else if (_leagueData.Timestamp > now)
        {
            // The clock was set back: count from now on.
            _leagueData.SetTime(now, _leagueData.Ticks);
        }
        // Only complete intervals count, and after a long break only a limited number.
        int ticks = (int)Math.Min(_maxTicks, Math.Floor(Math.Floor((now - _leagueData.Timestamp) / 60000.0) / _tickMinutes));
        // With an interval of 30 minutes and a limit of 5, 95 minutes give 3 ticks, and 10 hours
        // give 5 instead of 20. The timestamp then moves to now, so the remaining minutes aren't
        // carried over.
        if (ticks >= 1)
        {
            _leagueData.SetTime(now, _leagueData.Ticks + ticks);
            isChanged = true;
        }
        if (isChanged)
            RefreshLeagues();
    }

    public void RefreshLeagues()
    {
        int points = _leagueData!.Points, passed = 0;
        foreach (League league in _leagues)
        {
            league.Refresh(points, _leagueData.Ticks);
            // Counts the divisions the player has outgrown, which is also the index of his own.
            // With upper limits 99, 199 and 299, 150 points pass one and give index 1; 500 points
            // pass three, and the index is held at 2.
            passed += league.MaxPoints < points ? 1 : 0;
        }
        int index = Math.Min(passed, _leagues.Count - 1);
        // The same division needs no new reference, as its League was refreshed in the loop. With
        // no divisions at all the index equals the initial -1, so the method ends before it reads
        // the list.
        if (index == _playerLeagueIndex)
            return;
        if (_playerLeagueIndex >= 1)
            Log.Info("OnPlayerNewLeague");
        _playerLeagueIndex = index;
        PlayerLeague = _leagues[index];
    }

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        _commonConfig = _context.GetCommonConfig().League;
        var calculator = new LeagueCalculator(_names, () => _userModule.UserName);
        int minPoints = 0;
        foreach (LeagueConfig config in _context.GetLeagueConfigStorage().Data.Values)
        {
            _leagues.Add(new League(config, minPoints, RecordsCount, calculator));
            // Each division begins one point above the one before, so the storage has to deliver
            // them from the lowest to the highest.
            minPoints = config.MaxPoints + 1;
            // One interval serves all divisions: the longest in the configs wins.
            _tickMinutes = Math.Max(_tickMinutes, config.TickEveryMinutes);
            _maxTicks = Math.Max(_maxTicks, config.MaxOneTimeTicks);
        }
        Recalculate(true);
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
    }

    private void OnUpdate(float delta)
    {
        if (_timer.IsSecond(true))
            Recalculate(false);
    }
}
