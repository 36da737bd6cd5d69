using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>Shows an ability with its present level.</summary>
public abstract class AbilityWidgetBase : Component
{
    [FromContext] private readonly AbilityModule _abilityModule = null!;

    public AbilityId AbilityId { get; private set; }

    /// <summary>The ability's level, 0 for the first; -1 when the kart doesn't have it.</summary>
    public int Level { get; private set; }

    public int MaxLevel { get; private set; }

    /// <summary>1 for an evolved ability, 0 for all others.</summary>
    public int SkillLevel { get; private set; }

    protected AbilityModule Abilities => _abilityModule;

    public virtual void Setup(IClientContext context, AbilityId abilityId)
    {
        context.Fill(this);
        AbilityId = abilityId;
        MaxLevel = _abilityModule.GetMaxLevel(abilityId);
        Level = Math.Min(_abilityModule.GetLevel(abilityId), MaxLevel);
        SkillLevel = _abilityModule.GetChainIndex(abilityId);
    }
}
