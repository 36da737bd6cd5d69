/*
 * Polls keys and touches on every scheduled update and runs the matching test action. Load
 * schedules the polling only in development, so elsewhere no input is read. One stopwatch is
 * shared by all shortcuts: while it holds them back, OnUpdate returns before looking at any input.
 */
using Core.Client.Context;
using Core.Client.Tools;
using Core.Client.UI;
using Core.Util;
using Engine;
using Game.Client.Round.Boss;

namespace Game.Client.Round;

/// <summary>Shortcuts for testing: keys and a panel of cheats. Does nothing in the version for players.</summary>
public sealed class CheatModule : IClientContextModule
{
    /// <summary>
    /// Goes through the hero's ordinary ApplyDamage, so it has to stay above what a hero can
    /// survive.
    /// </summary>
    private const int LethalDamage = 100000;

    /// <summary>How many fingers on the screen open the panel where there is no keyboard.</summary>
    private const int PanelFingers = 4;

    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly BossModule _bossModule = null!;
    private readonly Stopwatch _cooldown = Stopwatch.StartNew();
    private IClientContext _context = null!;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        if (_context.IsDevelopment())
            _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        return Task.CompletedTask;
    }

    private void OnUpdate(float dt)
    {
        if (!_cooldown.IsSecond(false))
            return;
        // Returns without restarting the cooldown, so other shortcuts in the same update are
        // skipped but the next update accepts input again.
        if (Input.WasPressed(Key.L) || Input.WasPressed(Key.X))
        {
            ScreenshotTaker.TakeScreenshot();
            return;
        }
        if (Input.WasPressed(Key.C))
            ShowPanel();
        if (Input.WasPressed(Key.K))
        {
            _heroModule.Kart.Hero.ApplyDamage(LethalDamage);
            _cooldown.Restart();
        }
        if (Input.WasPressed(Key.M))
            _bossModule.KillBoss();
        // Fingers that stay down meet this condition on each update; the restart in ShowPanel
        // keeps the panel from being requested every time.
        if (TouchCounter.Count >= PanelFingers)
            ShowPanel();
        if (Input.WasPressed(Key.B))
        {
            for (int i = 0; i < 100; i++)
                Log.Error("!!!!! TEST");
            _cooldown.Restart();
        }
    }

    private void ShowPanel()
    {
        _uiModule.Show<RoundCheatWindow>();
        _cooldown.Restart();
    }
}
