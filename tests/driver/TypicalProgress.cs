using Core.Util;
using Game.Client;

namespace Driver;

/// <summary>Gives the profile the progress of an ordinary player on a given day, as described in the game data's README.</summary>
public static class TypicalProgress
{
    private const int TalentsPerDay = 6;

    /// <summary>The progress at the end of some days; between them it rises evenly.</summary>
    public static readonly IReadOnlyList<Way> Ways =
    [
        new(0, 0, 1, 1, 0, 1),
        new(1, 7, 8, 5, 0.7f, 1),
        new(2, 9, 11, 10, 1.33f, 1),
        new(4, 11, 17, 13, 2, 2),
        new(7, 13, 22, 15, 3, 2),
        new(10, 14, 26, 19, 3, 3),
    ];

    /// <param name="day">1 is the first morning, when the player has nothing; 1.5 is the middle of that day.</param>
    /// <param name="gun">The name of the fitted weapon's ability.</param>
    public static void Reach(float day, string gun)
    {
        float days = Math.Clamp(day - 1, 0, Ways[^1].Days);
        int next = Math.Max(1, Ways.TakeWhile(way => way.Days < days).Count());
        var (from, to) = (Ways[next - 1], Ways[next]);
        float part = (days - from.Days) / (to.Days - from.Days);

        Win(Between(from.Levels, to.Levels));
        Grow(Between(from.AccountLevel, to.AccountLevel));
        Learn(Math.Min((int)(TalentsPerDay * days), TalentsModule.TalentsPerLevel * Between(from.AccountLevel, to.AccountLevel)));
        if (days > 0)
            Fit(Between(from.GearLevel, to.GearLevel), from.Grade + (to.Grade - from.Grade) * part, gun);
        Drive(days == to.Days ? to.Vehicles : from.Vehicles);

        int Between(int first, int last) => (int)MathF.Round(first + (last - first) * part);
    }

    private static T Get<T>() where T : class => Application.Instance!.GlobalContext.Get<T>()!;

    private static void Win(int count)
    {
        CampaignModule campaign = Get<CampaignModule>();
        List<string> levels = [.. Application.Instance!.GlobalContext.GetLevelDescriptionConfigStorage().Data.Values
            .Where(level => !level.IsDemo).OrderBy(level => level.SortIndex).Select(level => level.LevelId)];
        foreach (string level in levels.Take(count))
            campaign.SetProgress(level, true, 5000, 180);
        campaign.SetSelectedLevelId(levels[Math.Min(count, levels.Count - 1)]);
    }

    /// <summary>Raises the account's level. The rewards for the levels on the way count as taken.</summary>
    private static void Grow(int level)
    {
        PlayerExperienceModule experience = Get<PlayerExperienceModule>();
        for (int passed = 1; passed <= level; passed++)
        {
            if (experience.GetReward(passed) is { } reward && !experience.IsRewardCollected(reward.RewardId))
                experience.SetCollectedReward(reward.RewardId);
        }
        IReadOnlyList<int> costs = Application.Instance!.GlobalContext.GetCommonConfig().PlayerExperience.ExperienceProgression;
        int needed = Enumerable.Range(0, level - 1).Sum(i => costs[Math.Min(i, costs.Count - 1)]);
        InventoryModule inventory = Get<InventoryModule>();
        int owned = inventory.GetItem(PlayerExperienceModule.InventoryItem);
        inventory.AddItem(PlayerExperienceModule.InventoryItem, needed - owned, Source.Cheats);
    }

    private static void Learn(int talents)
    {
        int all = Application.Instance!.GlobalContext.GetTalentsConfigStorage().Talents.Count;
        Get<ProfileModule>().User.SetTalentsCount(Math.Min(talents, all));
        Get<TalentsModule>().Recalculate();
    }

    /// <summary>Equips one piece for each slot.</summary>
    /// <param name="grade">The average grade. For a number between two grades, the first slots get the better one.</param>
    private static void Fit(int level, float grade, string gun)
    {
        InventoryModule inventory = Get<InventoryModule>();
        EquipmentModule equipment = Get<EquipmentModule>();
        // Alternates slots that raise the attack and slots that raise the health.
        EquipmentTypeId[] slots = [.. Enum.GetValues<EquipmentTypeId>().OrderBy(slot => (int)slot % 3)];
        int grades = (int)MathF.Round(grade * slots.Length);
        for (int i = 0; i < slots.Length; i++)
        {
            string? kind = Application.Instance!.GlobalContext.GetEquipmentConfigStorage().Data.Values
                .Where(config => config.EquipmentType == slots[i] && !config.IsSuperGrade())
                .OrderByDescending(config => config.AbilityId.GetMemberDescription() == $"ability_{gun}")
                .Select(config => config.EquipmentId).FirstOrDefault();
            if (kind == null || inventory.CreateEquipment(kind, (GradeId)((grades + slots.Length - 1 - i) / slots.Length)) is not { } item)
                continue;
            item.Level = Math.Min(level, equipment.GetMaxLevel(item));
            equipment.GearOnEquipment(inventory.AddEquipment(item, Source.Cheats));
        }
    }

    private static void Drive(int vehicles)
    {
        EquipmentModule equipment = Get<EquipmentModule>();
        foreach (VehicleId id in Application.Instance!.GlobalContext.GetVehicleConfigStorage().GetSorted().Keys.Take(vehicles))
        {
            equipment.UnlockVehicle(id);
            equipment.SetCurrentVehicleId(id);
        }
    }

    public sealed record Way(int Days, int Levels, int AccountLevel, int GearLevel, float Grade, int Vehicles);
}
