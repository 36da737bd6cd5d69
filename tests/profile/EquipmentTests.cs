/*
 * Checks what equipment is worth, how it is fitted, merged and upgraded, and what that costs. The
 * tests replace parts of the game data with round numbers, so the expected results can be worked
 * out by hand. Event handlers write to _story where the order of events matters. Merging is also
 * compared with PatientMerges, a slow second version of the rule, on random inventories.
 */
using Core;
using Engine;
using Game.Client;
using Game.Client.Items;

namespace Tests.Profile;

public class EquipmentTests : EconomyTest
{
    /// <summary>
    /// Inside this class the name Engine means this slot, not the imported namespace.
    /// </summary>
    private const EquipmentTypeId Engine = EquipmentTypeId.EquipmentEngine;

    private readonly List<string> _story = [];

    /// <summary>
    /// Attack is the base, plus an amount for the grade, plus the grade's step for each level above
    /// the first. Grade 2 at level 3 gives 10 + 8 + 2 * 5 = 28. Grades beyond a table use its last
    /// entry, so grade 5 at level 2 gives 10 + 12 + 5 = 27. Bonuses of lower grades stay, and the
    /// legendary one first appears at grade 6.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 28, "common uncommon rare")]
    [InlineData(0, 1, 10, "common")]
    [InlineData(5, 2, 27, "common uncommon rare epic")]
    [InlineData(6, 1, 22, "common uncommon rare epic legendary")]
    [InlineData(14, 1, 22, "common uncommon rare epic legendary mythic")]
    public void An_item_is_worth_its_level_and_grade(int grade, int level, int attack, string bonuses)
    {
        EquipmentConfig config = AddKind("w", EquipmentTypeId.EquipmentWeapon);
        config.BasicCharacteristicValue = 10;
        config.BasicCharacteristicDelta = [1, 2, 5];
        config.BasicCharacteristicGradeDelta = [0, 4, 8, 12];
        (config.BonusCommon, config.BonusUncommon, config.BonusRare) = (["common"], ["uncommon"], ["rare"]);
        (config.BonusEpic, config.BonusLegendary, config.BonusMythic) = (["epic"], ["legendary"], ["mythic"]);
        EquipmentSummary summary = Game.Equipment.GetSummary(new EquipmentItem { EquipmentId = "w", Grade = grade, Level = level });
        Assert.Equal((0, attack, bonuses), (summary.Health, summary.Attack, string.Join(' ', summary.Bonuses)));
    }

    [Fact]
    public void The_kart_sums_vehicle_items_and_talents_and_raises_them()
    {
        Storage<VehicleConfigStorage>().GetConfig(VehicleId.Vehicle02)!.Health = 100;
        Storage<TalentsConfigStorage>().Replace("t", new TalentsConfig());
        EquipmentConfig config = AddKind("e", Engine);
        config.BasicCharacteristicValue = 20;
        // The vehicle's 100, the item's 20 and 30 from talents make 150. The two tenths are added
        // together before they are applied, so the result is 150 * 1.2 = 180, not 181.5. The
        // unknown bonus has to be ignored.
        config.BonusCommon = ["tenth", "tenth", "unknown"];
        Storage<EquipmentBonusConfigStorage>().Replace("tenth", new EquipmentBonusConfig
        {
            BonusType = EquipmentBonusType.BonusRelativeHealth, Value = 0.1f,
        });
        int talents = 0;
        while (talents < 30)
        {
            // The number of learned talents is the index of the next one, which is turned into 10
            // health just before it is learned. Three turns give the 30.
            TalentsConfig talent = Storage<TalentsConfigStorage>().Talents[Game.Talents.LearnedTalents];
            (talent.TalentType, talent.Value) = (TalentTypeId.Health, 10);
            Game.Talents.LearnNextTalent();
            talents += 10;
        }
        Game.Equipment.GearOnEquipment(Give("e"));
        Assert.Equal(180, Game.Equipment.GetTotalSummary().Health);
        // Talents count from the very first summary after a start.
        Assert.Equal(180, Restart().Equipment.BufferedSummary.Health);
    }

    [Fact]
    public void One_item_makes_room_for_the_other()
    {
        using var on = new EventObserver<EquipmentGearOnEvent>(OnGear);
        using var off = new EventObserver<EquipmentGearOffEvent>(OffGear);
        AddKind("e", Engine);
        EquipmentItem rare = Give("e", 2), epic = Give("e", 3), equal = Give("e", 3);
        Game.Equipment.GearOnEquipment(rare);
        // Only a higher grade counts as better than the fitted item. Once one epic is on, the
        // other is therefore no improvement.
        Assert.Equal([false, true, true], new[] { rare, epic, equal }.Select(item => Game.Equipment.IsEquipmentBetter(Engine, item)));
        Game.Equipment.GearOnEquipment(epic);
        Assert.False(Game.Equipment.HasAnyEquipmentBetter());
        // The old item is taken off before the new one is announced, so listeners never see two
        // items in one slot.
        Assert.Equal(["on 2", "off 2", "on 3"], _story);
        Assert.Equal([AbilityId.AbilityMachineGun], Game.Equipment.GetEquipmentsAbilities());
    }

    [Fact]
    public void Three_of_a_kind_become_one_that_keeps_the_best_level()
    {
        AddKind("a", Engine);
        AddKind("b", Engine);
        EquipmentItem fitted = Give("a", 0, 1);
        Give("a", 0, 4);
        Assert.False(Game.Equipment.IsMergeable(fitted));
        Give("a", 0, 2);
        // An item of another kind, which must neither help the merge nor be used up by it.
        Give("b", 3);
        Game.Equipment.GearOnEquipment(fitted);
        Assert.True(Game.Equipment.IsMergeable(fitted));

        MergeResult merge = Assert.Single(Game.Equipment.MergeAll());
        Assert.Equal((1, 4, 4), (merge.Result.Grade, merge.Result.Level, merge.Primary.Level));
        Assert.Equal(2, Game.Inventory.EquipmentCount);
        // The level 4 item was the primary one and the fitted item only a partner. It has been
        // consumed, and its slot stays empty.
        Assert.Null(Game.Equipment.GetEquipmentItem(Engine));
        Assert.False(Game.Equipment.HasAnyMerge());

        Game.Equipment.GearOnEquipment(merge.Result);
        Give("a", 1);
        Give("a", 1);
        List<EquipmentItem> found = [];
        Assert.True(Game.Equipment.HasAnyMerge(found));
        // The list starts with the primary item, followed by its partners. This time the primary
        // one is fitted, so the result takes over its slot.
        EquipmentItem result = Game.Equipment.Merge(found[0], found[1..]).Result;
        Assert.Equal((3, 2, result), (found.Count, result.Grade, Game.Equipment.GetEquipmentItem(Engine)));
    }

    [Fact]
    public void Sixty_take_three_times()
    {
        AddKind("a", Engine);
        for (int i = 0; i < 60; i++)
            Give("a");
        // One call performs at most 20 merges, which here use up all 60 items and leave 20 of
        // grade 1.
        Assert.Equal(20, Game.Equipment.MergeAll().Count);
        Assert.Equal(Enumerable.Repeat(1, 20), Game.Inventory.EquipmentItems.Select(item => item.Grade));
        // The next call turns 18 of the 20 into 6, those into 2, and those into 1, since grade 3
        // needs just two items. That makes 9 merges, with 2 items of grade 1 and the final one
        // left.
        Assert.Equal((6 + 2 + 1, 2 + 1), (Game.Equipment.MergeAll().Count, Game.Inventory.EquipmentCount));
    }

    /// <summary>The same rule written in the simplest way, by comparing every piece with every other.</summary>
    [Fact]
    public void Merging_all_finds_what_a_patient_player_would()
    {
        (string, EquipmentTypeId)[] kinds = [("a", Engine), ("b", Engine), ("c", EquipmentTypeId.EquipmentWeapon)];
        foreach (var (id, slot) in kinds)
            AddKind(id, slot);
        for (int round = 0; round < 40; round++)
        {
            Game.Inventory.RemoveAllEquipments();
            // The limit varies as well, so some rounds contain items that may not be merged any
            // further. The upper bound of Range is exclusive, as its use as an index into the
            // three kinds below shows.
            Game.Equipment.MaxMergeGrade = Chance.Range(1, 15);
            int count = Chance.Range(3, 40), grades = Chance.Range(1, 15);
            for (int i = 0; i < count; i++)
                Give(kinds[Chance.Range(0, 3)].Item1, Chance.Range(0, grades), Chance.Range(1, 4));

            // Worked out on a copy of the list before MergeAll changes the inventory. The order of
            // the results has to agree too.
            List<(string, int, int)> expected = PatientMerges([.. Game.Inventory.EquipmentItems]);
            Assert.Equal(expected.Count > 0, Game.Equipment.HasAnyMerge());
            Assert.Equal(expected, Game.Equipment.MergeAll().Select(merge => Describe(merge.Result)));
        }
    }

    /// <summary>
    /// The level is the index of the cost: at level 1 it is 100, times 2 for grade 2, which makes
    /// 200. Level 9 lies beyond the table and uses the last entry, 150 * 2 = 300.
    /// </summary>
    [Theory]
    [InlineData(1, 200)]
    [InlineData(2, 300)]
    [InlineData(9, 300)]
    public void The_price_is_read_at_the_present_level(int level, int coins)
    {
        Common.Economy.UpgradeCostCoins = [0, 100, 150];
        Common.Economy.UpgradeCostCoinsGradeFactor = [1, 1.5f, 2];
        AddKind("a", Engine);
        Assert.Equal(coins, Game.Equipment.GetPriceCoins(new EquipmentItem { EquipmentId = "a", Grade = 2, Level = level }));
    }

    [Fact]
    public void Levels_are_bought_as_far_as_coins_and_designs_go()
    {
        Common.Economy.UpgradeCostCoins = [0, 10, 20, 30, 40];
        Common.Economy.UpgradeCostDesigns = [1];
        Common.Economy.UpgradeCostCoinsGradeFactor = Common.Economy.UpgradeCostDesignsGradeFactor = [1];
        Common.Economy.MaxLevelForGrade = [10];
        AddKind("a", Engine);
        EquipmentItem item = Give("a");
        SetItem(InventoryItemId.CurrencyCoins, 75);
        SetItem(InventoryItemId.DesignEngine, 9);
        using var observer = new EventObserver<InventoryLevelUpEvent>(OnLevelUp);
        // The steps from level 1 cost 10, 20 and 30, so 15 of 75 coins remain, too few for the
        // next 40. Three designs are spent as well. The second call buys nothing but still
        // announces 0 levels.
        Game.Equipment.LevelUp(item, true);
        Game.Equipment.LevelUp(item, true);
        Assert.Equal((4, 15, 6), (item.Level, Coins, Game.Inventory.GetItem(Engine)));
        Assert.Equal(["levels 3", "levels 0"], _story);
    }

    /// <summary>
    /// Makes one merge per pass and starts over, so a result can take part in later merges. The 20
    /// passes match the most that one MergeAll call performs.
    /// </summary>
    private List<(string, int, int)> PatientMerges(List<EquipmentItem> items)
    {
        List<(string, int, int)> results = [];
        for (int pass = 0; pass < 20; pass++)
        {
            // The highest level comes first, so it becomes the primary item and its level
            // survives. The sort is stable: equal levels keep their order, and new results stand
            // behind them.
            items = [.. items.OrderByDescending(item => item.Level)];
            (EquipmentItem Primary, List<EquipmentItem> Partners)? found = null;
            for (int i = 0; i < items.Count && found == null; i++)
            {
                if (items[i].Grade >= Game.Equipment.MaxMergeGrade)
                    continue;
                // Looks behind the candidate first, then at the items before it. Because of the
                // sorting and the level condition, those earlier ones can only be of the same
                // level.
                List<EquipmentItem> partners = [.. items.Skip(i + 1).Concat(items.Take(i))
                    .Where(item => item.Level <= items[i].Level && EquipmentConstConfig.IsFitForMerge(Game.Equipment, items[i], item))];
                int count = EquipmentConstConfig.ItemsRequiredForMerge(items[i]).count;
                if (partners.Count >= count)
                    found = (items[i], partners[..count]);
            }
            if (found is not var (primary, consumed))
                break;
            EquipmentItem result = Game.Equipment.GetNextGrade(primary);
            items.RemoveAll(item => item == primary || consumed.Contains(item));
            items.Add(result);
            results.Add(Describe(result));
        }
        return results;
    }

    /// <summary>
    /// Reduces an item to values, since the two versions of the rule create separate objects for
    /// the same result.
    /// </summary>
    private static (string, int, int) Describe(EquipmentItem item) => (item.EquipmentId, item.Grade, item.Level);

    private void OnGear(EquipmentGearOnEvent e) => _story.Add($"on {e.Item.Grade}");

    private void OffGear(EquipmentGearOffEvent e) => _story.Add($"off {e.Item.Grade}");

    private void OnLevelUp(InventoryLevelUpEvent e) => _story.Add($"levels {e.Levels}");
}
