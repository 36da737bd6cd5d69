/*
 * Gives each sound and piece of music a number for code and a string for JSON. The converter
 * writes the EnumMember string, not the member's name or number, so a member can be renamed freely
 * in code while its string has to stay in step with the data. The numbers are set explicitly and
 * grouped in ranges, with gaps that let a group grow without renumbering the others. The
 * underlying type is short, so no value may exceed 32767.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>Every sound and piece of music.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum AudioType : short
{
    /// <summary>
    /// Zero is the default of the enum, so a field or property that is never set, such as Sound in
    /// a WeaponFamily without that initialiser, holds this value.
    /// </summary>
    [EnumMember(Value = "void")] Void = 0,
    [EnumMember(Value = "music_main")] MusicMain = 1,
    [EnumMember(Value = "music_round")] MusicRound = 2,

    [EnumMember(Value = "ui_common_button")] UICommonButton = 100,
    [EnumMember(Value = "ui_common_popup_show")] UICommonPopupShow = 101,
    [EnumMember(Value = "ui_reward_chest_appear")] UIRewardChestAppear = 109,

    [EnumMember(Value = "ui_reward_common_appear")] UIRewardCommonAppear = 110,
    [EnumMember(Value = "ui_reward_chest_open_small")] UIRewardChestOpenSmall = 111,
    [EnumMember(Value = "ui_reward_chest_open_big")] UIRewardChestOpenBig = 112,

    [EnumMember(Value = "ui_currency_apply")] UICurrencyApply = 120,
    [EnumMember(Value = "ui_currency_spend")] UICurrencySpend = 121,

    [EnumMember(Value = "ui_seasons_fill")] UISeasonsFill = 130,
    [EnumMember(Value = "ui_seasons_level")] UISeasonsLevel = 131,
    [EnumMember(Value = "ui_seasons_unlock")] UISeasonsUnlock = 132,
    [EnumMember(Value = "ui_reward_button")] UIRewardButton = 133,

    [EnumMember(Value = "lobby_new_level")] LobbyNewLevel = 500,
    [EnumMember(Value = "lobby_merge")] LobbyMerge = 502,
    [EnumMember(Value = "lobby_item_new_level")] LobbyItemNewLevel = 503,
    [EnumMember(Value = "lobby_learn_talent")] LobbyLearnTalent = 504,

    [EnumMember(Value = "lobby_equipment_on")] LobbyEquipmentOn = 510,
    [EnumMember(Value = "lobby_equipment_off")] LobbyEquipmentOff = 511,

    [EnumMember(Value = "round_lottery_open")] RoundLotteryOpen = 1000,
    [EnumMember(Value = "round_lottery_result")] RoundLotteryResult = 1001,
    [EnumMember(Value = "round_lottery_reward")] RoundLotteryReward = 1002,
    [EnumMember(Value = "round_lottery_run")] RoundLotteryRun = 1003,

    /// <summary>
    /// From here to the level sounds the strings begin with "sound_round_", while the member names
    /// begin with just "Round". The string can't be derived from the name in this group, so look it
    /// up here when editing data.
    /// </summary>
    [EnumMember(Value = "sound_round_obstacle_impact")] RoundObstacleImpact = 1010,

    [EnumMember(Value = "sound_round_collectables_experience")] RoundCollectablesExperience = 1020,
    [EnumMember(Value = "sound_round_collectables_magnet")] RoundCollectablesMagnet = 1021,
    [EnumMember(Value = "sound_round_collectables_heal")] RoundCollectablesHeal = 1022,
    [EnumMember(Value = "sound_round_collectables_coins")] RoundCollectablesCoins = 1023,
    [EnumMember(Value = "sound_round_collectables_dynamite")] RoundCollectablesDynamite = 1024,

    [EnumMember(Value = "sound_round_incoming")] RoundIncoming = 1030,

    [EnumMember(Value = "sound_round_level_defeat")] RoundLevelDefeat = 1040,
    [EnumMember(Value = "sound_round_level_win")] RoundLevelWin = 1041,

    /// <summary>
    /// WeaponFamilies picks one sound from the ability group for each family, and all forms of a
    /// weapon share it. The names resemble those of AbilityId but belong to a different enum, which
    /// is why that table writes AudioType in front of them.
    /// </summary>
    [EnumMember(Value = "ability_machine_gun")] AbilityMachineGun = 1500,
    [EnumMember(Value = "ability_shot_gun")] AbilityShotGun = 1501,
    [EnumMember(Value = "ability_rail_gun")] AbilityRailGun = 1502,
    [EnumMember(Value = "ability_boomerang")] AbilityBoomerang = 1503,
    /// <summary>
    /// Weapons with several sounds have one member for each moment. The family table uses the
    /// launch sound for the disco ball; the bounce has to be requested by its own member.
    /// </summary>
    [EnumMember(Value = "ability_disco_ball_launch")] AbilityDiscoBallLaunch = 1504,
    [EnumMember(Value = "ability_disco_ball_bounce")] AbilityDiscoBallBounce = 1505,
    [EnumMember(Value = "ability_aura")] AbilityAura = 1506,
    [EnumMember(Value = "ability_lightning")] AbilityLightning = 1507,
    [EnumMember(Value = "ability_rocket_launch")] AbilityRocketLaunch = 1508,

    [EnumMember(Value = "ability_air_strike_explosion_01")] AbilityAirStrikeExplosion01 = 1510,
    [EnumMember(Value = "ability_air_strike_explosion_02")] AbilityAirStrikeExplosion02 = 1511,
    /// <summary>
    /// This is the sound that the air strike family uses as its attack sound, rather than either of
    /// the numbered explosions above.
    /// </summary>
    [EnumMember(Value = "ability_air_strike_flight")] AbilityAirStrikeFlight = 1515,

    [EnumMember(Value = "ability_saw_launch")] AbilitySawLaunch = 1520,

    [EnumMember(Value = "ability_rocket_explosion_01")] AbilityRocketExplosion01 = 1530,
    [EnumMember(Value = "ability_rocket_explosion_02")] AbilityRocketExplosion02 = 1531,

    [EnumMember(Value = "ability_explosion")] AbilityExplosion = 1599,

    [EnumMember(Value = "ability_reload")] AbilityReload = 1600,

    [EnumMember(Value = "vehicle_explosion")] VehicleExplosion = 2000,
    [EnumMember(Value = "vehicle_tires")] VehicleTires = 2001,
    [EnumMember(Value = "vehicle_landing")] VehicleLanding = 2002,

    [EnumMember(Value = "vehicle_engine_01")] VehicleEngine01 = 2100,
    [EnumMember(Value = "vehicle_engine_02")] VehicleEngine02 = 2101,

    [EnumMember(Value = "enemy_collision_01")] EnemyCollision01 = 3000,
    [EnumMember(Value = "enemy_collision_02")] EnemyCollision02 = 3001,

    [EnumMember(Value = "enemy_near_01")] EnemyNear01 = 3050,
    [EnumMember(Value = "enemy_near_02")] EnemyNear02 = 3051,

    [EnumMember(Value = "boss_obstacle")] BossObstacle = 4000,
    [EnumMember(Value = "boss_shield")] BossShield = 4001,
    [EnumMember(Value = "boss_shot")] BossShot = 4002,
    [EnumMember(Value = "boss_throw_coming")] BossThrowComing = 4003,
    [EnumMember(Value = "boss_shot_coming")] BossShotComing = 4004,

    [EnumMember(Value = "boss_wet_damage")] BossWetDamage = 4010,
    [EnumMember(Value = "boss_wet_Spawn")] BossWetSpawn = 4011,
}
