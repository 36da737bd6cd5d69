using Core.Client;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.Analytics;
using Game.Client.Lobby;
using Game.Client.Round;
using Game.Client.UI;

namespace Game.Client;

/// <summary>The root of the game. It owns the global context and switches the local one, for example from the lobby to a ride.</summary>
public sealed class Application : Component, IApplication
{
    /// <summary>Seconds to wait for running loading steps when the player quits.</summary>
    private const float QuitPatience = 2;

    private readonly Dictionary<Type, string> _scenes = new()
    {
        [typeof(EntryContext)] = "scene_entry",
        [typeof(LobbyContext)] = "scene_lobby",
        [typeof(RoundContext)] = "scene_round",
    };

    private BuildEnvironment _buildEnvironment;
    private ClientContext? _localContext;
    private ClientContext? _globalContext;
    private FrameScheduler _globalScheduler = null!;
    private FrameScheduler _localScheduler = null!;
    private Scene _localScene = null!;
    private bool _isLocalUnloaded;
    private Task _starting = Task.CompletedTask;
    private Task _switching = Task.CompletedTask;

    /// <summary>The running application, for components that have no context.</summary>
    public static IApplication? Instance { get; private set; }

    /// <summary>Finishes when the game has started and the player can do something.</summary>
    public static Task Starting => (Instance as Application)?._starting ?? Task.CompletedTask;

    public BuildEnvironment BuildEnvironment => _buildEnvironment;

    public IClientContext LocalContext => _localContext!;

    public IClientContext GlobalContext => _globalContext!;

    /// <summary>Shows the performance graph to developers, unless they switched it off.</summary>
    public static void CheckDebugEnvironment(bool isDevelopment)
    {
        if (Scenes.Find<PerformanceGraph>(includeInactive: true) is { } graph)
            graph.Object.IsActive = isDevelopment && !DebugSettings.Instance.IsNoGraph;
    }

    public IScheduler GetScheduler(IClientContext context) => context is GlobalContext ? _globalScheduler : _localScheduler;

    /// <summary>
    /// Replaces the local context. Waits for a switch that is already running; if that one fails, this one still happens.
    /// </summary>
    public async Task SwitchContext(ClientContext context)
    {
        string sceneName = _scenes[context.GetType()];
        Task previous = _switching;
        var done = new TaskCompletionSource();
        _switching = done.Task;
        try
        {
            await previous;
            Life.ThrowIfCancellationRequested();
            await UnloadLocalContext();
            Scene scene = await Scenes.Load(sceneName);
            new AnalyticsEvent.SceneLoaded(sceneName).Launch();
            await Scenes.Unload(_localScene);
            _localScene = scene;
            _localContext = context;
            _isLocalUnloaded = false;
            Life.ThrowIfCancellationRequested();
            await context.Load();
        }
        finally
        {
            done.SetResult();
        }
    }

    public Task SwitchToLobby() => SwitchContext(new LobbyContext(this));

    public Task SwitchToRound(RoundConfig config) => SwitchContext(new RoundContext(this, config));

    protected override void OnCreated()
    {
        _localScene = Object.Scene!;
        Object.KeepForever();
        _starting = Run();
        _starting.Forget();
    }

    /// <summary>Unloads everything. The program keeps running until that is finished.</summary>
    protected override void OnDestroyed()
    {
        AppEvents.QuitRequested -= Object.Destroy;
        Instance = null;
        AppEvents.HoldEnd(UnloadAll());
    }

    private static FrameScheduler CreateScheduler(string name)
    {
        var holder = new SceneObject(name);
        holder.KeepForever();
        return holder.Add<FrameScheduler>();
    }

    private async Task Run()
    {
        LogMonitor.Initialize();
        TouchCounter.SetEnabled(true);
        Instance = this;
        _buildEnvironment = BuildSettings.Instance.BuildEnvironment;
        _globalScheduler = CreateScheduler("global_scheduler");
        _localScheduler = CreateScheduler("local_scheduler");
        _localScheduler.DisableEvents();
        // Subscribed after the schedulers, so that modules are told about the end before they are unloaded.
        AppEvents.QuitRequested += Object.Destroy;

        _globalContext = new GlobalContext(this);
        _localContext = new EntryContext(this);
        CheckDebugEnvironment(_buildEnvironment.IsDevelopment());
        await _globalContext.Load();
        Life.ThrowIfCancellationRequested();
        try
        {
            await _localContext.Load();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error, $"the game cannot start: {error.Message}");
            await ConfigCloudVersioning.OnStartFailed();
            _globalContext.Get<UIModule>()?.Show<FailureWindow>();
        }
    }

    private async Task UnloadAll()
    {
        ProfileModule? profile = _globalContext?.Get<ProfileModule>();
        // Running loading steps may finish, except for the one that waits for the player.
        bool isAsking = _globalContext is { IsLoaded: true } && _globalContext.Get<UIModule>()!.IsWindowOpened<PrivacyPolicyWindow>();
        if (!isAsking)
            await Wait.Until(() => _starting.IsCompleted && _switching.IsCompleted, QuitPatience, realTime: true);
        await Unload(_globalContext);
        await UnloadLocalContext();
        // Save again, because an interrupted round records its progress only while it is being unloaded.
        if (profile != null)
            await profile.SaveAtEnd();
        Log.Info("app unloaded");
    }

    private async Task UnloadLocalContext()
    {
        if (_isLocalUnloaded)
            return;
        _isLocalUnloaded = true;
        await Unload(_localContext);
    }

    /// <summary>Unloads a context. If a module fails to do so, the game goes on.</summary>
    private static async Task Unload(ClientContext? context)
    {
        try
        {
            if (context != null)
                await context.Unload();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
