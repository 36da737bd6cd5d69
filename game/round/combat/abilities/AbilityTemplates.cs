/*
 * Fills the AbilitiesRegistry with a factory for each listed ability id. Provide hands over a
 * function that builds the registry, and the entries are references to Make, so no ability is
 * created until one of them is called with a parent. The map stands apart from AbilityKind, which
 * has its own Make and its own rows: to change the class of an ability, change it in both.
 */
using Engine;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>Which component serves which ability. What it consists of, it builds below its own object.</summary>
public static class AbilityTemplates
{
    /// <summary>
    /// The entries are assigned one by one through the indexer of Abilities, so a new registry must
    /// already have that collection.
    /// </summary>
    public static void Provide() => AbilitiesRegistry.Provide(() => new AbilitiesRegistry
    {
        Abilities =
        {
            [AbilityId.AbilityMachineGun] = Make<AbilityMachineGun>,
            [AbilityId.AbilityMachineGunEvolve] = Make<AbilityMachineGun>,
            [AbilityId.AbilityMachineGunSuper] = Make<AbilityMachineGunSuper>,
            [AbilityId.AbilityMachineGunSuperEvolve] = Make<AbilityMachineGunSuper>,
            [AbilityId.AbilityRailGun] = Make<AbilityRailGun>,
            [AbilityId.AbilityRailGunEvolve] = Make<AbilityRailGun>,
            [AbilityId.AbilityShotGun] = Make<AbilityShotGun>,
            [AbilityId.AbilityShotGunEvolve] = Make<AbilityShotGun>,
            [AbilityId.AbilityBonusHeal] = Make<AbilityBonusHeal>,
            [AbilityId.AbilityBonusBomb] = Make<AbilityBonusBomb>,
            [AbilityId.AbilityBonusMagnet] = Make<AbilityBonusMagnet>,
            [AbilityId.AbilityBonusCoins] = Make<AbilityBonusCoins>,
            [AbilityId.AbilityAura] = Make<AbilityAura>,
            [AbilityId.AbilityAuraEvolve] = Make<AbilityAura>,
            [AbilityId.AbilityBoomerang] = Make<AbilityBoomerang>,
            [AbilityId.AbilityBoomerangEvolve] = Make<AbilityBoomerang>,
            [AbilityId.AbilityLightning] = Make<AbilityLightning>,
            [AbilityId.AbilityLightningEvolve] = Make<AbilityLightning>,
            [AbilityId.AbilityAirStrike] = Make<AbilityAirStrike>,
            [AbilityId.AbilityAirStrikeEvolve] = Make<AbilityAirStrike>,
            [AbilityId.AbilityRocket] = Make<AbilityRocket>,
            [AbilityId.AbilityRocketEvolve] = Make<AbilityRocket>,
            [AbilityId.AbilityDiscoBall] = Make<AbilityDiscoBall>,
            [AbilityId.AbilityDiscoBallEvolve] = Make<AbilityDiscoBall>,
            [AbilityId.AbilityCircularSaw] = Make<AbilityCircularSaw>,
            [AbilityId.AbilityCircularSawEvolve] = Make<AbilityCircularSaw>,
            [AbilityId.AbilityGrenadeLauncher] = Make<AbilityGrenadeLauncher>,
            [AbilityId.AbilityPassiveRegeneration] = Make<AbilityPassiveRegeneration>,
        },
    });

    /// <summary>
    /// Both ids of a pair, such as AbilityAura and AbilityAuraEvolve, lead to the same T and so to
    /// objects of the same name; the form is known only once Setup passes the id.
    /// </summary>
    private static BaseAbility Make<T>(SceneObject parent) where T : BaseAbility, new() => new SceneObject(typeof(T).Name, parent).Add<T>();
}
