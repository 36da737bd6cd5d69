using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>Makes the objects that serve the abilities, and knows their pictures.</summary>
[AssetSettings("registry_abilities", "Resources/Registries")]
public sealed class AbilitiesRegistry : AssetSettings<AbilitiesRegistry>
{
    /// <summary>Each builds one below the given parent.</summary>
    public Dictionary<AbilityId, Func<SceneObject, BaseAbility>> Abilities { get; init; } = [];

    public BaseAbility? Create(AbilityId abilityId, Transform root)
    {
        if (GetAbilityTemplate(abilityId) is { } template)
            return Template.Make(() => template(root.Object));
        if (CreateSimple(abilityId) is { } simple)
        {
            simple.Object.SetParent(root.Object, keepWorldPose: false);
            simple.Object.Name = $"ability_{abilityId.GetMemberDescription()}";
            return simple;
        }
        Log.Error($"no ability object for ability id = {abilityId}");
        return null;
    }

    public Func<SceneObject, BaseAbility>? GetAbilityTemplate(AbilityId abilityId) => Abilities.GetValueOrDefault(abilityId);

    /// <summary>What shows nothing needs no template.</summary>
    public static BaseAbility? CreateSimple(AbilityId abilityId) => abilityId switch
    {
        AbilityId.AbilityPassiveCoins => Make<AbilityPassiveCoins>(),
        AbilityId.AbilityPassiveMagnet => Make<AbilityPassiveMagnet>(),
        AbilityId.AbilityPassiveHealth => Make<AbilityPassiveHealth>(),
        AbilityId.AbilityPassiveRegeneration => Make<AbilityPassiveRegeneration>(),
        AbilityId.AbilityPassiveArmor => Make<AbilityPassiveArmor>(),
        AbilityId.AbilityPassiveBulletSpeed => Make<AbilityPassiveBulletSpeed>(),
        AbilityId.AbilityPassiveBulletRange => Make<AbilityPassiveBulletRange>(),
        AbilityId.AbilityPassiveActivityTime => Make<AbilityPassiveActivityTime>(),
        AbilityId.AbilityPassiveRechargeTime => Make<AbilityPassiveRechargeTime>(),
        AbilityId.AbilityPassiveAttack => Make<AbilityPassiveAttack>(),
        AbilityId.AbilityPassiveExperience => Make<AbilityPassiveExperience>(),
        _ => null,
    };

    public static Sprite? GetIcon(AbilityId abilityId)
    {
        Sprite? icon = Art.Ability(abilityId.GetMemberDescription());
        if (icon == null)
            Log.Error($"no icon for ability id = {abilityId}");
        return icon;
    }

    public static Sprite? GetTalentIcon(TalentTypeId talentId)
    {
        Sprite? icon = Art.Talent(talentId.GetMemberDescription());
        if (icon == null)
            Log.Error($"no icon for talent id = {talentId}");
        return icon;
    }

    private static BaseAbility Make<T>() where T : BaseAbility, new() => new SceneObject("ability").Add<T>();
}
