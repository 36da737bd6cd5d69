/*
 * Invoke kills within the radius that the latest Setup read for its level, then launches a blink
 * event and plays an effect on the kart. Setup has to come first, because the base class gets its
 * Kart there.
 */
using System.Numerics;
using Core.Client.Context;
using Game.Client.Ability;
using Game.Client.Round.Enemy;
using Game.Client.UI;

namespace Game.Client.Round;

/// <summary>The effect of a bomb pickup: kills every enemy around the kart.</summary>
public sealed class AbilityBonusBomb : AbilityBonusBase
{
    [FromContext] private readonly EnemyModule _enemyModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;
    private AbilityBonusBombConfig _config = new();

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        // Replaces the whole config, so a Setup with another level changes the radius of later
        // bombs.
        _config = context.GetAbilityConfigStorage().GetBombConfig(level);
    }

    public void Invoke()
    {
        _enemyModule.KillAllAround(Kart.Transform.Position, true, true, _config.Radius);
        new GlobalBlinkEvent().Launch();
        _effectModule.PlayOn(Kart.Transform, KartEffects.Bomb, Vector3.Zero);
    }
}
