using Core.Client.Context;
using Core.Client.Services;
using Engine;

namespace Game.Client.Analytics;

/// <summary>Starts the crash reporter, without making the game wait for it.</summary>
public sealed class CrashlyticsModule : IClientContextModule
{
    public Task Load()
    {
        StartReporter().Forget();
        return Task.CompletedTask;
    }

    /// <summary>Throws an exception, to test the crash reporter.</summary>
    public void SendTestEvents() => throw new InvalidOperationException("test exception please ignore");

    private static async Task StartReporter()
    {
        string status;
        try
        {
            status = await GameServices.CrashReporter.CheckDependencies();
        }
        catch (IOException error)
        {
            status = error.Message;
        }
        if (status == IAnalyticsService.Available)
            GameServices.CrashReporter.Start();
        else
            Log.Error($"Could not resolve all Firebase dependencies: {status}");
    }
}
