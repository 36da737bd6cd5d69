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
/// Teaches the lobby, one lesson at a time, each when the player can use it. After a lesson he is left alone until he has
/// ridden or unpacked something.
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

    /// <summary>In the order in which they are asked.</summary>
    public IReadOnlyList<TutorialScenarioBase> Scenarios => _scenarios;

    public void Setup(IClientContext context)
    {
        _context = context;
        context.AddDisposable(new EventObserver<LobbyTutorialAnchorEvent>(OnLobbyTutorialAnchorEvent));
        // Now, not in Load: the lobby asks for one of them while it loads.
        _scenarios.AddRange(
        [
            new LobbyTutorialScenarioTalents(context), new LobbyTutorialScenarioSeasons(context), new LobbyTutorialScenarioRewards(context),
            new LobbyTutorialScenarioChest(context), new LobbyTutorialScenarioEquipment(context), new LobbyTutorialScenarioMerge(context),
            new LobbyTutorialScenarioPatrol(context), new LobbyTutorialScenarioLeague(context), new LobbyTutorialScenarioDefeatChest(context),
            new LobbyTutorialScenarioDefeatTalents(context), new LobbyTutorialScenarioDefeatRewards(context),
        ]);
    }

    public Task Load()
    {
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        return Task.CompletedTask;
    }

    /// <summary>The overlay outlives the lobby, so a lesson under way has to put it away.</summary>
    public Task Unload()
    {
        _isEnabled = false;
        _cts.Cancel();
        return Task.CompletedTask;
    }

    public void Enable() => _isEnabled = true;

    /// <summary>Asking is not free of effects: a lesson whose matter the player already knows is done with.</summary>
    public bool CanStart<T>() where T : TutorialScenarioBase => _scenarios.OfType<T>().FirstOrDefault()?.CanStart() == true;

    /// <summary>At once, whatever its conditions say.</summary>
    public void Start<T>() where T : TutorialScenarioBase
    {
        if (_scenarios.OfType<T>().FirstOrDefault() is { } scenario)
            ProcessStart(scenario).Forget();
    }

    /// <summary>Whatever goes wrong in a lesson, or cuts it short, the lobby is free again afterwards.</summary>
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

    /// <summary>Nothing when it was never there, or is there no more.</summary>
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

    /// <summary>The first that can start has its turn, also while it has to wait. Nobody darkens a shower of rewards.</summary>
    private void CheckTutorials()
    {
        if (_scenarios.Find(scenario => scenario.CanStart()) is { IsWelcome: true } next && !_isSated && _lifecycleModule.IsLobbyInterfaceReadyForShowing()
            && _uiGlobalModule.GetWindow<CurrencyWidget>() is not { IsFlying: true })
            ProcessStart(next).Forget();
    }
}
