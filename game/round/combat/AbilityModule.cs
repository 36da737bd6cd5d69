using Core.Client.Context;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>What the kart can do on this ride: so far only what its gear brings along.</summary>
public sealed class AbilityModule : IClientContextModule
{
    private AbilityConfigStorage _abilityConfigStorage = null!;
    private CommonConfig _commonConfig = null!;

    /// <summary>What the ride begins with, in the order of the equipment's slots.</summary>
    public IReadOnlyList<AbilityId> DefaultsAbilities { get; private set; } = [];

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<AbilityId> ActiveAbilities => DefaultsAbilities;

    public IReadOnlyList<AbilityId> PassiveAbilities { get; } = [];

    /// <summary>Grows with every change of what the kart can do.</summary>
    public int IndexChanges { get; private set; }

    public void Setup(IClientContext context)
    {
        _abilityConfigStorage = context.GetAbilityConfigStorage();
        _commonConfig = context.GetCommonConfig();
        DefaultsAbilities = context.GetGlobal<EquipmentModule>().GetEquipmentsAbilities();
        IndexChanges++;
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    /// <summary>From 0; -1 when the kart doesn't have it.</summary>
    public int GetLevel(AbilityId abilityId) => ActiveAbilities.Contains(abilityId) || PassiveAbilities.Contains(abilityId) ? 0 : -1;

    public int GetMaxLevel(AbilityId abilityId) => Math.Min(AbilitiesConstConfigs.MaxLevel, _abilityConfigStorage.GetMaxLevel(abilityId));

    public bool IsMaxLevel(AbilityId abilityId) => GetLevel(abilityId) >= GetMaxLevel(abilityId);

    /// <summary>1 for what another ability has evolved into.</summary>
    public int GetChainIndex(AbilityId abilityId) => _commonConfig.AbilityEvolveProgression.ContainsValue(abilityId) ? 1 : 0;
}
