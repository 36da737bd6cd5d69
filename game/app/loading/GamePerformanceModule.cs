using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>Measures how long players wait for the game and for each round. If measuring fails, that doesn't delay them.</summary>
public sealed class GamePerformanceModule : IClientContextModule
{
    private ulong _groupHandle;
    private ulong _eventHandle;

    public Task Load()
    {
        Try(telemetry => telemetry.Start());
        return Task.CompletedTask;
    }

    public void OnGameLoadingStart() => Start(LoadingScene.Entry);

    public void OnGameLoadingEnd() => Stop();

    public void OnRoundLoadingStart() => Start(LoadingScene.Round);

    /// <summary>Called when a round or the lobby has been loaded; only rounds are measured.</summary>
    public void OnRoundLoadingEnd() => Stop();

    public void Flush() => Try(telemetry => telemetry.Flush());

    private static void Try(Action<ILoadingTelemetry> call)
    {
        try
        {
            call(GameServices.LoadingTelemetry);
        }
        catch (Exception error)
        {
            Log.Error($"loading telemetry :: {error.Message}");
        }
    }

    private void Start(LoadingScene scene) => Try(telemetry =>
    {
        _groupHandle = telemetry.StartGroup();
        _eventHandle = telemetry.StartEvent(scene);
    });

    private void Stop() => Try(telemetry =>
    {
        telemetry.StopEvent(_eventHandle);
        telemetry.StopGroup(_groupHandle);
    });
}
