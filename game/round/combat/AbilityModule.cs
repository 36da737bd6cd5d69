using Core.Client.Context;
using Core.Util;
using Engine;
using Engine.Drawing;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>Which abilities the kart has on this ride, and how far each has come. Levels count from 0.</summary>
public sealed class AbilityModule : IClientContextModule
{
    private const float EvolvedScale = 1.9f;

    private readonly AbilityGroup _passive = new(), _active = new(), _bonus = new();

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;

    private AbilityConfigStorage _abilityConfigStorage = null!;
    private KartAbilities _kartAbilities = null!;

    /// <summary>What the ride begins with, in the order of the equipment's slots.</summary>
    public IReadOnlyList<AbilityId> DefaultsAbilities { get; private set; } = [];

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<AbilityId> ActiveAbilities => _active.Ids;

    public IReadOnlyList<AbilityId> PassiveAbilities => _passive.Ids;

    public AbilitySelectionSystem SelectionSystem { get; private set; } = null!;

    /// <summary>Grows with every change of what the kart can do.</summary>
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

    /// <summary>Back to what the ride began with.</summary>
    public void Clear()
    {
        _kartAbilities.Clear();
        foreach (AbilityGroup group in (AbilityGroup[])[_passive, _active, _bonus])
            group.Clear();
        SetConstantAbility();
        IndexChanges++;
    }

    public BaseAbility? GetAbility(AbilityId id) => _kartAbilities.GetAbility(id);

    public int GetMaxLevel(AbilityId id) => Math.Min(AbilitiesConstConfigs.MaxLevel, _abilityConfigStorage.GetMaxLevel(id));

    public bool IsMaxLevel(AbilityId id) => GetLevel(id) >= GetMaxLevel(id);

    /// <summary>-1 when the kart doesn't have it.</summary>
    public int GetLevel(AbilityId id) => GetGroup(id).Levels.GetValueOrDefault(id, -1);

    /// <summary>1 for what another ability evolves into.</summary>
    public int GetChainIndex(AbilityId id) => SelectionSystem.GetChainForAbility(id).Index;

    public AbilityId GetDirectEvolveRequirement(AbilityId id) => SelectionSystem.GetDirectEvolveRequirement(id);

    public IReadOnlyList<AbilityId> GetEvolvingAbilitiesFor(AbilityId id) => SelectionSystem.GetEvolvingAbilitiesFor(id);

    public IReadOnlyList<AbilityId> GetForLottery(int count) => SelectionSystem.GetForLottery(count);

    /// <summary>Gives the kart an ability, or the next level of it. An evolved form takes the place of its base.</summary>
    /// <returns>The level it has now.</returns>
    public int AppendAbility(AbilityId id)
    {
        AbilityGroup group = GetGroup(id);
        if (!group.Levels.TryGetValue(id, out int level))
        {
            RemoveRelatives(id);
            group.Ids.Add(id);
            level = -1;
        }
        // An ability without data has no levels, yet the first is what it is served with.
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

    /// <summary>What the ability does at a level, with the numbers that change from the level below.</summary>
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

    /// <summary>What a weapon has become shall not be overlooked.</summary>
    private void Celebrate(bool isEvolved)
    {
        _effectModule.PlayOn(_heroModule.KartTransform, isEvolved ? Effects.Effects.Evolved : Effects.Effects.LevelUp, Maths.Up * 0.6f,
            isEvolved ? EvolvedScale : 1, Maths.LookRotation(Maths.Up));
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

    private AbilityGroup GetGroup(AbilityId id) =>
        AbilitiesConstConfigs.IsBonusAbility(id) ? _bonus : AbilitiesConstConfigs.IsPassiveAbility(id) ? _passive : _active;

    private sealed class AbilityGroup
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
