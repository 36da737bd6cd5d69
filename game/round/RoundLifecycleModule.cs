using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.Drawing;
using Game.Client.Analytics;
using Game.Client.Round.Boss;
using Game.Client.UI;

namespace Game.Client.Round;

/// <summary>
/// The last step of loading: puts the kart onto the road, lets the ride wait for the first tap, and removes the loading screen.
/// </summary>
public sealed class RoundLifecycleModule : IClientContextModule
{
    private const float BeforePause = 0.1f;
    private const float AfterCurtain = 0.1f;

    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly RoundTutorialModule _tutorialModule = null!;

    [FromContext(IsGlobal = true)] private readonly UIModule _uiGlobalModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly RoundAnalyticsModule _analyticsModule = null!;
    [FromContext] private readonly BossModule _bossModule = null!;
    [FromContext] private readonly AudioModule _audioModule = null!;
    [FromContext] private readonly GamePerformanceModule _gamePerformanceModule = null!;
    private IClientContext _context = null!;

    public void Setup(IClientContext context) => _context = context;

    public async Task Load()
    {
        // Touches on the invisible layer that blocks the screen must not steer the kart.
        if (_uiGlobalModule.Creator.ManualBlocker.Get<InputIgnoreUIComponent>() == null)
            _uiGlobalModule.Creator.ManualBlocker.Add<InputIgnoreUIComponent>();
        _audioModule.PlayBattleAmbient();
        _liveModule.RewindHero();
        _uiGlobalModule.SwitchManualBlocker(true);
        _uiModule.Preload<RoundLevelUpWindow>();
        _bossModule.Rehearse();
        // Collects the garbage of loading now; otherwise that would interrupt the ride.
        Memory.Settle();
        try
        {
            await Wait.RealSeconds(BeforePause);
            _liveModule.Pause();
            if (_uiGlobalModule.IsWindowOpened<LoadingRoundWindow>())
            {
                await _uiGlobalModule.GetWindow<LoadingRoundWindow>()!.Complete();
                _uiGlobalModule.DirectlyHide<LoadingRoundWindow>();
            }
            await Wait.RealSeconds(AfterCurtain);
            ShowLottery();
        }
        finally
        {
            _uiGlobalModule.SwitchManualBlocker(false);
        }
        _gamePerformanceModule.OnRoundLoadingEnd();
        _gamePerformanceModule.Flush();
        new RoundLoadedEvent(_analyticsModule.LevelIndex + 1).Launch();
        new AnalyticsEvent.RoundReady().Launch();
    }

    /// <summary>Frees the models and textures: the next ride may be in another landscape with other enemies.</summary>
    public Task Unload()
    {
        ModelLibrary.ReleaseAll();
        return Task.CompletedTask;
    }

    /// <summary>Opens the wheel of coins, before each ride but the first.</summary>
    private void ShowLottery()
    {
        if (_tutorialModule.IsTutorial || _context.IsRouletteDisabled())
            return;
        if (_context.GetCommonConfig().Lottery.CoinsGrade.Count == 0)
            Log.Error("lottery :: there are no coins to win");
        else
            _uiModule.Show<RoundLotteryWindow>(new RoundLotteryWindowArgs(LotteryType.Coins));
    }
}
