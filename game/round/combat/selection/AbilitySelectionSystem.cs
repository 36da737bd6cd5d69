using Core.Client.Context;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>Chooses the abilities that are offered: the cards of a new level, and the slots of the wheel of fortune.</summary>
public sealed class AbilitySelectionSystem
{
    private const int ActiveDraws = 10;
    private const int Draws = 100;

    /// <summary>Offered when nothing else is left to learn.</summary>
    private static readonly AbilityId[] Ballast = [AbilityId.AbilityBonusHeal, AbilityId.AbilityBonusCoins];

    private readonly AbilityModule _abilityModule;
    private readonly Dictionary<AbilityId, AbilityId> _abilityEvolveRequirements;
    private readonly Dictionary<AbilityId, AbilityId> _progression;
    private readonly List<AbilityId> _presetAbilities;
    private readonly List<AbilityId> _allAvailableAbilities;
    private readonly List<AbilityId[]> _chains;
    private int _presetAbilityIndex;

    public AbilitySelectionSystem(IClientContext context, AbilityModule abilityModule)
    {
        _abilityModule = abilityModule;
        CommonConfig common = context.GetCommonConfig();
        _abilityEvolveRequirements = common.AbilityEvolveRequirements;
        _progression = common.AbilityEvolveProgression;
        _chains = [.. _progression.Select(pair => new[] { pair.Key, pair.Value })];
        _presetAbilities = ((RoundContext)context).DescriptionConfig.Abilities;
        _allAvailableAbilities = [.. AbilitiesConstConfigs.AvailableInBattle.Union(abilityModule.DefaultsAbilities)];
    }

    /// <summary>The chain of a base ability and its evolved form, and the place in it: 0 for the base, 1 for the evolved form.</summary>
    public (IReadOnlyList<AbilityId>? Chain, int Index) GetChainForAbility(AbilityId id)
    {
        foreach (AbilityId[] chain in _chains)
        {
            int index = Array.IndexOf(chain, id);
            if (index >= 0)
                return (chain, index);
        }
        return (null, 0);
    }

    /// <summary>The other ability that the kart must have before this evolved form can be offered.</summary>
    public AbilityId GetDirectEvolveRequirement(AbilityId id) => _abilityEvolveRequirements.GetValueOrDefault(id);

    /// <summary>The abilities that can evolve when the kart has this one.</summary>
    public List<AbilityId> GetEvolvingAbilitiesFor(AbilityId requirementAbilityId) =>
    [
        .. from requirement in _abilityEvolveRequirements
           where requirement.Value == requirementAbilityId
           from step in _progression
           where step.Value == requirement.Key
           select step.Key,
    ];

    public bool IfAbilityWillReplaceAnother(AbilityId id) => GetChainForAbility(id).Index > 0 && _abilityModule.GetLevel(id) < 0;

    public bool IsAlreadyExist(AbilityId id, bool checkReplaces) =>
        _abilityModule.PassiveAbilities.Contains(id) || _abilityModule.ActiveAbilities.Contains(id)
        || checkReplaces && IfAbilityWillReplaceAnother(id);

    /// <summary>Whether the ability has a level left, and the kart a free slot for it.</summary>
    public bool IsSuitable(AbilityId id, bool checkFreeSlots)
    {
        if (_abilityModule.IsMaxLevel(id) || AbilitiesConstConfigs.IsBonusAbility(id))
            return false;
        if (!checkFreeSlots || IsAlreadyExist(id, checkReplaces: true))
            return true;
        return AbilitiesConstConfigs.IsPassiveAbility(id)
            ? _abilityModule.PassiveAbilities.Count < AbilitiesConstConfigs.MaxPassiveAbilities
            : _abilityModule.ActiveAbilities.Count < AbilitiesConstConfigs.MaxActiveAbilities;
    }

    /// <summary>Whether the ability can be offered: a base form, or an evolved form whose base is at its highest level.</summary>
    public bool IsAvailableForSelection(AbilityId id)
    {
        if (_abilityModule.IsMaxLevel(id))
            return false;
        (IReadOnlyList<AbilityId>? chain, int index) = GetChainForAbility(id);
        if (chain == null)
            return true;
        if (GetDirectEvolveRequirement(id) is var required and not AbilityId.Undefined && _abilityModule.GetLevel(required) < 0)
            return false;
        for (int i = 0; i < chain.Count; i++)
        {
            if (i != index && i != index - 1 && _abilityModule.GetLevel(chain[i]) >= 0)
                return false;
        }
        return index == 0 || _abilityModule.GetLevel(chain[index - 1]) >= 0 && _abilityModule.IsMaxLevel(chain[index - 1]);
    }

    public List<AbilityId> GetSelectionAvailableAbilities() => _allAvailableAbilities.FindAll(IsAvailableForSelection);

    /// <summary>
    /// Chooses the cards of a new level: first those that the level's config presets, then a weapon, preferably an evolution,
    /// then random ones.
    /// </summary>
    public IReadOnlyList<AbilityId> GetRandomSelection(int count, bool allowDuplicates)
    {
        var result = new List<AbilityId>(count);
        List<AbilityId> candidates = GetSelectionAvailableAbilities().FindAll(id => IsSuitable(id, checkFreeSlots: true));
        // Reversed, so that of two possible evolutions the later one is offered.
        List<AbilityId> active = candidates.FindAll(AbilitiesConstConfigs.IsActiveAbility);
        active.Reverse();

        AddPresets(result, count, candidates, active);
        if (result.Count < count)
            AddActive(result, active);
        for (int i = 0; i < Draws && candidates.Count > 0 && result.Count < count; i++)
        {
            AbilityId drawn = Chance.Pick(candidates);
            if (allowDuplicates || !result.Contains(drawn))
                result.Add(drawn);
        }
        CompleteSelection(result, count);
        return result;
    }

    /// <summary>
    /// Chooses the slots of the wheel: only abilities that the kart has, or their evolved forms. The same one can appear several
    /// times.
    /// </summary>
    public IReadOnlyList<AbilityId> GetForLottery(int count)
    {
        var result = new List<AbilityId>(count);
        List<AbilityId> candidates = GetSelectionAvailableAbilities()
            .FindAll(id => IsSuitable(id, checkFreeSlots: true) && IsAlreadyExist(id, checkReplaces: true));
        while (candidates.Count > 0 && result.Count < count)
            result.Add(Chance.Pick(candidates));
        CompleteSelection(result, count);
        return result;
    }

    /// <summary>
    /// Adds abilities from the level's list of presets. Each is used up once it has been looked at, even if it can't be offered.
    /// </summary>
    private void AddPresets(List<AbilityId> result, int count, List<AbilityId> candidates, List<AbilityId> active)
    {
        for (int i = 0; i < count && _presetAbilityIndex < _presetAbilities.Count && result.Count < count; i++)
        {
            AbilityId preset = _presetAbilities[_presetAbilityIndex++];
            if (preset == AbilityId.Undefined || result.Contains(preset)
                || !IsSuitable(preset, checkFreeSlots: true) || !IsAvailableForSelection(preset))
            {
                continue;
            }
            result.Add(preset);
            candidates.Remove(preset);
            active.Remove(preset);
        }
    }

    private void AddActive(List<AbilityId> result, List<AbilityId> active)
    {
        if (active.Count == 0)
            return;
        int evolution = active.FindIndex(id => GetChainForAbility(id).Index > 0);
        if (evolution >= 0)
        {
            result.Add(active[evolution]);
            return;
        }
        for (int i = 0; i < ActiveDraws; i++)
        {
            AbilityId drawn = Chance.Pick(active);
            if (result.Contains(drawn))
                continue;
            result.Add(drawn);
            return;
        }
    }

    private static void CompleteSelection(List<AbilityId> list, int count)
    {
        for (int i = 0; list.Count < count; i++)
            list.Add(Ballast[i % Ballast.Length]);
    }
}
