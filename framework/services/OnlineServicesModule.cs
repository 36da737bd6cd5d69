using Core.Client.Context;
using Engine;

namespace Core.Client.Services;

/// <summary>Starts the online services. If they fail, the game still runs; only what needs them doesn't work.</summary>
public sealed class OnlineServicesModule : IClientContextModule
{
    private const string LogName = "online services";

    /// <summary>Seconds to wait for the services at the start of the game.</summary>
    private const float StartLimit = 3;

    private static readonly FeedbackLimits Limits =
        new(Events: 100, Measures: 100, FramesPerMeasure: 60, Screenshots: 1, GatherMetrics: true);

    private string? _buildEnvironment;

    public void Setup(IClientContext context)
    {
        if (context.Get<IEnvironmentProvider>() is { } provider)
            _buildEnvironment = provider.BuildEnvironment;
        else
            Log.Error(LogName + " :: cannot find IEnvironmentProvider");
    }

    public async Task Load()
    {
        try
        {
            IOnlineServices services = PlatformServices.OnlineServices;
            await services.Start(_buildEnvironment).Within(StartLimit);
            if (!services.IsInitialized)
                Log.Error(LogName + " :: cannot to initialize");
            PlatformServices.FeedbackReports.Configure(Limits);
        }
        catch (Exception error)
        {
            Log.Error($"{LogName} :: exception during initialization {error}");
        }
    }

    /// <summary>Adds a picture of what the player sees to the feedback report that he is writing.</summary>
    public void TakeScreenshot() => PlatformServices.FeedbackReports.TakeScreenshot();
}
