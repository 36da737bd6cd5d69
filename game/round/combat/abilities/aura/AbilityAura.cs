/*
 * Keeps a kinematic sphere at the kart and a list of the enemies it has met. SimulateUpdate moves
 * the sphere and ages the entries, SimulateFixed sweeps along the sphere's way and adds enemies
 * not yet listed, and both end in Handle, which acts on each entry according to its Timer. Entries
 * come from _pool and go back to it when they expire or in Reset. Setup has to come first, because
 * it makes the base build the stage with the sphere, the sound and the visual.
 */
using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>A field around the kart that pushes enemies along for a moment, hurts them repeatedly, and then lets them through.</summary>
public sealed class AbilityAura : AttackAbility
{
    /// <summary>Enemies are noticed in a slightly larger radius than they are pushed in.</summary>
    private const float RadiusExpansion = 1.05f;

    private readonly ObjectPool<AbilityAuraCollision> _pool = new(32);
    private readonly List<AbilityAuraCollision> _collisions = new(32);
    private AbilityAuraVisual _visual = null!;
    private AudioSource _audioSource = null!;
    private SphereCollider _collider = null!;
    private Vector3 _lastPosition;

    public AbilityAuraConfig Config { get; private set; } = new();

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        // For the first level this runs Build, which creates the collider and the sound used
        // below; later levels keep them.
        base.Setup(level, abilityId, context, kart);
        Config = context.GetAbilityConfigStorage().GetAuraConfig(level, abilityId);
        _collider.Radius = Config.Radius;
        // Starts the next sweep at the kart; otherwise it would reach back to wherever the sphere
        // was before.
        _lastPosition = Follow();
        _audioSource.Prepare(AudioType.AbilityAura, IsEvolved);
        _audioSource.Play();
    }

    public override void Reset()
    {
        foreach (AbilityAuraCollision collision in _collisions)
            _pool.Release(collision);
        _collisions.Clear();
        _lastPosition = Follow();
    }

    public override void SimulateUpdate(float dt)
    {
        // The sound stops when the kart is wrecked, so it has to be started again afterwards.
        if (!_audioSource.IsPlaying)
            _audioSource.Play();
        Follow();
        foreach (AbilityAuraCollision collision in _collisions)
        {
            collision.Timer += dt;
            collision.Cooldown -= dt;
        }
        Handle();
    }

    public override void SimulateFixed(float dt)
    {
        Vector3 position = _collider.Transform.Position;
        // Sweep returns part of the ability's own buffer of 16 hits, so nothing in this loop may
        // sweep again, and one step notices 16 at most.
        foreach (Hit hit in Sweep(position, _lastPosition, Config.Radius * RadiusExpansion))
        {
            if (IsKnown(hit.Collider))
                continue;
            AbilityAuraCollision collision = _pool.Create();
            collision.Setup(this, _collider, hit);
            _collisions.Add(collision);
        }
        _lastPosition = position;
        Handle();
    }

    public override void ShowHit(Vector3 place) => _visual.ShowHit(place);

    protected override void Build(SceneObject stage)
    {
        _audioSource = stage.Add<AudioSource>(source => source.IsLooping = true);
        _visual = stage.Add<AbilityAuraVisual>(visual => visual.Aura = this);
        var sphere = new SceneObject("sphere", stage) { Layer = LayersConfig.Push.Id };
        sphere.Add<RigidBody>(body => body.IsKinematic = true);
        _collider = sphere.Add<SphereCollider>();
    }

    /// <summary>Silences the sound in pauses.</summary>
    protected override void OnUpdated() => _audioSource.IsMuted = Time.Scale == 0;

    protected override void OnDestroyed()
    {
        // Comes before the base destroys the stage, since Reset still moves the sphere.
        Reset();
        base.OnDestroyed();
    }

    private Vector3 Follow()
    {
        Transform root = Kart.Markup.Root;
        return _collider.Transform.Position = root.Position + root.Forward * Config.Offset;
    }

    private bool IsKnown(Collider collider)
    {
        foreach (AbilityAuraCollision collision in _collisions)
        {
            if (collision.EnemyCollider == collider)
                return true;
        }
        return false;
    }

    private void Handle()
    {
        // The list can be emptied in this loop: killing a bomber can kill the kart, which resets the aura.
        for (int i = _collisions.Count - 1; i >= 0 && i < _collisions.Count; i--)
        {
            AbilityAuraCollision collision = _collisions[i];
            if (collision.Timer >= Config.CollisionLifeTime)
            {
                _collisions.RemoveAt(i);
                _pool.Release(collision);
                continue;
            }
            // The two checks are independent. With CollisionTime 1 and CollisionLifeTime 3, for
            // example, an enemy is let through from 1 on, but Damage is still called until 3; then
            // its entry goes, and a later sweep can add it anew.
            if (collision.Timer >= Config.CollisionTime)
                collision.IgnoreCollision();
            if (collision.Timer >= Config.DamageDelay)
                collision.Damage(Config);
        }
    }
}
