/*
 * Checks that skills, gear, the chosen vehicle and the cards picked in a ride really change its
 * numbers. Lobby choices are made first, because the ride works out its settings from them; cards
 * are added while it runs. Expected values are taken from the same configurations that the game
 * reads, so the tests hold when the balance is changed.
 */
using Game.Client;
using Game.Client.Ability;
using Game.Client.Items;
using Game.Client.Round;
using Game.Client.Round.Level;
using static Game.Client.EquipmentBonusType;

namespace Tests.Round;

/// <summary>What the player has learnt, fitted and chosen must count in the ride.</summary>
public class PromiseTests : RideTest
{
    /// <summary>
    /// Looked up at each use, so it belongs to the ride that is running at that moment.
    /// </summary>
    private static SettingsModule Settings => Round.Get<SettingsModule>()!;

    private static SettingsModifiers Numbers => Settings.Modifiers;

    [Fact]
    public void Skills_strengthen_and_protect_the_kart_and_help_to_repair_it()
    {
        StartInLobby();
        TalentsModule skills = Global<TalentsModule>();
        // Taken before anything is learnt, as the base to which the skills' totals are added.
        EquipmentSummary unskilled = Global<EquipmentModule>().GetTotalSummary();
        // Learns on until armour is at least 2 and healing is greater than armour, so that both
        // have an effect and one cannot pass for the other.
        while (skills.TotalArmor < 2 || skills.TotalHeal <= skills.TotalArmor)
            skills.LearnNextTalent();
        Ride(("sector_desert_straight", ""), ("sector_desert_straight", ""));
        // The touch sets the waiting ride going, and letting go keeps the kart from driving far.
        Tap();
        Frames(10);
        int health = Kart.Hero.Health;
        Assert.Equal((unskilled.Health + skills.TotalHealth, unskilled.Attack + skills.TotalAttack), (health, Settings.BaseAttack));
        Kart.Hero.ApplyDamage(60);
        // Also lowers the expected health for the check of the healing below. With an armour of 2,
        // for instance, a hit of 60 costs 58.
        Assert.Equal(health -= 60 - skills.TotalArmor, Kart.Hero.Health);
        Road.CurrentSector!.Collectables.SpawnCollectable(Kart.Transform.Position, CollectableType.Health, null);
        Frames(90);
        // The configured amount is cut to a whole number before the skill's share is added.
        Assert.Equal(health + (int)Round.GetAbilityConfigStorage().GetHealConfig(0).Amount + skills.TotalHeal, Kart.Hero.Health);
    }

    [Fact]
    public void The_ride_has_the_vehicle_and_the_gun_that_the_player_has_chosen()
    {
        StartInLobby();
        Fit("equipment_weapon_shotgun");
        Global<EquipmentModule>().SetCurrentVehicleId(VehicleId.Vehicle04Tank);
        Ride("level_01");
        // The comparison is with a list of one, so a second gun beside the chosen one would fail
        // it.
        Assert.Equal([AbilityId.AbilityShotGun], Round.Get<AbilityModule>()!.ActiveAbilities);
        Assert.Equal(VehicleId.Vehicle04Tank, Settings.VehicleConfig.VehicleId);
    }

    /// <summary>Fits one part with all kinds of bonuses. Each has another worth, so that none can stand in for another.</summary>
    [Fact]
    public void Gear_gives_each_of_its_bonuses()
    {
        StartInLobby();
        EquipmentConfig part = Game.GlobalContext.GetEquipmentConfigStorage().GetConfig("equipment_talisman_dice")!;
        // Empties the part's own bonuses before the base is measured. The part is already fitted
        // by then, so its plain values count on both sides and the difference comes from the
        // bonuses added below.
        part.BonusCommon = [];
        Fit(part.EquipmentId);
        EquipmentSummary before = Global<EquipmentModule>().GetTotalSummary();
        foreach (EquipmentBonusType bonus in Enum.GetValues<EquipmentBonusType>())
        {
            // Gives each kind a configuration under its own name, which the part then refers to.
            part.BonusCommon.Add($"{bonus}");
            Game.GlobalContext.GetEquipmentBonusConfigStorage().Replace($"{bonus}", new EquipmentBonusConfig
            {
                BonusType = bonus, Value = Worth(bonus),
            });
        }
        // Started after the loop, so that the ride's settings are built with the bonuses in place.
        Ride("level_01");
        (EquipmentBonusType Bonus, float Usual, float Now)[] numbers =
        [
            (BonusRelativeHealth, 1, (float)Settings.BaseHealth / before.Health),
            (BonusRelativeAttack, 1, (float)Settings.BaseAttack / before.Attack),
            (BonusExperience, 1, Numbers.GetExperience(1)),
            (BonusRelativeRange, 1, Numbers.GetBulletRange(1)),
            (BonusRelativeReload, -1, -Numbers.GetRechargeTime(1)), // it gets shorter
            (BonusCoins, 1, Numbers.GetCoins(1)),
            (BonusVampirePerKill, 0, Numbers.GetVampirePerKill()),
            (BonusVampireMultDamage, 0, Numbers.GetVampireMultDamage()),
            (BonusExtraBulletCollision, 0, Numbers.GetExtraBulletCollision()),
            (BonusExtraRevive, 0, Numbers.GetExtraRevives()),
            (BonusCriticalChance, 0, Numbers.GetCriticalChance(AbilityId.AbilityGrenadeLauncher)), // which has no gear of its own
            .. Weapon(AbilityId.AbilityMachineGun, BonusMachineGunAttack, BonusMachineGunCritical),
            .. Weapon(AbilityId.AbilityShotGun, BonusShotgunAttack, BonusShotgunCritical),
            .. Weapon(AbilityId.AbilityRailGun, BonusRailGunAttack, BonusRailGunCritical),
            .. Weapon(AbilityId.AbilityAura, BonusAuraAttack, BonusAuraCritical),
            .. Weapon(AbilityId.AbilityBoomerang, BonusBoomerangAttack, BonusBoomerangCritical),
            .. Weapon(AbilityId.AbilityAirStrike, BonusAirStrikeAttack, BonusAirStrikeCritical),
            .. Weapon(AbilityId.AbilityLightning, BonusLightingAttack, BonusLightingCritical),
            .. Weapon(AbilityId.AbilityRocket, BonusRocketAttack, BonusRocketCritical),
            .. Weapon(AbilityId.AbilityDiscoBall, BonusDiscoBallAttack, BonusDiscoBallCritical),
            .. Weapon(AbilityId.AbilityCircularSaw, BonusSawAttack, BonusSawCritical),
        ];
        // Each number must be its usual value plus the worth of its bonus. Recharge time falls
        // instead, so both sides are negated: a worth of 3 turns 1 into -2, and 2 = -1 + 3.
        Assert.All(numbers, number => Assert.Equal(number.Usual + Worth(number.Bonus), number.Now));

        // Reports two repairs in a row. The bonus is the same after the second, so it is set, not
        // added up.
        for (int repair = 0; repair < 2; repair++)
        {
            new HeroReviveEvent().Launch();
            Assert.Equal(1 + Worth(BonusDamageAfterRevive), Numbers.GetAttackModifier(AbilityId.AbilityGrenadeLauncher));
        }

        // The number of the enum member plus one, so that a member numbered 0 is still worth
        // something. Whole numbers also keep the sums exact enough to compare without a tolerance.
        static int Worth(EquipmentBonusType bonus) => (int)bonus + 1;

        // A weapon's critical chance starts from the general bonus, which counts for all weapons,
        // and its own bonus comes on top. Its attack starts from 1.
        static (EquipmentBonusType, float, float)[] Weapon(AbilityId id, EquipmentBonusType attack, EquipmentBonusType critical) =>
            [(attack, 1, Numbers.GetAttackModifier(id)), (critical, Worth(BonusCriticalChance), Numbers.GetCriticalChance(id))];
    }

    [Fact]
    public void Each_card_improves_what_it_names()
    {
        Ride("level_01");
        // Makes one epic item worth 100, so that experience starts from the same base as the other
        // numbers.
        Round.GetCommonConfig().RoundExperience.ExperienceForEpicItem = 100;
        AbilityConfigStorage cards = Round.GetAbilityConfigStorage();
        (AbilityId Card, Func<float> Number, float Factor)[] all =
        [
            (AbilityId.AbilityPassiveActivityTime, () => Numbers.GetActivityTime(100), cards.GetPassiveActivityTimeConfig(0).Factor),
            (AbilityId.AbilityPassiveArmor, () => Numbers.GetDamageToHero(100), -cards.GetAbilityPassiveArmorConfig(0).Factor),
            (AbilityId.AbilityPassiveAttack,
                () => 100 * Numbers.GetAttackModifier(AbilityId.AbilityAura), cards.GetPassiveAttackConfig(0).Factor),
            (AbilityId.AbilityPassiveBulletRange, () => Numbers.GetBulletRange(100), cards.GetPassiveBulletRangeConfig(0).Factor),
            (AbilityId.AbilityPassiveExperience, Learn, cards.GetPassiveExperienceConfig(0).Factor),
            (AbilityId.AbilityPassiveRechargeTime, () => Numbers.GetRechargeTime(100), -cards.GetPassiveRechargeTimeConfig(0).Factor),
        ];
        foreach ((AbilityId card, Func<float> number, float factor) in all)
        {
            // The cards add up over the loop, so this also shows that the earlier ones left this
            // number alone.
            Assert.Equal(100, number());
            Round.Get<AbilityModule>()!.AppendAbility(card);
            // A factor of 0.1 must give 110 and one of -0.1 must give 90; damage and recharge time
            // have negative factors because their cards lower them. The tolerance of 1 allows for
            // results cut to whole numbers.
            Assert.Equal(100 * (1 + factor), number(), 1f);
        }

        // Experience has no modifier to read here with a plain call, so it is measured by
        // collecting an item. Each call therefore changes the ride.
        static float Learn()
        {
            var experience = Round.Get<ExperienceModule>()!;
            int before = experience.Experience;
            experience.AddExperience(CollectableType.ExperienceEpic);
            return experience.Experience - before;
        }
    }

    [Fact]
    public void A_card_repairs_the_kart_every_few_seconds()
    {
        Ride(("sector_desert_straight", ""));
        Kart.KartSettings.MaxSpeed = 0;
        Touch(frames: 10);
        // Makes room for the repairs, which a kart in full health could not show.
        Kart.Hero.ApplyDamage(Kart.Hero.HealthMax / 2);
        int health = Kart.Hero.Health;
        Round.Get<AbilityModule>()!.AppendAbility(AbilityId.AbilityPassiveRegeneration);
        AbilityPassiveRegenerationConfig card = Round.GetAbilityConfigStorage().GetPassiveRegenerationConfig(0);
        // Two and a half periods hold exactly two repairs, with half a period to spare on either
        // side.
        Seconds(2.5f * card.Time);
        // A repair gives a share of the full health, cut to a whole number but at least 1. With a
        // factor of 0.01, a full health of 250 gives 2 and one of 50 gives 1.
        Assert.Equal(health + 2 * Math.Max(1, (int)(card.Factor * Kart.Hero.HealthMax)), Kart.Hero.Health);
    }
}
