using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>The effect of a pickup that acts at once. The kart always has all of these; their level is their strength.</summary>
public abstract class AbilityBonusBase : BaseAbility
{
    private Transform _kartRoot = null!;

    protected KartBehaviour Kart { get; private set; } = null!;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        Kart = kart;
        _kartRoot = kart.Markup.Root;
    }

    /// <summary>Turns the effect with the kart.</summary>
    public override void SimulateUpdate(float dt) => Transform.LocalRotation = _kartRoot.LocalRotation;
}
