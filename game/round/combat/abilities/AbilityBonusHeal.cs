using Core.Client.Context;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>The effect of a health pickup: repairs the kart. From its third level on, gaining a level repairs the kart too.</summary>
public sealed class AbilityBonusHeal : AbilityBonusBase
{
    private const float Flash = 0.45f;

    private AbilityBonusHealConfig _config = new();
    private int _level;
    private BonusVisual _visual = null!;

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
        Kart.Markup.Visual.Flash(Flash);
        _visual.Play();
    }

    protected override void OnCreated() => _visual = Object.Add<BonusVisual>(visual => visual.Look = BonusVisual.Crosses);
}
