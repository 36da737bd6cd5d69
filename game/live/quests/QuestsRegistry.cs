/*
 * Turns a quest task type into a sprite in two steps: the type gives an icon name, and the name is
 * looked up through Art.Icon. Types with a picture of their own are listed in the switch. The
 * others fall through to a search by weapon name in the text of their member description. The
 * result can be null, so callers must cope with a missing sprite.
 */
using Core.Util;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The icons for the kinds of tasks.</summary>
public static class QuestsRegistry
{
    public static Sprite? GetIcon(string id) => Art.Icon(id);

    public static Sprite? GetIcon(QuestTaskType type) => GetIcon(type switch
    {
        QuestTaskType.TaskLobbyOpenCommonChest => "chestRare",
        QuestTaskType.TaskLobbyOpenEpicChest => "chestEpic",
        QuestTaskType.TaskLobbyEquipmentLevelUp => "up",
        QuestTaskType.TaskLobbyEquipmentMerge => "merge",
        QuestTaskType.TaskLobbyPatrolReward => "patrol",
        QuestTaskType.TaskLobbyPatrolRewind => "fast",
        QuestTaskType.TaskLobbyShopAnyPurchase => "shop",
        QuestTaskType.TaskLobbyCurrencySpendEnergy => "energy",
        QuestTaskType.TaskLobbyStartGame => "hangar",
        QuestTaskType.TaskLobbyHeroLevelUp => "xp",
        QuestTaskType.TaskRoundHealAmount or QuestTaskType.TaskRoundCollectHeal => "heal",
        QuestTaskType.TaskRoundKillEnemyBomber or QuestTaskType.TaskRoundCollectBomb => "bomb",
        QuestTaskType.TaskRoundKillEnemyWithMachineGun => "mgun",
        QuestTaskType.TaskRoundKillEnemyWithRailGun => "railgun",
        QuestTaskType.TaskRoundKillEnemyWithShotGun => "shotgun",
        QuestTaskType.TaskRoundCollectCoins => "coin",
        QuestTaskType.TaskRoundCollectMagnet => "magnet",
        QuestTaskType.TaskRoundWinWithVehicle01 or QuestTaskType.TaskRoundWinWithVehicle02 => "buggy",
        QuestTaskType.TaskRoundStartRound => "flag",
        _ => GetWeaponIcon(type.GetMemberDescription()),
    });

    /// <summary>The icon for a task about a weapon: the weapon itself, or its evolved form if the task is about that.</summary>
    private static string GetWeaponIcon(string task)
    {
        (string Name, string Icon)[] weapons =
        [
            ("aura", "aura"), ("boomerang", "boomerang"), ("lightning", "lightning"), ("air_strike", "airstrike"), ("rocket", "rocket"),
            ("saw", "saw"), ("disco_ball", "disco"),
        ];
        // The names are compared with the end of the text, so one ending in "air_strike" gives
        // "airstrike". Without a match the default tuple has a null Icon, which becomes "skull".
        string icon = weapons.FirstOrDefault(weapon => task.EndsWith(weapon.Name, StringComparison.Ordinal)).Icon ?? "skull";
        // A text with "_evo_" that ends in "saw" gives "sawEvo".
        return task.Contains("_evo_") ? icon + "Evo" : icon;
    }
}
