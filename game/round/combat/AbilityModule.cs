using Core.Client.Context;
using Core.Util;
using Engine;
using Engine.Drawing;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>The abilities that the kart has on this ride, and their levels. The first level is 0.</summary>
public sealed class AbilityModule : IClientContextModule
{
    private const float EvolvedScale = 1.9f;

    private readonly LearntAbilities _passive = new(), _active = new(), _bonus = new();

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;

    private AbilityConfigStorage _abilityConfigStorage = null!;
    private KartAbilities _kartAbilities = null!;

    /// <summary>The abilities that the kart has from the start, in the order of the equipment's slots.</summary>
    public IReadOnlyList<AbilityId> DefaultsAbilities { get; private set; } = [];

    /// <summary>The weapons the kart has, in the order in which it got them.</summary>
    public IReadOnlyList<AbilityId> ActiveAbilities => _active.Ids;

    public IReadOnlyList<AbilityId> PassiveAbilities => _passive.Ids;

    public AbilitySelectionSystem SelectionSystem { get; private set; } = null!;

    /// <summary>A counter that rises with every change of the kart's abilities, so that others notice changes.</summary>
    public int IndexChanges { get; private set; }

    public void Setup(IClientContext context)
    {
        _abilityConfigStorage = context.GetAbilityConfigStorage();
        DefaultsAbilities = _equipmentModule.GetEquipmentsAbilities();
        SelectionSystem = new AbilitySelectionSystem(context, this);
    }

    public async Task Load()
    {
        await ModelLibrary.Prepare(ModelLibrary.NamesIn("weapons"));
        _kartAbilities = _heroModule.Kart.Abilities;
        SetConstantAbility();
    }

    /// <summary>Leaves only the abilities that the kart had at the start.</summary>
    public void Clear()
    {
        _kartAbilities.Clear();
        foreach (LearntAbilities group in (LearntAbilities[])[_passive, _active, _bonus])
            group.Clear();
        SetConstantAbility();
        IndexChanges++;
    }

    public BaseAbility? GetAbility(AbilityId id) => _kartAbilities.GetAbility(id);

    public int GetMaxLevel(AbilityId id) => Math.Min(AbilitiesConstConfigs.MaxLevel, _abilityConfigStorage.GetMaxLevel(id));

    public bool IsMaxLevel(AbilityId id) => GetLevel(id) >= GetMaxLevel(id);

    /// <summary>The ability's level, 0 for the first; -1 when the kart doesn't have it.</summary>
    public int GetLevel(AbilityId id) => GetGroup(id).Levels.GetValueOrDefault(id, -1);

    /// <summary>0 for a base ability, 1 for one that another evolves into.</summary>
    public int GetChainIndex(AbilityId id) => SelectionSystem.GetChainForAbility(id).Index;

    public AbilityId GetDirectEvolveRequirement(AbilityId id) => SelectionSystem.GetDirectEvolveRequirement(id);

    public IReadOnlyList<AbilityId> GetEvolvingAbilitiesFor(AbilityId id) => SelectionSystem.GetEvolvingAbilitiesFor(id);

    public IReadOnlyList<AbilityId> GetForLottery(int count) => SelectionSystem.GetForLottery(count);

    /// <summary>Gives the kart an ability, or the next level of it. An evolved ability replaces the one it comes from.</summary>
    /// <returns>The ability's level now.</returns>
    public int AppendAbility(AbilityId id)
    {
        LearntAbilities group = GetGroup(id);
        if (!group.Levels.TryGetValue(id, out int level))
        {
            RemoveRelatives(id);
            group.Ids.Add(id);
            level = -1;
        }
        // An ability without levels in the config is treated as if it had one.
        level = group.Levels[id] = Math.Max(0, Math.Min(GetMaxLevel(id), level + 1));
        _kartAbilities.SetupAbility(level, id);
        IndexChanges++;
        if (_liveModule.IsStarted)
            Celebrate(isEvolved: level == 0 && GetChainIndex(id) > 0);
        return level;
    }

    public void RemoveAbility(AbilityId id)
    {
        _kartAbilities.Remove(id);
        GetGroup(id).Remove(id);
        IndexChanges++;
    }

    /// <summary>The description of an ability at a level, with its numbers filled in.</summary>
    public string GetDescription(AbilityId id, int level)
    {
        level = Math.Min(level, GetMaxLevel(id));
        string text = _localizationModule.Translate($"[{id.GetMemberDescription()}_description_0{level + 1}]");
        object? current = _abilityConfigStorage.GetConfig<object>(id, level);
        object? previous = level > 0 ? _abilityConfigStorage.GetConfig<object>(id, level - 1) : null;
        foreach ((string match, string value, string modifier) in AbilityDescriptionTool.GetDescriptionArguments(text))
            text = AbilityDescriptionTool.ReplaceDescriptionArguments(text, match, value, modifier, current, previous);
        return text;
    }

    /// <summary>Shows an effect around the kart for a new ability or level, a larger one for an evolution.</summary>
    private void Celebrate(bool isEvolved)
    {
        _effectModule.PlayOn(_heroModule.KartTransform, isEvolved ? KartEffects.Evolved : KartEffects.LevelUp, Maths.Up * 0.6f,
            isEvolved ? EvolvedScale : 1);
        if (isEvolved)
            AudioEvent.Play(AudioType.LobbyNewLevel);
    }

    private void SetConstantAbility()
    {
        foreach (AbilityId id in DefaultsAbilities.Concat(AbilitiesConstConfigs.ConstantBonusAbilities))
        {
            if (GetLevel(id) < 0)
                AppendAbility(id);
        }
    }

    private void RemoveRelatives(AbilityId id)
    {
        foreach (AbilityId relative in SelectionSystem.GetChainForAbility(id).Chain ?? [])
        {
            if (relative != id && GetLevel(relative) >= 0)
                RemoveAbility(relative);
        }
    }

    private LearntAbilities GetGroup(AbilityId id) =>
        AbilitiesConstConfigs.IsBonusAbility(id) ? _bonus : AbilitiesConstConfigs.IsPassiveAbility(id) ? _passive : _active;

    /// <summary>A list of abilities with their levels.</summary>
    private sealed class LearntAbilities
    {
        public List<AbilityId> Ids { get; } = [];

        public Dictionary<AbilityId, int> Levels { get; } = [];

        public void Remove(AbilityId id)
        {
            Ids.Remove(id);
            Levels.Remove(id);
        }

        public void Clear()
        {
            Ids.Clear();
            Levels.Clear();
        }
    }
}
