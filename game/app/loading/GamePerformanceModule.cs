using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>Records how long players wait for the game and for each round. A failing record never delays them further.</summary>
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

    /// <summary>Of a round, or of the lobby, which has no record of its own.</summary>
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
