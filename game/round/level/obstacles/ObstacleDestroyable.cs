using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Presets;

namespace Game.Client.Round.Level;

/// <summary>
/// An obstacle that breaks when the kart drives into it: its model is replaced by flying pieces, and its colliders are switched
/// off. It is repaired for its next use.
/// </summary>
public sealed class ObstacleDestroyable : Component
{
    private const int HealthBeforeSetup = 10000;

    private readonly List<BoxCollider> _colliders = [];
    private PresetObstacleConfig? _config;
    private int _health = HealthBeforeSetup;
    private int _damage;

    /// <summary>The unbroken obstacle's picture.</summary>
    public SceneObject Visual { get; set; } = null!;

    public ObstacleBreaking? Particles { get; set; }

    /// <summary>Colliders besides the one on this object.</summary>
    public BoxCollider[] AdditionalColliders { get; set; } = [];

    public bool NoDamage { get; set; }

    public bool NoBrake { get; set; }

    /// <summary>The health that the kart loses when it runs into the obstacle.</summary>
    public int Damage => NoDamage ? 0 : _damage;

    public int Braking => NoBrake ? 0 : _config?.Braking ?? 0;

    /// <summary>The middle of the obstacle.</summary>
    public Vector3 Position { get; private set; }

    public void Setup(IClientContext context, SectorBehaviour sectorBehaviour, PresetObstacleConfig? config)
    {
        if (config == null)
            Log.Error($"config is null for ({Name})");
        _config = config;
        _damage = config == null ? 1 : (int)(config.Damage * sectorBehaviour.DamageModifier);
        _health = config == null ? 1 : (int)(config.Health * sectorBehaviour.HealthModifier);
        Particles?.Setup(context);
        if (_colliders.Count > 0)
            Position = _colliders[0].Transform.Position + _colliders[0].Center;
    }

    /// <summary>Damages the obstacle; false when it is broken already.</summary>
    public bool ApplyDamage(int damage)
    {
        if (damage <= 0 || _health <= 0)
            return false;
        _health = Math.Max(0, _health - damage);
        if (_health == 0)
            Kill();
        return true;
    }

    /// <summary>Breaks the obstacle and shows that at its middle.</summary>
    public void Kill() => Kill(Position);

    /// <summary>Breaks the obstacle and shows that at the given place.</summary>
    public void Kill(Vector3 position)
    {
        Particles?.Play(position);
        Visual.IsActive = false;
        SetColliders(false);
    }

    protected override void OnCreated()
    {
        if (Object.Get<BoxCollider>() is { } main)
            _colliders.Add(main);
        _colliders.AddRange(AdditionalColliders);
        foreach (BoxCollider box in _colliders)
            (box.Object.Get<ObstacleCollider>() ?? box.Object.Add<ObstacleCollider>()).Setup(this);
    }

    protected override void OnEnabled()
    {
        Visual.IsActive = true;
        Particles?.Stop();
        SetColliders(true);
    }

    private void SetColliders(bool isEnabled)
    {
        foreach (BoxCollider box in _colliders)
            box.IsEnabled = isEnabled;
    }
}
