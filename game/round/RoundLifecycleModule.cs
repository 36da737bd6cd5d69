using Core.Client.Context;
using Engine;
using Game.Client.Analytics;

namespace Game.Client.Round;

/// <summary>The last step of loading: the kart on the road, the ride waiting for the first tap, the curtain up.</summary>
public sealed class RoundLifecycleModule : IClientContextModule
{
    private const float BeforePause = 0.1f;
    private const float AfterCurtain = 0.4f;

    private IClientContext _context = null!;
    private LiveModule _liveModule = null!;
    private AudioModule _audioModule = null!;

    public void Setup(IClientContext context)
    {
        _context = context;
        _liveModule = context.Get<LiveModule>()!;
        _audioModule = context.GetGlobal<AudioModule>();
    }

    public async Task Load()
    {
        _liveModule.RewindHero();
        await Wait.RealSeconds(BeforePause);
        _liveModule.Pause();
        await Wait.RealSeconds(AfterCurtain);
        new RoundLoadedEvent(_context.Get<RoundAnalyticsModule>()!.LevelIndex + 1).Launch();
    }

    public Task Unload() => Task.CompletedTask;
}
