using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Effects;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>
/// An ability that strikes by itself and is no gun. What it sends out are plain things that it moves; they are drawn and heard
/// from its stage, an object of its own that does not ride along with the kart.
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

    /// <summary>Bigger, louder, of another colour.</summary>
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

    /// <summary>Every hit draws anew whether it is critical.</summary>
    public int GetDamage(float factor) => (int)(factor * _settingsModule.GetAttack(AbilityId));

    /// <summary>True when the hit counted.</summary>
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

    /// <summary>What a ball has met on its way from where it was at the last step.</summary>
    public ReadOnlySpan<Hit> Sweep(Vector3 position, Vector3 last, float radius)
    {
        Vector3 way = last - position;
        float distance = Math.Min(way.Length(), Constants.CollisionCastMaxDistance);
        return _swept.AsSpan(0, Physics.SphereCast(position, radius, way, distance, LayersConfig.DamageableLayerMask, _swept));
    }

    /// <summary>Above or below a place. Where there is no road, at the height of its path.</summary>
    public (Vector3 Position, Vector3 Normal) FindRoad(Vector3 place)
    {
        (Vector3 position, Vector3 normal) = SectorRoadTool.GetRoadRaycastWithNormal(place);
        return normal == Vector3.Zero ? (SectorRoadTool.GetRoadRaycastWithFix(place, _levelModule), Maths.Up) : (position, normal);
    }

    /// <summary>How large things are drawn by their way ahead of the kart: close to it they would hide the road.</summary>
    public float GetNearness(Vector3 place) =>
        Math.Clamp((Vector3.Dot(place - Kart.Transform.Position, Kart.Transform.Forward) - 2) / 33, 0.35f, 1);

    /// <summary>Fire above the road, and on it how far the blast reaches.</summary>
    /// <param name="isLow">One of many.</param>
    public void ShowBlast(Vector3 position, float radius, bool isLow = false)
    {
        const float widest = 5.5f;
        float size = Math.Min(radius * (isLow ? 0.55f : 0.8f), widest) * GetNearness(position);
        Vector3 forward = Kart.Transform.Forward;
        _effectModule.Play(isLow ? WeaponEffects.LowBlast : WeaponEffects.Blast, position + Maths.Up, size, rotation: Maths.LookRotation(forward));
        (Vector3 road, Vector3 normal) = FindRoad(position);
        _effectModule.Play(WeaponEffects.Reach, road, radius, rotation: Maths.LookRotation(Maths.ProjectOnPlane(forward, normal), normal));
    }

    /// <summary>Something was hit in the middle of its body.</summary>
    public virtual void ShowHit(Vector3 place)
    {
    }

    /// <summary>Neither dead nor given back since it was aimed at.</summary>
    public static bool IsThere([NotNullWhen(true)] Transform? target) => target is { Object: { IsDestroyed: false, IsActiveInHierarchy: true } };

    /// <summary>Once, for all levels: adds what draws and sounds.</summary>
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
