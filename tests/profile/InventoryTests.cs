/*
 * Checks what the player owns: starting items, equipment, chests, presents and energy that refills
 * with time. The tests set the shared Common settings and the equipment kinds first, then drive
 * the game, moving the clock or restarting where time or saved state matters. Convert is the
 * centre of the chest tests: it turns promised items and chests into equipment without an id of
 * its own, and it also keeps the open counts on which the guaranteed drops depend.
 */
using Game.Client;
using Game.Client.Items;

namespace Tests.Profile;

public class InventoryTests : EconomyTest
{
    [Fact]
    public void The_first_presents_are_given_once()
    {
        Common.DefaultInventoryItems = new() { [InventoryItemId.CurrencyCoins] = 100, [InventoryItemId.CurrencyGems] = 20 };
        Assert.Equal((100, 20), (Coins, Game.Inventory.GetItem(InventoryItemId.CurrencyGems)));
        // An amount of zero must survive the restart as a real value. If it were taken for a
        // missing entry, the 20 gems would be given again.
        SetItem(InventoryItemId.CurrencyGems, 0);
        Restart();
        Assert.Equal((100, 0), (Coins, Game.Inventory.GetItem(InventoryItemId.CurrencyGems)));
    }

    [Fact]
    public void A_clock_that_was_ahead_holds_no_energy_back()
    {
        global::Engine.Clock.Shift(TimeSpan.FromDays(3));
        SetItem(InventoryItemId.CurrencyEnergy, 45);
        // The timer starts while the clock is three days ahead, so after the shift back its start
        // lies in the future. The first frames let the game notice this; then a single restore
        // interval must bring one energy, 45 to 46, instead of a wait of three days.
        Game.Profile.Inventory.StartEnergyTimer();
        global::Engine.Clock.Shift(TimeSpan.FromDays(-3));
        Frames(60);
        Pass(Common.Economy.EnergyRestoreTime);
        Frames(60);
        Assert.Equal(46, Game.Inventory.GetItem(InventoryItemId.CurrencyEnergy));
    }

    [Fact]
    public void Equipment_of_a_vanished_kind_waits_unseen_until_its_kind_is_back()
    {
        AddKind("old", EquipmentTypeId.EquipmentEngine);
        EquipmentItem item = Give("old");
        Game.Equipment.GearOnEquipment(item);
        Until(Game.Quit());
        // The kinds are replaced only while no game is running, so the next start loads a save
        // that names a kind it doesn't know.
        Storage<EquipmentConfigStorage>().Clear();
        AddKind("new", EquipmentTypeId.EquipmentEngine);
        Start();
        Assert.Equal((0, false), (Game.Inventory.EquipmentCount, Game.Equipment.IsEquipmentInSlot(EquipmentTypeId.EquipmentEngine)));
        // The unseen item still holds its id, so a new one must get the next number. Reusing the
        // id would make two items collide once the old kind is back.
        Assert.Equal(item.ItemId + 1, Give("new").ItemId);
        Until(Game.Quit());
        AddKind("old", EquipmentTypeId.EquipmentEngine);
        Start();
        // The returning item is listed after the newer one, and the slot it was fitted in holds it
        // again.
        Assert.Equal([item.ItemId + 1, item.ItemId], Game.Inventory.EquipmentItems.Select(owned => owned.ItemId));
        Assert.Equal(item.ItemId, Game.Equipment.GetEquipmentItem(EquipmentTypeId.EquipmentEngine)?.ItemId);
    }

    /// <summary>
    /// The grade comes from the first bracket after the id. A bracket before the id and any text
    /// after the grade are ignored, and without a bracket the grade is 0.
    /// </summary>
    [Theory]
    [InlineData("x", "x", 0)]
    [InlineData("weapon_07[3]", "weapon_07", 3)]
    [InlineData("x[2][zz]", "x", 2)]
    [InlineData("[1]x[4]", "x", 4)]
    public void An_id_may_carry_its_grade(string text, string id, int grade) =>
        Assert.Equal((id, grade), InventoryModule.ParseEquipmentIdAndGrade(text));

    [Fact]
    public void Promises_become_things()
    {
        Dictionary<InventoryItemId, int> items = new()
        {
            [InventoryItemId.CurrencyCoins] = 100, [InventoryItemId.RandomEquipment] = 2, [InventoryItemId.RandomDesign] = 5,
        };
        // Convert changes the dictionary it is given: the coins stay, random designs become
        // concrete design ids that still add up to 5, and random equipment moves to the returned
        // list. Those pieces have ItemId -1 because the inventory doesn't own them yet.
        List<EquipmentItem> equipment = Game.Inventory.Convert(items);
        Assert.All(equipment, item => Assert.Equal((-1, 1, 0), (item.ItemId, item.Level, item.Grade)));
        Assert.Equal(2, equipment.Count);
        Assert.True(items.Remove(InventoryItemId.CurrencyCoins, out int coins));
        Assert.All(items.Keys, id => Assert.True(id.IsDesign()));
        Assert.Equal((100, 5), (coins, items.Values.Sum()));
        // Convert adds to the open count for plain items too, by their amount: 100 for the coins
        // and 2 for the random equipment.
        Assert.Equal((100, 2), (
            Game.Inventory.ChestOpenCount(InventoryItemId.CurrencyCoins),
            Game.Inventory.ChestOpenCount(InventoryItemId.RandomEquipment)));
    }

    [Fact]
    public void A_present_may_name_fewer_counts_than_things()
    {
        List<InventoryItemId> currencies = [InventoryItemId.CurrencyCoins, InventoryItemId.CurrencyGems];
        // The empty gear name must be skipped, which leaves one piece. The second currency has no
        // count of its own and gets 1.
        List<string> gear = ["equipment_weapon_shotgun[2]", ""];
        Until(Game.Inventory.Collect(currencies, [50], gear, 0.1f, false, Source.DailyRewards));
        TestLobby.OpenReward grant = Assert.Single(Game.Lobby.Open);
        Assert.Equal(new() { [InventoryItemId.CurrencyCoins] = 50, [InventoryItemId.CurrencyGems] = 1 }, grant.Items);
        Assert.Equal((Source.DailyRewards, 2), (grant.Source, Assert.Single(grant.Equipment).Grade));
    }

    [Fact]
    public void A_number_handed_out_bit_by_bit_arrives_whole()
    {
        List<int> bits = [];
        Until(DelayIncrementTool.Delay(10, 0.5f, bits.Add));
        Assert.Equal(10, bits.Sum());
        // The number of steps depends on the frames that fit into the delay, so only a range is
        // checked; the sum must be exact.
        Assert.InRange(bits.Count, 5, 11);
    }

    [Fact]
    public void The_first_chests_follow_their_chain_and_every_tenth_is_a_good_one()
    {
        AddKind("a", EquipmentTypeId.EquipmentEngine, 1);
        AddKind("b", EquipmentTypeId.EquipmentEngine);
        AddKind("s", EquipmentTypeId.EquipmentWeapon, 5);
        // Each chain entry is used for one opening, in order, and a bracket sets the grade. The
        // empty rare chain and the zero super grade rate keep other sources out, so the first four
        // epic openings can be foretold.
        Common.Chest.ChestEpicEquipmentsChain = ["a", "b[4]"];
        Common.Chest.ChestRareEquipmentsChain = [];
        Common.ChestMaxEquipmentOnOpen = new() { [InventoryItemId.ChestCommon] = 10 };
        Common.ChestSGradeEquipmentOnOpen = new() { [InventoryItemId.ChestEpic] = 4 };
        Common.ChestEpicDropRateSuperGrade = 0;
        Common.ChestCommonDropRate = new() { [GradeId.Common] = 1 };

        Assert.Equal(("a", 1), Open(InventoryItemId.ChestEpic));
        Assert.Equal(("b", 4), Open(InventoryItemId.ChestEpic));
        Assert.InRange(Open(InventoryItemId.ChestEpic).Grade, 1, 3);
        // Openings served from the chain count as well: after three of the four, one is left. The
        // fourth must give a kind whose lowest grade is at least 3.
        Assert.Equal(1, Game.Inventory.ChestOpensToSuperGrade(InventoryItemId.ChestEpic));
        var (id, grade) = Open(InventoryItemId.ChestEpic);
        Assert.InRange(Storage<EquipmentConfigStorage>().GetConfig(id)!.MinGrade, 3, grade);

        // Only the common grade has a weight, so nine openings give grade 0. The tenth is lifted
        // to grade 1, and the count then starts again at 10.
        for (int i = 0; i < 9; i++)
            Assert.Equal(0, Open(InventoryItemId.ChestCommon).Grade);
        Assert.Equal(1, Game.Inventory.ChestOpensToMax(InventoryItemId.ChestCommon));
        Assert.Equal(1, Open(InventoryItemId.ChestCommon).Grade);
        Assert.Equal(10, Game.Inventory.ChestOpensToMax(InventoryItemId.ChestCommon));
    }

    /// <summary>
    /// An empty list or one with only zeros gives -1. With weights 1, 0 and 3, 200 draws all but
    /// surely hit both 0 and 2, while index 1 must not appear.
    /// </summary>
    [Theory]
    [InlineData(new int[0], new[] { -1 })]
    [InlineData(new[] { 0, 0, 0 }, new[] { -1 })]
    [InlineData(new[] { 1, 0, 3 }, new[] { 0, 2 })]
    public void A_weight_of_nothing_is_never_drawn(int[] weights, int[] drawn) =>
        Assert.Equal(drawn, Enumerable.Range(0, 200).Select(_ => WeightTool.GetRandomWeightedIndex(weights)).Distinct().Order());

    [Theory]
    [InlineData(45, 35, 48, 10)] // whole intervals count, the rest is dropped
    [InlineData(45, 7200, 50, 10)]
    [InlineData(48, 4, 48, 6)]
    [InlineData(50, 3600, 50, 10)]
    [InlineData(60, 3600, 60, 10)]
    [InlineData(45, -100, 45, 10)] // the clock was set back
    public void Energy_comes_back_in_whole_intervals(int had, int passed, int has, int next)
    {
        Common.Economy.EnergyMax = 50;
        Common.Economy.EnergyRestoreTime = 10;
        SetItem(InventoryItemId.CurrencyEnergy, had);
        Game.Profile.Inventory.StartEnergyTimer();
        global::Engine.Clock.Shift(TimeSpan.FromSeconds(passed));
        Game.Inventory.Energy.Update();
        Assert.Equal(has, Game.Inventory.GetItem(InventoryItemId.CurrencyEnergy));
        Assert.Equal(next, Game.Inventory.Energy.GetCurrencyChangedTime().TotalSeconds);
        // The time until full is one interval for each missing energy, less what has passed of the
        // current one. With 48 of 50 and 6 seconds to go, that is 20 - 4 = 16; above the maximum
        // it is 0.
        Assert.Equal(Math.Max(0, (50 - has) * 10 - (10 - next)), Game.Inventory.Energy.GetMaxTimeLeft());
    }

    /// <summary>
    /// Opens a single chest and fails unless it holds exactly one piece. Each call moves the
    /// chest's counters on, so the order of calls in a test matters.
    /// </summary>
    private (string Id, int Grade) Open(InventoryItemId chest)
    {
        EquipmentItem item = Assert.Single(Game.Inventory.Convert(new() { [chest] = 1 }));
        return (item.EquipmentId, item.Grade);
    }
}
