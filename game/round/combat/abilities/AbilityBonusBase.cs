using Core.Client.Context;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>What a bonus from the road does. The kart always has all of them; their level is their strength.</summary>
public abstract class AbilityBonusBase : BaseAbility
{
    private Transform _kartRoot = null!;

    protected KartBehaviour Kart { get; private set; } = null!;

    protected ParticlesVisual? Particle { get; private set; }

    /// <summary>What plays when it works.</summary>
    protected virtual ParticleEffect Effect => Effects.Effects.Pickup;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        Kart = kart;
        _kartRoot = kart.Markup.Root;
        Particle ??= Object.Add<ParticlesVisual>(particle => particle.Effect = Effect);
    }

    /// <summary>The effects turn with the kart.</summary>
    public override void SimulateUpdate(float dt) => Transform.LocalRotation = _kartRoot.LocalRotation;
}
