using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.Analytics;
using Game.Client.Level;
using Game.Client.Tutorial;

namespace Game.Client.Round;

/// <summary>The first ride of a new player, which begins on a road of its own.</summary>
public sealed class RoundTutorialModule : IClientContextModule
{
    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly TutorialModule _tutorialModule = null!;
    private readonly CancellationTokenSource _life = new();
    private RoundConfig _config = null!;
    private CommonConfig.TutorialConfig _tutorialConfig = null!;
    private bool _isConditionFitted;

    public bool IsTutorial { get; private set; }

    public void Setup(IClientContext context)
    {
        _config = ((RoundContext)context).Config;
        _tutorialConfig = context.GetCommonConfig().Tutorial;
        IsTutorial = _config.IsTutorial;
        _isConditionFitted = _tutorialModule.IsRoundTutorialCompleted();
        if (!IsTutorial)
            return;
        // Has to happen before any module is loaded, because loading begins with the list's first sector.
        SetupTutorialChunk(_config.Sectors[0]);
        context.AddDisposable(context.Scheduler.ScheduleUpdate(OnUpdate));
    }

    public Task Load()
    {
        if (IsTutorial)
        {
            new AnalyticsEvent.TutorialRoundRideLoad().Launch();
            ShowHints().Forget();
        }
        return Task.CompletedTask;
    }

    public Task Unload()
    {
        _life.Cancel();
        return Task.CompletedTask;
    }

    public void SetupTutorialChunk(LevelConfig origin) => _config.PushTopChunk(new LevelConfig
    {
        IsTutorial = true,
        SceneName = _tutorialConfig.RoundChunkSceneName,
        LevelId = origin.LevelId,
        RoadPresetId = origin.RoadPresetId,
    });

    /// <summary>Waits for the ride's interface, which the hints point at and which is loaded after this module.</summary>
    private async Task ShowHints()
    {
        await Wait.Until(_uiModule.IsWindowOpened<RoundInterfaceWidget>, _life.Token);
        _uiModule.Show<RoundTutorialWidget>();
        _uiModule.Up<RoundTutorialWidget>(true);
    }

    private void OnUpdate(float dt)
    {
        if (_isConditionFitted || !_tutorialModule.IsRoundTutorialCompleted())
            return;
        _isConditionFitted = true;
        new AnalyticsEvent.TutorialRoundConditionCompleted().Launch();
    }
}
