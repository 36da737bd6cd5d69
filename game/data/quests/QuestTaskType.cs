/*
 * Names the tasks that a QuestTaskConfig can ask for. StringEnumConverter writes a member as its
 * EnumMember text and fails on a text that no member has, so the texts here and in the quest data
 * must change together. The numbers follow a pattern of their own: lobby tasks are below 100,
 * round tasks start at 100, and related tasks share a ten. No member is 0, so a record without a
 * task type ends up with a value that has no name.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>What the player has to do for a quest.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum QuestTaskType
{
    /// <summary>
    /// The lobby tasks leave gaps between subjects: another chest task could take 12 without
    /// touching the equipment tasks at 20.
    /// </summary>
    [EnumMember(Value = "task_lobby_open_common_chest")] TaskLobbyOpenCommonChest = 10,
    [EnumMember(Value = "task_lobby_open_epic_chest")] TaskLobbyOpenEpicChest = 11,
    [EnumMember(Value = "task_lobby_equipment_level_up")] TaskLobbyEquipmentLevelUp = 20,
    [EnumMember(Value = "task_lobby_equipment_merge")] TaskLobbyEquipmentMerge = 21,
    [EnumMember(Value = "task_lobby_patrol_reward")] TaskLobbyPatrolReward = 30,
    [EnumMember(Value = "task_lobby_patrol_rewind")] TaskLobbyPatrolRewind = 31,
    [EnumMember(Value = "task_lobby_shop_any_purchase")] TaskLobbyShopAnyPurchase = 40,
    [EnumMember(Value = "task_lobby_currency_spend_energy")] TaskLobbyCurrencySpendEnergy = 50,
    [EnumMember(Value = "task_lobby_start_game")] TaskLobbyStartGame = 60,
    [EnumMember(Value = "task_lobby_hero_level_up")] TaskLobbyHeroLevelUp = 70,

    /// <summary>
    /// From here on the texts begin with "task_round_" instead of "task_lobby_", the same border
    /// that 100 marks in the numbers.
    /// </summary>
    [EnumMember(Value = "task_round_start_round")] TaskRoundStartRound = 100,
    [EnumMember(Value = "task_round_heal_amount")] TaskRoundHealAmount = 101,

    /// <summary>
    /// 110 names no particular enemy, while 111 to 113 each name one kind.
    /// </summary>
    [EnumMember(Value = "task_round_kill_enemy")] TaskRoundKillEnemy = 110,
    [EnumMember(Value = "task_round_kill_enemy_wet")] TaskRoundKillEnemyWet = 111,
    [EnumMember(Value = "task_round_kill_enemy_bomber")] TaskRoundKillEnemyBomber = 112,
    [EnumMember(Value = "task_round_kill_enemy_pusher")] TaskRoundKillEnemyPusher = 113,

    /// <summary>
    /// The three guns occur only in this group; they have no max or evo tasks, unlike the seven
    /// weapons from 130 on.
    /// </summary>
    [EnumMember(Value = "task_round_kill_enemy_with_machine_gun")] TaskRoundKillEnemyWithMachineGun = 120,
    [EnumMember(Value = "task_round_kill_enemy_with_rail_gun")] TaskRoundKillEnemyWithRailGun = 121,
    [EnumMember(Value = "task_round_kill_enemy_with_shot_gun")] TaskRoundKillEnemyWithShotGun = 122,

    /// <summary>
    /// The last digit chosen here stands for the same weapon in the groups at 150, 160 and 170: the
    /// saw has 5, hence 135, 155, 165 and 175. A further weapon fits the pattern only if it takes
    /// the same free digit, such as 7, in all four groups.
    /// </summary>
    [EnumMember(Value = "task_round_kill_enemy_with_aura")] TaskRoundKillEnemyWithAura = 130,
    [EnumMember(Value = "task_round_kill_enemy_with_boomerang")] TaskRoundKillEnemyWithBoomerang = 131,
    [EnumMember(Value = "task_round_kill_enemy_with_lightning")] TaskRoundKillEnemyWithLightning = 132,
    [EnumMember(Value = "task_round_kill_enemy_with_air_strike")] TaskRoundKillEnemyWithAirStrike = 133,
    [EnumMember(Value = "task_round_kill_enemy_with_rocket")] TaskRoundKillEnemyWithRocket = 134,
    [EnumMember(Value = "task_round_kill_enemy_with_saw")] TaskRoundKillEnemyWithSaw = 135,
    [EnumMember(Value = "task_round_kill_enemy_with_disco_ball")] TaskRoundKillEnemyWithDiscoBall = 136,

    /// <summary>
    /// The last digits in this ten count pickups and have nothing to do with the weapon digits of
    /// the groups around it.
    /// </summary>
    [EnumMember(Value = "task_round_collect_coins")] TaskRoundCollectCoins = 140,
    [EnumMember(Value = "task_round_collect_magnet")] TaskRoundCollectMagnet = 141,
    [EnumMember(Value = "task_round_collect_heal")] TaskRoundCollectHeal = 142,
    [EnumMember(Value = "task_round_collect_bomb")] TaskRoundCollectBomb = 143,

    /// <summary>
    /// A weapon's number here is its kill task plus 20: lightning goes from 132 to 152.
    /// </summary>
    [EnumMember(Value = "task_round_win_with_max_aura")] TaskRoundWinWithMaxAura = 150,
    [EnumMember(Value = "task_round_win_with_max_boomerang")] TaskRoundWinWithMaxBoomerang = 151,
    [EnumMember(Value = "task_round_win_with_max_lightning")] TaskRoundWinWithMaxLightning = 152,
    [EnumMember(Value = "task_round_win_with_max_air_strike")] TaskRoundWinWithMaxAirStrike = 153,
    [EnumMember(Value = "task_round_win_with_max_rocket")] TaskRoundWinWithMaxRocket = 154,
    [EnumMember(Value = "task_round_win_with_max_saw")] TaskRoundWinWithMaxSaw = 155,
    [EnumMember(Value = "task_round_win_with_max_disco_ball")] TaskRoundWinWithMaxDiscoBall = 156,

    /// <summary>
    /// Ten above the max task of the same weapon: the rocket goes from 154 to 164.
    /// </summary>
    [EnumMember(Value = "task_round_win_with_evo_aura")] TaskRoundWinWithEvoAura = 160,
    [EnumMember(Value = "task_round_win_with_evo_boomerang")] TaskRoundWinWithEvoBoomerang = 161,
    [EnumMember(Value = "task_round_win_with_evo_lightning")] TaskRoundWinWithEvoLightning = 162,
    [EnumMember(Value = "task_round_win_with_evo_air_strike")] TaskRoundWinWithEvoAirStrike = 163,
    [EnumMember(Value = "task_round_win_with_evo_rocket")] TaskRoundWinWithEvoRocket = 164,
    [EnumMember(Value = "task_round_win_with_evo_saw")] TaskRoundWinWithEvoSaw = 165,
    [EnumMember(Value = "task_round_win_with_evo_disco_ball")] TaskRoundWinWithEvoDiscoBall = 166,

    /// <summary>
    /// These name the creation of an evo weapon, the 160s a win with it; the air strike has 173
    /// here and 163 there.
    /// </summary>
    [EnumMember(Value = "task_round_create_evo_aura")] TaskRoundCreateEvoAura = 170,
    [EnumMember(Value = "task_round_create_evo_boomerang")] TaskRoundCreateEvoBoomerang = 171,
    [EnumMember(Value = "task_round_create_evo_lightning")] TaskRoundCreateEvoLightning = 172,
    [EnumMember(Value = "task_round_create_evo_air_strike")] TaskRoundCreateEvoAirStrike = 173,
    [EnumMember(Value = "task_round_create_evo_rocket")] TaskRoundCreateEvoRocket = 174,
    [EnumMember(Value = "task_round_create_evo_saw")] TaskRoundCreateEvoSaw = 175,
    [EnumMember(Value = "task_round_create_evo_disco_ball")] TaskRoundCreateEvoDiscoBall = 176,

    /// <summary>
    /// The vehicle's number is part of the name, and vehicle n has the number 179 + n, so 02 is
    /// 181.
    /// </summary>
    [EnumMember(Value = "task_round_win_with_vehicle_01")] TaskRoundWinWithVehicle01 = 180,
    [EnumMember(Value = "task_round_win_with_vehicle_02")] TaskRoundWinWithVehicle02 = 181,
}
