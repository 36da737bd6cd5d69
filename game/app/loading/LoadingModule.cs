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

    [FromContext(IsGlobal = true)] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly GamePerformanceModule _gamePerformanceModule = null!;
    [FromContext] private readonly AuthenticationModule _authenticationModule = null!;
    [FromContext] private readonly ConfigCloudModule _configCloudModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly NotificationModule _notificationModule = null!;
    [FromContext] private readonly TutorialModule _tutorialModule = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly PlaytimeAnalyticsModule _playtimeAnalyticsModule = null!;
    [FromContext] private readonly UserModule _userModule = null!;
    [FromContext] private readonly RoundSwitchingModule _roundSwitchingModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly ConfigModule _configModule = null!;
    private IClientContext _context = null!;
    private LoadingGameWindow _window = null!;

    public void Setup(IClientContext context) => _context = context;

    public async Task Load()
    {
        Application.CheckDebugEnvironment(_context.IsDevelopment());
        await GameEntry.FirstPicture;
        // Show the loading window first; everything after this can make it stand still.
        await Wait.NextFrame();
        await _uiModule.AwaitShow<LoadingGameWindow>();
        _window = _uiModule.GetWindow<LoadingGameWindow>()!;
        new AnalyticsEvent.ConfigsStartLoad().Launch();
        _gamePerformanceModule.OnGameLoadingStart();

        _window.UpdateProgress(0.1f);
        await new PrivacyPolicyCheck(_context).Process();
        _window.UpdateProgress(0.2f, 1);
        Log.Info("loading :: auth");
        await Try(_authenticationModule.Auth(), 20);
        Log.Info("loading :: profile");
        await LoadProfile();
        _window.UpdateProgress(0.4f, 2);
        Log.Info("loading :: config update");
        if (await TryGet(_configCloudModule.UpdateConfigs(), 30))
            _localizationModule.FullReload().Forget();
        await LoadConfigs();

        new ConfigLoadedEvent().Launch();
        new AnalyticsEvent.ConfigsFinishLoad().Launch();
        UpdateAudioVolume();
        await Try(_notificationModule.RequestPermission(), 10);
        _window.UpdateProgress(1);
        _gamePerformanceModule.OnGameLoadingEnd();

        if (_tutorialModule.IsRoundTutorialCompleted())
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
        _uiModule.DirectlyHide<LoadingGameWindow>();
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
            MainThread.Offload(Art.PreloadLarge).Forget();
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
        await Try(_profileModule.LoadRemoteAsync(), 12);
        // The profile may have been replaced by that of another device.
        _playtimeAnalyticsModule.SetupPlaytimeMarks();
        _userModule.CheckIsTester();
        _profileModule.EnableSave();
    }

    private void UpdateAudioVolume()
    {
        CommonConfig.DefaultConfig settings = _context.GetCommonConfig().Default;
        AudioRegistry.Instance.UpdateVolume(settings.AudioVolumeBaseFactor, settings.AudioVolumeExtraDelta);
    }

    private Task ProcessCampaign() => _context.GetApplication().SwitchToLobby();

    private void ProcessTutorial() => _roundSwitchingModule.LoadRound(_campaignModule.CurrentLevelId, true);

    private async Task LoadConfigs()
    {
        bool isPersistent = await ConfigCloudVersioning.IsCanLoadPersistentConfig();
        // All files are read at the same time; the bar shows how many are done.
        (float Progress, Task Loading)[] files =
            [.. ConfigPath.Files
                .OrderBy(file => file.Progress)
                .Select(file => (file.Progress, _configModule.LoadConfigAsync(file.Description, isPersistent)))];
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
