/*
 * Checks what a ride depends on: round rules, tutorial, experience, lottery, vehicles and
 * abilities. LintRide covers settings in config_common and ends by calling LintVehicle for the
 * values of the vehicle enum, so that one without a record is noticed. LintAbilities walks the
 * ability enum in the same way and passes single levels to LintAbilityLevel, which picks its
 * checks by record type and by field name. MustBeSteps serves both experience tables.
 */
using Core.Util;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;
using Game.Client.Round.Weapon;

namespace Tests.Data;

public sealed partial class GameDataLinter
{
    /// <summary>
    /// The file name under which findings about shared settings appear; the economy and live checks
    /// use it too.
    /// </summary>
    private const string Common = "config_common";

    private void LintRide()
    {
        MustMentionAll<CommonConfig.RoundConfig>(Common, "round_common_config", "data.round_common_config");
        MustMentionAll<CommonConfig.TutorialConfig>(Common, "tutorial_config", "data.tutorial_config");

        var round = At(Common, "round_common_config");
        var rules = _common.RoundCommon;
        round.MustBePositive(
            ("experience_per_meter", rules.ExperiencePerMeter), ("design_every_meter_min", rules.DesignEveryMeterMin),
            ("equipment_every_meter_min", rules.EquipmentEveryMeterMin), ("coins_amount_01", rules.CoinsAmount01),
            ("revive_timer", rules.ReviveTimer), ("strafe_speed", rules.StrafeSpeed));
        // LintShop uses this number as 1 + multiplier * levels: at the limit of 1, ten levels won
        // would mean 11 times the coins.
        round.Must(rules.CoinsProfitLevelMultiplier is >= 0 and <= 1,
            "coins_profit_level_multiplier", "multiplies every coin for each level won");
        round.Must(rules.ExperienceProfitLevelMultiplier is >= 0 and <= 1,
            "experience_profit_level_multiplier", "multiplies all experience for each level won");

        var tutorial = At(Common, "tutorial_config");
        tutorial.MustBePositive(
            ("round_condition_traveled_path", _common.Tutorial.RoundConditionTraveledPath),
            ("round_condition_traveled_time", _common.Tutorial.RoundConditionTraveledTime),
            ("patrol_rewind_seconds", _common.Tutorial.PatrolRewindSeconds));
        MustBeScene(tutorial, "round_chunk_scene_name", _common.Tutorial.RoundChunkSceneName);
        tutorial.MustExist(HasEnemy(_common.Tutorial.RoundChunkEnemyPreset),
            "round_chunk_enemy_preset", _common.Tutorial.RoundChunkEnemyPreset);
        // From 1 on the drop is certain; 0.9 would leave out about one in ten.
        tutorial.Must(_common.Tutorial.RoundChunkExperienceChanceCommon >= 1,
            "round_chunk_experience_chance_common", "some of the first gems would be missing");
        MustBeGear(tutorial, "chest_equipment_reward", _common.Tutorial.ChestEquipmentReward);
        // The reward may carry a suffix in square brackets: "rifle[2]" is cut to "rifle", and a
        // text without a bracket stays whole. An id that _equipment does not know gives null and
        // fails the check below.
        string weapon = _common.Tutorial.ChestEquipmentReward.Split('[')[0];
        tutorial.Must(_equipment.GetValueOrDefault(weapon)?.EquipmentType == EquipmentTypeId.EquipmentWeapon,
            "chest_equipment_reward", "the lesson needs a weapon");

        var experience = At(Common, "round_experience_config");
        experience.MustBePositive(
            ("experience_for_common_item", _common.RoundExperience.ExperienceForCommonItem),
            ("experience_for_rare_item", _common.RoundExperience.ExperienceForRareItem),
            ("experience_for_epic_item", _common.RoundExperience.ExperienceForEpicItem));
        MustBeSteps(experience, _common.RoundExperience.ExperienceProgression);
        MustBeSteps(At(Common, "player_experience_config"), _common.PlayerExperience.ExperienceProgression);

        var lottery = At(Common, "lottery_config");
        lottery.Must(_common.Lottery.CoinsGrade.Count > 0, "coins_grade", "the wheel would be empty");
        lottery.MustPair("coins_grade", _common.Lottery.CoinsGrade.Count, "limit_grade_count", _common.Lottery.LimitGradeCount.Count);
        lottery.Must(_common.Lottery.BonusCoinsMin <= _common.Lottery.BonusCoinsMax, "bonus_coins_min", "above the maximum");
        // The number in the text key is the index in CoinsGrade, from 0: three entries need the
        // titles and descriptions 0 to 2.
        for (int grade = 0; grade < _common.Lottery.CoinsGrade.Count; grade++)
        {
            MustHaveText(lottery, "coins_grade", $"round_lottery_coins_grade_{grade}_title");
            MustHaveText(lottery, "coins_grade", $"round_lottery_coins_grade_{grade}_description");
        }

        At(Common, "default_config").MustBePositive(("audio_volume_base_factor", _common.Default.AudioVolumeBaseFactor));

        foreach (var id in Enum.GetValues<VehicleId>().Where(id => id != VehicleId.Undefined))
            LintVehicle(id);
    }

    private void LintVehicle(VehicleId id)
    {
        string name = id.GetMemberDescription();
        var at = At("config_vehicles", name);
        at.MustExist(_vehicles.ContainsKey(id), "", name);
        // The absence is already stated above, and the checks below need the record.
        if (!_vehicles.TryGetValue(id, out var vehicle))
            return;

        MustMentionAll<VehicleConfig>("config_vehicles", name, $"data.{name}");
        MustHaveText(at, "vehicle_id", name);
        at.MustBePositive(
            ("scale", vehicle.Scale), ("health", vehicle.Health), ("attack", vehicle.Attack), ("max_speed", vehicle.MaxSpeed),
            ("acceleration", vehicle.Acceleration), ("deceleration", vehicle.Deceleration),
            ("steering_speed", vehicle.MovementSteeringSpeed), ("input_screen_width", vehicle.InputScreenWidth),
            ("input_future_change_speed", vehicle.InputFutureChangeSpeed), ("gravity_factor", vehicle.MovementGravityFactor),
            ("interaction_radius", vehicle.InteractionRadius));
        at.Must(vehicle.MovementMinSpeedForSteer < vehicle.MovementMaxSpeedSteering,
            "min_speed_for_steer", "not below max_speed_for_steer");
        at.Must(vehicle.AudioEngine != AudioType.Void, "audio_engine", "silent");
        // Only the vehicle that DefaultVehicleId names must be visible and playable; others may be
        // hidden.
        if (id == _common.Default.DefaultVehicleId)
            at.Must(vehicle is { IsVisible: true, IsPlayable: true }, "is_playable", "every new player drives this one");
    }

    private void LintAbilities()
    {
        const string file = "config_abilities";
        foreach (var id in Enum.GetValues<AbilityId>().Where(id => id != AbilityId.Undefined))
        {
            string name = id.GetMemberDescription();
            var levels = _abilities.GetConfigs(id)!;
            // Levels are indexed from 0, so a MaxLevel of 5 would ask for 6 records, 0 to 5.
            At(file, name).Must(levels.Count == AbilitiesConstConfigs.MaxLevel + 1,
                "", $"{levels.Count} levels, must be {AbilitiesConstConfigs.MaxLevel + 1}");
            // An ability needs a weapon family if its records are shooting configs or if
            // AbilityKind lists it as an offered weapon. IEnumerable is covariant, so a list of a
            // derived config matches too.
            if (levels is IEnumerable<AbilityShootingConfig> || AbilityKind.Find(id) is { Group: AbilityGroup.Weapon, IsOffered: true })
                At(file, name).Must(WeaponFamilies.Find(id) != null, "weapon", "in none of the WeaponFamilies");
            if (levels is IEnumerable<AbilityShootingConfig>)
                At(file, name).Must(GunLook.Guns.Contains(id), "look", "none in GunLook");
            for (int i = 0; i < levels.Count; i++)
                LintAbilityLevel(At(file, $"{name}[{i}]"), levels[i]!);
        }

        var progression = _common.AbilityEvolveProgression;
        foreach (var evolved in AbilitiesConstConfigs.AvailableInBattle.Where(WeaponFamilies.IsEvolved))
        {
            string name = evolved.GetMemberDescription();
            At(Common, "ability_evolve_progression").Must(progression.ContainsValue(evolved), name,
                "nothing evolves into it, so it would be offered from the start");
            // An evolved ability without an entry gets the enum's default value, which goes
            // through the same two tests: being passive and being offered in battle.
            var required = _common.AbilityEvolveRequirements.GetValueOrDefault(evolved);
            At(Common, "ability_evolve_requirements").Must(
                AbilitiesConstConfigs.IsPassiveAbility(required) && AbilitiesConstConfigs.AvailableInBattle.Contains(required),
                name, $"\"{required}\" is never offered");
        }
    }

    /// <summary>
    /// The type tests stand apart and not as a chain of else, so one record can go through several
    /// of them before its field names are checked.
    /// </summary>
    private static void LintAbilityLevel(RecordLocation at, object level)
    {
        if (level is AbilityShootingAimConfig aim)
        {
            at.Must(aim.MaxDistance > aim.MinDistance, "max_distance", "not beyond min_distance");
            at.MustBePositive(("aim_front_width", aim.AimFrontWidth), ("aim_back_width", aim.AimBackWidth));
        }
        if (level is AbilityShootingConfig gun)
        {
            at.Must(gun.MinForce < gun.MaxForce, "min_force", "not below max_force");
            at.MustBePositive(
                ("damage", gun.Damage), ("reload_time", gun.ReloadTime), ("ammo_count", gun.AmmoCount),
                ("min_force", gun.MinForce), ("max_collisions", gun.MaxCollisions),
                ("projectile_radius_min", gun.ProjectileRadiusMin), ("global_cooldown", gun.GlobalCooldown));
        }

        // The first blade must not come back before the last one has been thrown.
        if (level is AbilityBoomerangConfig blades)
        {
            // Three blades with a CooldownShot of 0.5 put the last throw at 1.0; with 0.6 forward
            // and 0.6 back the first returns at 1.2, which passes. A fourth blade would fly at 1.5
            // and be reported.
            at.Must((blades.ShotCount - 1) * blades.CooldownShot < blades.ShotForwardTime + blades.ShotBackwardTime,
                "cooldown_shot", "the first blade is back before the last one flies");
        }
        if (level is AbilityAirStrikeConfig planes)
        {
            // FlyTime counts twice. With 1 to prepare, 1 of delay and a FlyTime of 2, the first
            // plane is back at 6; at a CooldownLaunch of 2 three planes pass with 4, and four do
            // not with 6.
            float back = planes.LaunchPrepareTime + planes.LaunchDelayTime + (2 * planes.FlyTime);
            at.Must((planes.CountPlanes - 1) * planes.CooldownLaunch < back,
                "cooldown_launch", "the first plane is back before the last one starts");
        }

        foreach (var field in level.GetType().GetFields())
        {
            string name = field.Name;
            // The name is tested first, so other fields are not converted; one that holds no
            // number could make Convert throw.
            at.Must(name != "Factor" || Convert.ToDouble(field.GetValue(level)) <= 2, name, "0.1 means a tenth");
            // The name of a field decides whether it must be positive, so a new public field
            // ending in Count, Time or Radius falls under this rule at once and must hold a
            // number. "Cooldown" counts only as the whole name, so CooldownShot is not covered.
            if (name is "Factor" or "Damage" or "Radius" or "Amount" or "Cooldown" or "Time"
                || name.EndsWith("Count") || name.EndsWith("Time") || name.EndsWith("Radius") || name.StartsWith("CooldownGlobal"))
            {
                at.MustBePositive((name, Convert.ToDouble(field.GetValue(level))));
            }
        }
    }

    /// <summary>
    /// An empty list satisfies both All and the order, hence the separate count. Equal costs are
    /// fine: 10, 10, 20 passes and 10, 30, 20 is reported.
    /// </summary>
    private static void MustBeSteps(RecordLocation at, List<int> progression)
    {
        at.Must(progression.Count > 0, "experience_progression", "empty");
        at.Must(progression.All(cost => cost > 0), "experience_progression", "a level that costs nothing never ends");
        at.Must(progression.SequenceEqual(progression.Order()), "experience_progression", "a higher level is cheaper");
    }
}
