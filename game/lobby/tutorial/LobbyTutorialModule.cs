using Core;
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.Tutorial;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>
/// Explains the lobby in short tutorials, each when the player can use what it explains. After one there is a break until he has
/// played a ride or opened something.
/// </summary>
public sealed class LobbyTutorialModule : IClientContextModule
{
    private readonly Restartable _cts = new();
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    private readonly Dictionary<LobbyTutorialAnchorType, RectTransform> _anchors = [];
    private readonly List<TutorialScenarioBase> _scenarios = [];
    [FromContext] private readonly TutorialModule _tutorialModule = null!;
    [FromContext] private readonly LobbyLifecycleModule _lifecycleModule = null!;
    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext(IsGlobal = true)] private readonly UIModule _uiGlobalModule = null!;
    private IClientContext _context = null!;
    private TutorialScenarioBase? _activeScenario;
    private bool _isEnabled;
    private bool _isSated;

    public bool IsScenarioHandling => _activeScenario != null;

    /// <summary>All tutorials. The first one that can start is used.</summary>
    public IReadOnlyList<TutorialScenarioBase> Scenarios => _scenarios;

    public void Setup(IClientContext context)
    {
        _context = context;
        context.AddDisposable(new EventObserver<LobbyTutorialAnchorEvent>(OnLobbyTutorialAnchorEvent));
        // Created in Setup, because the lobby needs one of them while it is loading.
        _scenarios.AddRange(
        [
            new LobbyTutorialScenarioTalents(context), new LobbyTutorialScenarioSeasons(context),
            new LobbyTutorialScenarioRewards(context), new LobbyTutorialScenarioChest(context),
            new LobbyTutorialScenarioEquipment(context), new LobbyTutorialScenarioMerge(context),
            new LobbyTutorialScenarioPatrol(context), new LobbyTutorialScenarioLeague(context),
            new LobbyTutorialScenarioDefeatChest(context), new LobbyTutorialScenarioDefeatTalents(context),
            new LobbyTutorialScenarioDefeatRewards(context),
        ]);
    }

    public Task Load()
    {
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        return Task.CompletedTask;
    }

    /// <summary>Stops a running tutorial, which would otherwise leave the screen dark.</summary>
    public Task Unload()
    {
        _isEnabled = false;
        _cts.Cancel();
        return Task.CompletedTask;
    }

    public void Enable() => _isEnabled = true;

    /// <summary>Whether a tutorial can start. If the player already knows what it explains, it is marked as finished.</summary>
    public bool CanStart<T>() where T : TutorialScenarioBase => _scenarios.OfType<T>().FirstOrDefault()?.CanStart() == true;

    /// <summary>Starts a tutorial at once, even if its conditions aren't fulfilled.</summary>
    public void Start<T>() where T : TutorialScenarioBase
    {
        if (_scenarios.OfType<T>().FirstOrDefault() is { } scenario)
            ProcessStart(scenario).Forget();
    }

    /// <summary>Runs a tutorial. Afterwards the lobby can be used normally, even if the tutorial has failed.</summary>
    public async Task ProcessStart(TutorialScenarioBase scenario)
    {
        _tutorialModule.SetDefeatTrigger(false);
        CancellationToken token = _cts.Restart();
        _activeScenario = scenario;
        try
        {
            await scenario.Start(token);
        }
        catch (OperationCanceledException)
        {
            Log.Info($"{scenario.GetType().Name} was broken off");
        }
        finally
        {
            scenario.Reset();
            _activeScenario = null;
            _isSated = true;
        }
    }

    /// <summary>The place of an element; null if it isn't visible.</summary>
    public RectTransform? GetAnchor(LobbyTutorialAnchorType anchorType) =>
        _anchors.GetValueOrDefault(anchorType) is { Object.IsDestroyed: false } anchor ? anchor : null;

    private void OnLobbyTutorialAnchorEvent(LobbyTutorialAnchorEvent e) => _anchors[e.Type] = e.Transform;

    private void OnUpdate(float dt)
    {
        if (_isSated && !IsScenarioHandling && IsUnpacking())
            _isSated = false;
        if (_isEnabled && _timer.IsSecond(true))
            CheckTutorials();
    }

    private bool IsUnpacking() => _uiModule.IsWindowOpened<LobbyItemsRewardsWindow>() || _uiModule.IsWindowOpened<ChestWindow>()
        || _uiModule.IsWindowOpened<LobbyExperienceRewardsWindow>();

    /// <summary>Starts the first possible tutorial. Waits while rewards are being shown.</summary>
    private void CheckTutorials()
    {
        if (_scenarios.Find(scenario => scenario.CanStart()) is { IsWelcome: true } next
            && !_isSated && _lifecycleModule.IsLobbyInterfaceReadyForShowing()
            && _uiGlobalModule.GetWindow<CurrencyWidget>() is not { IsFlying: true })
        {
            ProcessStart(next).Forget();
        }
    }
}
