using Game.Client;
using Game.Client.Ability;
using Game.Client.Items;
using Game.Client.Round;
using Game.Client.Round.Level;

namespace Tests.Round;

/// <summary>What the player has learnt, fitted and chosen must count in the ride.</summary>
public class PromiseTests : RideTest
{
    private static SettingsModifiers Numbers => Round.Get<SettingsModule>()!.Modifiers;

    [Fact]
    public void Skills_strengthen_and_protect_the_kart_and_help_to_repair_it()
    {
        StartInLobby();
        TalentsModule skills = Global<TalentsModule>();
        EquipmentSummary unskilled = Global<EquipmentModule>().GetTotalSummary();
        while (skills.TotalArmor < 2 || skills.TotalHeal <= skills.TotalArmor)
            skills.LearnNextTalent();
        Ride(("sector_desert_straight", ""), ("sector_desert_straight", ""));
        Tap();
        Frames(10);
        int health = Kart.Hero.Health;
        Assert.Equal((unskilled.Health + skills.TotalHealth, unskilled.Attack + skills.TotalAttack), (health, Round.Get<SettingsModule>()!.BaseAttack));
        Kart.Hero.ApplyDamage(60);
        Assert.Equal(health -= 60 - skills.TotalArmor, Kart.Hero.Health);
        Road.CurrentSector!.Collectables.SpawnCollectable(Kart.Transform.Position, CollectableType.Health, null);
        Frames(90);
        Assert.Equal(health + (int)Round.GetAbilityConfigStorage().GetHealConfig(0).Amount + skills.TotalHeal, Kart.Hero.Health);
    }

    [Fact]
    public void The_ride_has_the_vehicle_and_the_gun_that_the_player_has_chosen()
    {
        StartInLobby();
        Fit("equipment_weapon_shotgun");
        Global<EquipmentModule>().SetCurrentVehicleId(VehicleId.Vehicle04Tank);
        Ride("level_01");
        Assert.Equal([AbilityId.AbilityShotGun], Round.Get<AbilityModule>()!.ActiveAbilities);
        Assert.Equal(VehicleId.Vehicle04Tank, Round.Get<SettingsModule>()!.VehicleConfig.VehicleId);
    }

    /// <summary>Fits one part with all kinds of bonuses. Each is worth its own number and one, so that none can stand in for another.</summary>
    [Fact]
    public void Gear_gives_each_of_its_bonuses()
    {
        StartInLobby();
        EquipmentConfig kind = Game.GlobalContext.GetEquipmentConfigStorage().GetConfig("equipment_talisman_dice")!;
        kind.BonusCommon = [];
        Fit(kind.EquipmentId);
        EquipmentSummary plain = Global<EquipmentModule>().GetTotalSummary();
        foreach (EquipmentBonusType type in Enum.GetValues<EquipmentBonusType>())
        {
            kind.BonusCommon.Add($"{type}");
            Game.GlobalContext.GetEquipmentBonusConfigStorage().Replace($"{type}", new EquipmentBonusConfig { BonusType = type, Value = (int)type + 1 });
        }
        Ride("level_01");
        Assert.Equal((2 * plain.Health, 3 * plain.Attack), (Round.Get<SettingsModule>()!.BaseHealth, Round.Get<SettingsModule>()!.BaseAttack));
        Assert.Equal([3, 1 + 4, 1 + 5, 1 - 6, 1 + 7, 28, 29, 30, 31],
        [
            Numbers.GetCriticalChance(AbilityId.AbilityGrenadeLauncher), Numbers.GetExperience(1), Numbers.GetBulletRange(1), Numbers.GetRechargeTime(1), Numbers.GetCoins(1),
            Numbers.GetVampirePerKill(), Numbers.GetVampireMultDamage(), Numbers.GetExtraBulletCollision(), Numbers.GetExtraRevives(),
        ]);
        AbilityId[] weapons =
        [
            AbilityId.AbilityMachineGun, AbilityId.AbilityShotGun, AbilityId.AbilityRailGun, AbilityId.AbilityAura, AbilityId.AbilityBoomerang,
            AbilityId.AbilityAirStrike, AbilityId.AbilityLightning, AbilityId.AbilityRocket, AbilityId.AbilityDiscoBall, AbilityId.AbilityCircularSaw,
        ];
        Assert.Equal(Enumerable.Range(8, 10), weapons.Select(weapon => (int)Numbers.GetAttackModifier(weapon) - 1));
        Assert.Equal(Enumerable.Range(18, 10), weapons.Select(weapon => (int)Numbers.GetCriticalChance(weapon) - 3));

        for (int repair = 0; repair < 2; repair++)
        {
            new HeroReviveEvent().Launch();
            Assert.Equal(1 + 32, Numbers.GetAttackModifier(AbilityId.AbilityGrenadeLauncher));
        }
    }

    [Fact]
    public void Each_card_improves_what_it_names()
    {
        Ride("level_01");
        Round.GetCommonConfig().RoundExperience.ExperienceForEpicItem = 100;
        AbilityConfigStorage cards = Round.GetAbilityConfigStorage();
        (AbilityId Card, Func<float> Number, float Factor)[] all =
        [
            (AbilityId.AbilityPassiveActivityTime, () => Numbers.GetActivityTime(100), cards.GetPassiveActivityTimeConfig(0).Factor),
            (AbilityId.AbilityPassiveArmor, () => Numbers.GetDamageToHero(100), -cards.GetAbilityPassiveArmorConfig(0).Factor),
            (AbilityId.AbilityPassiveAttack, () => 100 * Numbers.GetAttackModifier(AbilityId.AbilityAura), cards.GetPassiveAttackConfig(0).Factor),
            (AbilityId.AbilityPassiveBulletRange, () => Numbers.GetBulletRange(100), cards.GetPassiveBulletRangeConfig(0).Factor),
            (AbilityId.AbilityPassiveExperience, Learn, cards.GetPassiveExperienceConfig(0).Factor),
            (AbilityId.AbilityPassiveRechargeTime, () => Numbers.GetRechargeTime(100), -cards.GetPassiveRechargeTimeConfig(0).Factor),
        ];
        foreach ((AbilityId card, Func<float> number, float factor) in all)
        {
            Assert.Equal(100, number());
            Round.Get<AbilityModule>()!.AppendAbility(card);
            Assert.Equal(100 * (1 + factor), number(), 1f);
        }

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
        Kart.Hero.ApplyDamage(Kart.Hero.HealthMax / 2);
        int health = Kart.Hero.Health;
        Round.Get<AbilityModule>()!.AppendAbility(AbilityId.AbilityPassiveRegeneration);
        AbilityPassiveRegenerationConfig card = Round.GetAbilityConfigStorage().GetPassiveRegenerationConfig(0);
        Seconds(2.5f * card.Time);
        Assert.Equal(health + 2 * Math.Max(1, (int)(card.Factor * Kart.Hero.HealthMax)), Kart.Hero.Health);
    }

    private static void Fit(string equipment)
    {
        var inventory = Global<InventoryModule>();
        Global<EquipmentModule>().GearOnEquipment(inventory.AddEquipment(inventory.CreateEquipment(equipment), Source.Cheats));
    }
}
