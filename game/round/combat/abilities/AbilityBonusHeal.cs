using Core.Client.Context;
using Engine.Drawing;
using Game.Client.Ability;
using Game.Client.Round.Effects;

namespace Game.Client.Round;

/// <summary>Mends the kart. From the second level on, each new one mends it at once.</summary>
public sealed class AbilityBonusHeal : AbilityBonusBase
{
    private AbilityBonusHealConfig _config = new();
    private int _level;

    protected override ParticleEffect Effect => RoadEffects.Heal;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        _config = context.GetAbilityConfigStorage().GetHealConfig(level);
        if (level >= 2 && level != _level)
            Invoke();
        _level = level;
    }

    public void Invoke()
    {
        Kart.Hero.Heal((int)_config.Amount, true);
        Particle?.Restart();
    }
}
