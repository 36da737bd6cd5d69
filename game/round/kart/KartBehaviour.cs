using System.Numerics;
using Core;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>
/// The player's kart. It consists of plain objects, which it updates in each frame and physics step in a fixed order. In the
/// hangar it doesn't run: nothing happens before <see cref="Setup"/>.
/// </summary>
public sealed class KartBehaviour : Component
{
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    private readonly KartCollision _collision = new();
    private readonly KartValidator _validator = new();
    private readonly List<KartElement> _elements = [];
    private readonly EventObserver<ContextUnloadingEvent> _unloadingObserver = new();
    private IKartInputProvider? _inputProvider;
    private bool _isSetup;

    public KartMarkup Markup { get; set; } = null!;

    public CharacterController Controller { get; set; } = null!;

    public KartDebug? Debug { get; set; }

    public KartHero Hero { get; } = new();

    public KartVisual Visual { get; } = new();

    public KartAnimation Animation { get; } = new();

    public KartMovement Movement { get; } = new();

    public KartDynamics Dynamics { get; } = new();

    public KartTracking Tracking { get; } = new();

    public KartAbilities Abilities { get; } = new();

    public KartCollectables Collectables { get; } = new();

    public KartAudio Audio { get; } = new();

    public KartExperienceBuffer ExperienceBuffer { get; } = new();

    public IClientContext Context { get; private set; } = null!;

    public KartSettings KartSettings { get; private set; } = new();

    public void Setup(IClientContext context, IKartInputProvider movementInputProvider)
    {
        Context = context;
        context.Fill(this);
        KartSettings = _settingsModule.KartSettings;
        _inputProvider = movementInputProvider;
        Markup.SetScale(KartSettings.Scale);
        _elements.AddRange(
        [
            Tracking, Dynamics, Movement, Visual, Animation, Hero, _collision, _validator,
            Abilities, Collectables, Audio, ExperienceBuffer,
        ]);
        foreach (KartElement element in _elements)
        {
            context.Fill(element);
            element.Setup(context, this);
        }
        _isSetup = true;
    }

    /// <summary>Puts the kart onto the road at this place, standing still.</summary>
    public void Place(Vector3 position, Quaternion rotation)
    {
        Controller.IsEnabled = false;
        // Exactly on the road: the game may be paused right after this, and a kart put higher would hang in the air.
        Vector3 road = SectorRoadTool.GetRoadRaycast(position);
        Transform.SetPose(road != Vector3.Zero ? road : position + Maths.Up * Constants.VehicleDropdownDistance, rotation.XYO());
        foreach (KartElement element in _elements)
            element.Reset();
        Controller.IsEnabled = true;
    }

    protected override void OnCreated() => _unloadingObserver.Subscribe(OnContextUnloading);

    protected override void OnDestroyed() => _unloadingObserver.Unsubscribe();

    protected override void OnUpdated()
    {
        if (!_isSetup)
            return;
        float dt = Time.Delta;
        // Runs in pauses too, because it silences the engine in them.
        Audio.Simulate(dt);
        if (dt == 0)
            return;
        if (_inputProvider != null)
            Movement.SetInput(_inputProvider.UpdateInput(dt));
        Dynamics.Simulate(dt);
        Tracking.SimulateEjection(dt);
        Movement.Simulate(dt);
        Visual.Simulate(dt);
        Abilities.Simulate(dt);
        ExperienceBuffer.Simulate(dt);
    }

    protected override void OnFixedUpdated()
    {
        if (!_isSetup)
            return;
        float dt = Time.FixedDelta;
        _collision.SimulateEnemies(dt);
        _collision.SimulateObstacles(dt);
        Abilities.SimulateFixed(dt);
        Collectables.SimulateFixed(dt);
        _validator.SimulateFixed(dt);
    }

    private void OnContextUnloading(ContextUnloadingEvent e)
    {
        if (e.Context is not RoundContext)
            return;
        _isSetup = false;
        Object.IsActive = false;
    }
}
