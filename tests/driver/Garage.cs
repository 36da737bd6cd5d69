using Engine;
using Game.Client;

namespace Driver;

/// <summary>Makes the profile that of an ordinary player after so many days, as the README of the game's data tells it.</summary>
public static class Garage
{
    /// <summary>At the end of a day: levels finished, driver level, level and grade of the gear, skills.</summary>
    private static readonly (float Day, float Levels, float Driver, float Gear, float Grade, float Talents)[] Days =
    [
        (0, 0, 1, 1, 0, 0),
        (1, 4, 8, 5, 0, 8),
        (2, 9, 11, 10, 1, 16),
        (4, 11, 17, 13, 2, 30),
        (7, 13, 22, 15, 3, 46),
        (10, 14, 26, 19, 3, 60),
    ];

    /// <param name="day">1 is the first morning, with nothing; 1.5 the middle of that day.</param>
    public static void Fill(float day)
    {
        float lived = Math.Clamp(day - 1, 0, Days[^1].Day);
        int next = Math.Max(1, Array.FindIndex(Days, known => known.Day >= lived));
        var (from, to) = (Days[next - 1], Days[next]);
        float t = (lived - from.Day) / (to.Day - from.Day);

        var game = Application.Instance!.GlobalContext;
        ProfileModule profile = game.Get<ProfileModule>()!;
        CampaignModule campaign = game.Get<CampaignModule>()!;
        foreach (string level in campaign.Levels.Keys.Take((int)Between(from.Levels, to.Levels)))
            campaign.SetProgress(level, true, 1, 1);
        campaign.SelectLastAvailableLevel();

        PlayerExperienceModule experience = game.Get<PlayerExperienceModule>()!;
        InventoryModule inventory = game.Get<InventoryModule>()!;
        Raise(experience, inventory, game.GetCommonConfig().PlayerExperience.ExperienceProgression, (int)Between(from.Driver, to.Driver));
        profile.User.SetTalentsCount((int)Between(from.Talents, to.Talents));
        game.Get<TalentsModule>()!.Recalculate();
        if (lived > 0)
            FitGear(inventory, game.Get<EquipmentModule>()!, (int)Between(from.Gear, to.Gear), (GradeId)(int)Between(from.Grade, to.Grade));

        float Between(float a, float b) => Maths.Lerp(a, b, t);
    }

    /// <summary>Every level's reward was taken on the day it came.</summary>
    private static void Raise(PlayerExperienceModule experience, InventoryModule inventory, List<int> costs, int level)
    {
        int missing = -inventory.GetItem(PlayerExperienceModule.InventoryItem);
        for (int i = 1; i < level; i++)
        {
            missing += costs[Math.Min(i - 1, costs.Count - 1)];
            if (experience.GetReward(i + 1) is { } reward)
                experience.SetCollectedReward(reward.RewardId);
        }
        if (missing > 0)
            inventory.AddItem(PlayerExperienceModule.InventoryItem, missing, Source.Cheats);
    }

    /// <summary>The plainest of each kind, but for the shotgun of the first chest.</summary>
    private static void FitGear(InventoryModule inventory, EquipmentModule equipment, int level, GradeId grade)
    {
        string[] ids =
        [
            "equipment_weapon_shotgun", "equipment_steering_wheel_plain", "equipment_talisman_dice",
            "equipment_engine_four_cylinders", "equipment_exhaust_muffler", "equipment_wheels_off_road",
        ];
        foreach (string id in ids)
        {
            EquipmentItem item = inventory.CreateEquipment(id, grade)!;
            item.Level = level;
            equipment.GearOnEquipment(inventory.AddEquipment(item, Source.Cheats));
        }
        equipment.UpdateTotalSummary();
    }
}
