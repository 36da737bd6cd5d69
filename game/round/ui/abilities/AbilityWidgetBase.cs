using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>An ability as it is on this ride.</summary>
public abstract class AbilityWidgetBase : Component
{
    public AbilityId AbilityId { get; private set; }

    /// <summary>From 0; -1 when the kart doesn't have it.</summary>
    public int Level { get; private set; }

    public int MaxLevel { get; private set; }

    /// <summary>1 when another ability has evolved into it.</summary>
    public int SkillLevel { get; private set; }

    public virtual void Setup(IClientContext context, AbilityId abilityId)
    {
        AbilityModule abilities = context.Get<AbilityModule>()!;
        AbilityId = abilityId;
        MaxLevel = abilities.GetMaxLevel(abilityId);
        Level = Math.Min(abilities.GetLevel(abilityId), MaxLevel);
        SkillLevel = abilities.GetChainIndex(abilityId);
    }
}
