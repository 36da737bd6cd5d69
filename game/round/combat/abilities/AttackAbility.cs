using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Ability;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>
/// A weapon that attacks by itself and is not a gun. Its projectiles are plain objects that it moves; a separate scene object,
/// the stage, draws them and plays their sounds.
/// </summary>
public abstract class AttackAbility : BaseAbility
{
    private const int BufferSize = 16;

    private readonly Collider[] _near = new Collider[BufferSize];
    private readonly Hit[] _swept = new Hit[BufferSize];
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;

    public AbilityId AbilityId { get; private set; }

    public KartBehaviour Kart { get; private set; } = null!;

    /// <summary>Whether the ability has evolved: it is then larger, louder and has another colour.</summary>
    public bool IsEvolved { get; private set; }

    public SettingsModifiers Modifiers => _settingsModule.Modifiers;

    public EffectModule EffectModule => _effectModule;

    public LevelModule LevelModule => _levelModule;

    public SceneObject Stage { get; private set; } = null!;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        (AbilityId, Kart, IsEvolved) = (abilityId, kart, WeaponFamilies.IsEvolved(abilityId));
        if (Stage != null)
            return;
        Stage = new SceneObject($"{Name}_stage");
        Template.Make(() => Build(Stage));
    }

    /// <summary>The damage of one hit. Each call decides anew whether the hit is critical.</summary>
    public int GetDamage(float factor) => (int)(factor * _settingsModule.GetAttack(AbilityId));

    /// <summary>Hits a target; true when that had an effect.</summary>
    public bool Damage(ITarget target, float factor) => target.ApplyDamage(AbilityId, GetDamage(factor));

    public void DamageAround(Vector3 center, float radius, float factor)
    {
        int count = Physics.OverlapSphere(center, radius, LayersConfig.DamageableLayerMask, _near);
        for (int i = 0; i < count; i++)
        {
            if (_near[i].Object.Get<ITarget>() is { } target)
                Damage(target, factor);
        }
    }

    /// <summary>Everything that a ball has touched on its way from its last position to this one.</summary>
    public ReadOnlySpan<Hit> Sweep(Vector3 position, Vector3 last, float radius)
    {
        Vector3 way = last - position;
        float distance = Math.Min(way.Length(), Constants.CollisionCastMaxDistance);
        return _swept.AsSpan(0, Physics.SphereCast(position, radius, way, distance, LayersConfig.DamageableLayerMask, _swept));
    }

    /// <summary>The road's surface above or below a place. Where there is no road, at the height of its path.</summary>
    public (Vector3 Position, Vector3 Normal) FindRoad(Vector3 place)
    {
        (Vector3 position, Vector3 normal) = SectorRoadTool.GetRoadRaycastWithNormal(place);
        return normal == Vector3.Zero ? (SectorRoadTool.GetRoadRaycastWithFix(place, _levelModule), Maths.Up) : (position, normal);
    }

    /// <summary>The scale at which something is drawn there: smaller close to the kart, so that it doesn't hide the road.</summary>
    public float GetNearness(Vector3 place) =>
        Math.Clamp((Vector3.Dot(place - Kart.Transform.Position, Kart.Transform.Forward) - 2) / 33, 0.35f, 1);

    /// <summary>Shows an explosion, and a ring on the road for its reach.</summary>
    /// <param name="isLow">A smaller explosion, for weapons that cause many.</param>
    public void ShowBlast(Vector3 position, float radius, bool isLow = false)
    {
        const float widest = 5.5f;
        float size = Math.Min(radius * (isLow ? 0.55f : 0.8f), widest) * GetNearness(position);
        Vector3 forward = Kart.Transform.Forward;
        ParticleEffect explosion = isLow ? Explosions.Barrage : Explosions.Weapon;
        _effectModule.Play(explosion, position + Maths.Up, size, rotation: Maths.LookRotation(forward));
        (Vector3 road, Vector3 normal) = FindRoad(position);
        _effectModule.Play(Explosions.Reach, road, radius, rotation: Maths.LookRotation(Maths.ProjectOnPlane(forward, normal), normal));
    }

    /// <summary>Called with the middle of a target that was hit.</summary>
    public virtual void ShowHit(Vector3 place)
    {
    }

    /// <summary>Whether a target still exists and is on the road.</summary>
    public static bool IsThere([NotNullWhen(true)] Transform? target) =>
        target is { Object: { IsDestroyed: false, IsActiveInHierarchy: true } };

    /// <summary>Adds what draws the ability and plays its sounds. Called once, not for each level.</summary>
    protected abstract void Build(SceneObject stage);

    protected override void OnEnabled()
    {
        if (Stage != null)
            Stage.IsActive = true;
    }

    protected override void OnDisabled()
    {
        if (Stage != null)
            Stage.IsActive = false;
    }

    protected override void OnDestroyed() => Stage?.Destroy();
}
