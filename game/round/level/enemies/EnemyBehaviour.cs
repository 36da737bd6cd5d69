using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Presets;
using Game.Client.Round.Culling;
using Game.Client.Round.Level;

namespace Game.Client.Round.Enemy;

/// <summary>
/// An enemy, on foot or in a vehicle. It is reused: set up and placed for each new life, dead until its sector gives it back, and
/// then kept for the next one.
/// </summary>
public abstract class EnemyBehaviour : Component
{
    [FromContext] private readonly EnemyModule _enemyModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;

    private readonly List<EnemyElement> _elements = [];
    private IClientContext? _context;
    private bool _isSetup;

    public RigidBody Rigidbody { get; set; } = null!;

    public Collider Collider { get; set; } = null!;

    /// <summary>Everything visible of the enemy; hidden when its death has been shown.</summary>
    public SceneObject Geometry { get; set; } = null!;

    public EnemyVisual Visual { get; set; } = null!;

    public FrustumCullingObject? FrustumCulling { get; set; }

    public EnemyType EnemyType { get; private set; }

    public EnemyKind Kind { get; private set; } = null!;

    public PresetEnemyConfig Config { get; private set; } = new();

    public string PresetId => Config.PresetId;

    /// <summary>The health that the kart loses when it runs into this enemy.</summary>
    public int Damage { get; private set; }

    public int Health { get; protected set; }

    public int MaxHealth { get; private set; }

    public bool IsDead { get; private set; }

    /// <summary>The kart that the enemy attacks.</summary>
    public Transform? TransformTarget { get; private set; }

    public Vector3 SpawnPosition { get; private set; }

    public virtual Vector3 Position => Transform.Position;

    protected SectorBehaviour Sector { get; private set; } = null!;

    protected EnemyModule EnemyModule => _enemyModule;

    /// <summary>Called once, when the object is created.</summary>
    public void SetupType(EnemyType enemyType) => (EnemyType, Kind) = (enemyType, EnemyKind.Of(enemyType));

    /// <summary>Begins a new life: sets health, damage and speed.</summary>
    public virtual void Setup(IClientContext context, SectorBehaviour sectorBehaviour, PresetEnemyConfig config, Vector3 position)
    {
        if (_context != context)
        {
            _context = context;
            context.Fill(this);
            Visual.Setup(context);
        }
        (Config, Sector, SpawnPosition) = (config, sectorBehaviour, position);
        MaxHealth = (int)(Chance.Range(config.HealthMin, config.HealthMax) * sectorBehaviour.HealthModifier);
        Damage = (int)(Chance.Range(config.DamageMin, config.DamageMax) * sectorBehaviour.DamageModifier);
        Transform.LocalScale = new Vector3(config.SkinScale);
        Transform.Position = position;
        foreach (EnemyElement element in _elements)
            element.Setup(context, this);
        _isSetup = true;
    }

    /// <summary>Puts the enemy onto the road, where its new life begins.</summary>
    public virtual void Place(Vector3 position, Transform target)
    {
        TransformTarget = target;
        Transform.Position = position;
        Revive();
    }

    public virtual void Rotate(Quaternion rotation) => Transform.Rotation = rotation;

    public void Simulate(float dt)
    {
        if (!_isSetup)
            return;
        foreach (EnemyElement element in _elements)
            element.Simulate(dt);
    }

    public void Release() => _isSetup = false;

    public virtual void Revive()
    {
        Visual.Reset();
        Health = Math.Max(1, MaxHealth);
        Rigidbody.IsKinematic = false;
        Rigidbody.Velocity = Rigidbody.AngularVelocity = Vector3.Zero;
        Collider.IsEnabled = true;
        Geometry.IsActive = true;
        IsDead = false;
    }

    /// <summary>Kills the enemy if it is still alive: the explosion that its death sets off must not kill it again.</summary>
    /// <param name="isHeroKilled">Whether it counts as killed by the player.</param>
    /// <param name="isAnimated">Whether its death is shown.</param>
    public void Kill(AbilityId abilityId, bool isHeroKilled, bool isAnimated)
    {
        if (IsDead)
            return;
        (IsDead, Health) = (true, 0);
        if (isHeroKilled)
            OnKilledByHero(abilityId);
        TransformTarget = null;
        if (isAnimated)
            Visual.Die(_levelModule.GetClosestCombinedData(Transform.Position));
        else
            Geometry.IsActive = false;
        Rigidbody.IsKinematic = true;
        Collider.IsEnabled = false;
        _enemyModule.OnEnemyDied(this);
    }

    /// <summary>The kart has run into the enemy, which is killed right after this call.</summary>
    public abstract void OnCollided(KartBehaviour kartBehaviour);

    /// <summary>
    /// Called when the player has killed the enemy: leaves its remains, and counts it if it was on foot. Loot is dropped by the
    /// sector, whoever killed it.
    /// </summary>
    protected abstract void OnKilledByHero(AbilityId abilityId);

    protected void AddElements(params ReadOnlySpan<EnemyElement> elements) => _elements.AddRange(elements);
}
