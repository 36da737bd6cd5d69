using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Shortcuts for testing in the lobby: keys and a panel of cheats. Does nothing in the version for players.</summary>
public sealed class CheatModule : IClientContextModule
{
    /// <summary>How many fingers on the screen open the panel where there is no keyboard.</summary>
    private const int PanelFingers = 4;

    private const long LeagueAway = 36_000_000; // milliseconds
    private const int LeagueTicks = 100;

    private readonly Stopwatch _cooldown = Stopwatch.StartNew();
    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly LeagueModule _leagueModule = null!;
    private IClientContext _context = null!;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        if (_context.IsDevelopment())
            _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        return Task.CompletedTask;
    }

    /// <summary>Ignores keys while the player is writing a text.</summary>
    private void OnUpdate(float dt)
    {
        if (!_cooldown.IsSecond(false) || TextInput.Focused != null)
            return;
        if (Input.WasPressed(Key.X))
            Do(SkipLeagueHours);
        if (Input.WasPressed(Key.C) || TouchCounter.Count >= PanelFingers)
            Do(() => _uiModule.Show<LobbyCheatWindow>());
        if (Input.WasPressed(Key.L))
            Do(() => _uiModule.Show<LeagueWindow>());
        if (Input.WasPressed(Key.K))
            Do(() => _uiModule.Show<CarnivalWindow>());
    }

    private void Do(Action shortCut)
    {
        shortCut();
        _cooldown.Restart();
    }

    private void SkipLeagueHours()
    {
        _profileModule.League.SetTime(TimeInfo.LocalTimestamp - LeagueAway, LeagueTicks);
        _leagueModule.Recalculate(false);
    }
}
