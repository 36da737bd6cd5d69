using Core.Client.Configs;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.Analytics;
using Game.Client.Level;
using Game.Client.Notifications;
using Game.Client.Round.Level;
using Game.Client.Tutorial;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>
/// Loads the game, from its start to the lobby or the tutorial ride. Missing online services can only delay this for a limited
/// time.
/// </summary>
public sealed class LoadingModule : IClientContextModule
{
    private const float UntilCurtainIsClosed = 1.05f;

    private IClientContext _context = null!;
    private LoadingGameWindow _window = null!;

    public void Setup(IClientContext context) => _context = context;

    public async Task Load()
    {
        var ui = _context.GetGlobal<UIModule>();
        var performance = _context.GetGlobal<GamePerformanceModule>();
        Application.CheckDebugEnvironment(_context.IsDevelopment());
        await GameEntry.FirstPicture;
        // Show the loading window first; everything after this can make it stand still.
        await Wait.NextFrame();
        await ui.AwaitShow<LoadingGameWindow>();
        _window = ui.GetWindow<LoadingGameWindow>()!;
        new AnalyticsEvent.ConfigsStartLoad().Launch();
        performance.OnGameLoadingStart();

        _window.UpdateProgress(0.1f);
        await new PrivacyPolicyCheck(_context).Process();
        _window.UpdateProgress(0.2f, 1);
        Log.Info("loading :: auth");
        await Try(_context.GetGlobal<AuthenticationModule>().Auth(), 20);
        Log.Info("loading :: profile");
        await LoadProfile();
        _window.UpdateProgress(0.4f, 2);
        Log.Info("loading :: config update");
        if (await TryGet(_context.GetGlobal<ConfigCloudModule>().UpdateConfigs(), 30))
            _context.GetGlobal<LocalizationModule>().FullReload().Forget();
        await LoadConfigs();

        new ConfigLoadedEvent().Launch();
        new AnalyticsEvent.ConfigsFinishLoad().Launch();
        UpdateAudioVolume();
        await Try(_context.GetGlobal<NotificationModule>().RequestPermission(), 10);
        _window.UpdateProgress(1);
        performance.OnGameLoadingEnd();

        if (_context.GetGlobal<TutorialModule>().IsRoundTutorialCompleted())
        {
            await ProcessCampaign();
            await Wait.Seconds(0.1f);
        }
        else
        {
            ProcessTutorial();
            // Keep the loading window until the transition covers it; otherwise the screen would be black for a moment.
            await Wait.RealSeconds(UntilCurtainIsClosed);
        }
        // The next context is active now, so the old window can go without animation.
        ui.DirectlyHide<LoadingGameWindow>();
        // Let the first frame below be drawn before anything else uses the processor.
        await Wait.NextFrame();
        ReadAhead();
    }

    public Task Unload() => Wait.NextFrame();

    /// <summary>Loads what isn't needed before the player can press something.</summary>
    private static void ReadAhead()
    {
        AudioRegistry.Instance.Preload().Forget();
        if (GameWindow.IsOpen)
            MainThread.Run(Art.PreloadLarge).Forget();
    }

    /// <summary>Runs a step that the game can do without: an error or a timeout is ignored.</summary>
    private static async Task Try(Task step, float seconds)
    {
        try
        {
            if (!await step.Within(seconds))
                Log.Error("loading :: a service does not answer; going on without it");
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private static async Task<bool> TryGet(Task<bool> step, float seconds)
    {
        await Try(step, seconds);
        return step.IsCompletedSuccessfully && step.Result;
    }

    /// <summary>Loads the player's profile. Changes are saved from now on.</summary>
    private async Task LoadProfile()
    {
        var profile = _context.GetGlobal<ProfileModule>();
        await Try(profile.LoadRemoteAsync(), 12);
        // The profile may have been replaced by that of another device.
        _context.GetGlobal<PlaytimeAnalyticsModule>().SetupPlaytimeMarks();
        _context.GetGlobal<UserModule>().CheckIsTester();
        profile.EnableSave();
    }

    private void UpdateAudioVolume()
    {
        CommonConfig.DefaultConfig settings = _context.GetCommonConfig().Default;
        AudioRegistry.Instance.UpdateVolume(settings.AudioVolumeBaseFactor, settings.AudioVolumeExtraDelta);
    }

    private Task ProcessCampaign() => _context.GetApplication().SwitchToLobby();

    private void ProcessTutorial() =>
        _context.GetGlobal<RoundSwitchingModule>().LoadRound(_context.GetGlobal<CampaignModule>().CurrentLevelId, true);

    private async Task LoadConfigs()
    {
        var configModule = _context.GetGlobal<ConfigModule>();
        bool isPersistent = await ConfigCloudVersioning.IsCanLoadPersistentConfig();
        // All files are read at the same time; the bar shows how many are done.
        (float Progress, Task Loading)[] files =
            [.. ConfigPath.Files.OrderBy(file => file.Progress).Select(file => (file.Progress, configModule.LoadConfigAsync(file.Description, isPersistent)))];
        foreach (var (progress, loading) in files)
        {
            _window.UpdateProgress(progress);
            await loading;
        }
        _window.UpdateProgress(0.9f);
        if (_context.IsDevelopment())
            await _context.UpdateAllLobbyConfig();
        LevelConfigStorage levels = _context.GetLevelConfigStorage();
        levels.InitializeCampaign(_context);
        levels.Validate(_context);
        RoundObstaclesRegistry.Instance.Validate();
    }
}
