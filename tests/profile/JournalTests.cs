/*
 * Checks that a reward once shown is paid exactly once, even if the program ends before it is
 * credited. A shown reward is noted as owed, each credit settles its part, and the next start pays
 * what is left. The tests therefore open a reward, stop or restart the game at an awkward point,
 * and compare the amounts after the next start. The longest one repeats a purchase from the same
 * saved state and cuts it off one frame later each time.
 */
using Core;
using Engine;
using Game.Client;

namespace Tests.Profile;

public class JournalTests : EconomyTest
{
    /// <summary>
    /// Filled by OnCredit with each announced change, in order.
    /// </summary>
    private readonly List<(InventoryItemId, int)> _credits = [];

    [Fact]
    public void What_a_program_that_ended_too_early_owes_is_paid_once()
    {
        SetItem(InventoryItemId.CurrencyCoins, 10);
        Game.Lobby.ShowRewards(Source.Quests, [new EquipmentItem { EquipmentId = "equipment_weapon_shotgun", Grade = 2 }],
            new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyCoins] = 100, [InventoryItemId.RandomEquipment] = 1 });
        // A credit from the same source settles part of the debt. Of the 100 coins owed, 75 remain
        // for the next start, so 10 + 25 + 75 gives 110 and not 135.
        Game.Inventory.AddItem(InventoryItemId.CurrencyCoins, 25, Source.Quests);

        Restart();
        Assert.Equal(110, Coins);
        Assert.Equal([1, 2], Game.Inventory.EquipmentItems.Select(item => item.ItemId));
        // The second restart must find nothing owed; otherwise the same reward would be paid
        // again.
        Assert.Equal((110, 2), (Restart().Inventory.GetItem(InventoryItemId.CurrencyCoins), Game.Inventory.EquipmentCount));
    }

    [Fact]
    public void It_is_paid_too_when_the_cloud_copy_wins()
    {
        SetItem(InventoryItemId.CurrencyGems, 5);
        Game.Lobby.ShowRewards(Source.Quests, [], new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyGems] = 7 });
        Until(Game.Quit());
        var far = Newtonsoft.Json.Linq.JObject.Parse(Cloud.Values["profile"]);
        // The much higher save counter makes the cloud copy win over the local save. The debt
        // isn't part of that copy, so its 7 gems must be added to the 1000 found there.
        far["user"]!["save_counter"] = 100_000;
        far["inventory"]!["items"]!["currency_gems"] = 1000;
        Cloud.Values["profile"] = far.ToString();
        Assert.Equal(1007, Start().Inventory.GetItem(InventoryItemId.CurrencyGems));
        Assert.Equal(1007, Restart().Inventory.GetItem(InventoryItemId.CurrencyGems));
    }

    [Fact]
    public void What_arrives_while_the_program_ends_is_paid_once()
    {
        SetItem(InventoryItemId.CurrencyCoins, 10);
        Game.Lobby.ShowRewards(Source.Quests, [], new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyCoins] = 100 });
        Until(Game.Leave());
        // The save is started but not awaited, and the reward is credited while it runs. Whether
        // or not the save still catches the coins, the next start must show 10 + 100.
        Task end = Game.Profile.SaveAtEnd();
        Game.Lobby.Close(() => Frames());
        Until(end);
        Assert.Equal(110, Start().Inventory.GetItem(InventoryItemId.CurrencyCoins));
    }

    [Fact]
    public void Owed_equipment_of_an_unknown_kind_waits_until_it_is_known()
    {
        Game.Lobby.ShowRewards(Source.Quests, [new EquipmentItem { EquipmentId = "later", Grade = 2 }], []);
        // A start that can't pay the piece must keep the debt. Waiting uses up no id either, as
        // the piece gets id 1 once its kind is known.
        Assert.Equal(0, Restart().Inventory.EquipmentCount);
        AddKind("later", EquipmentTypeId.EquipmentWeapon);
        EquipmentItem item = Restart().Inventory.EquipmentItems.Single();
        Assert.Equal((1, "later", 2), (item.ItemId, item.EquipmentId, item.Grade));
    }

    [Fact]
    public void Of_equal_pieces_one_credit_settles_one()
    {
        EquipmentItem first = new() { EquipmentId = "equipment_weapon_shotgun" };
        EquipmentItem second = EquipmentItemTool.Copy(first), better = EquipmentItemTool.Copy(first);
        better.Grade = 2;
        // Give runs before Enqueue, so the grade 3 piece is already owned when it is listed and
        // isn't paid again. Of the two equal pieces, the credit for the first settles one only;
        // the restart pays the other and the better one.
        Game.Journal.Enqueue([first, second, better, Give("equipment_weapon_shotgun", 3)], null);
        Game.Inventory.AddEquipment(first, Source.Chest);
        Assert.Equal([3, 0, 0, 2], Restart().Inventory.EquipmentItems.Select(item => item.Grade));
    }

    /// <summary>
    /// Kills the program after each single frame of a purchase, while icons are flying. Either the price is paid and the goods
    /// arrive once, or nothing has happened.
    /// </summary>
    [Fact]
    public void A_purchase_survives_being_killed_at_any_moment()
    {
        ShopConfig offer = new()
        {
            ShopItemId = "test", SectionId = ShopSectionId.Special, Quantity = 1, Price = 40, PriceType = InventoryItemId.CurrencyGems,
            ReceiveItems = [InventoryItemId.CurrencyEvolution, InventoryItemId.RandomEquipment], ReceiveCount = [33, 2],
        };
        SetItem(InventoryItemId.CurrencyGems, 100);
        Until(Game.Quit());
        Files.Flush();
        SavedState before = Keep();
        var outcomes = new HashSet<int>();
        for (int moment = 0; moment < 24; moment++)
        {
            // Each round goes back to the same files, so the rounds differ only in the frame at
            // which the program is killed.
            Use(before);
            Start();
            int left = moment;
            SavedState? killed = null;
            Game.Shop.Purchase(offer, Game.Hangar);
            Game.Lobby.Close(Frame);
            // If closing the rewards took fewer frames than the chosen moment, more are run until
            // the state has been kept.
            while (killed == null)
                Frame();
            // The running game is ended in the normal way, and its late writes are then thrown
            // away by Use(killed). In the other order they would overwrite the killed state.
            Until(Game.Quit());

            Use(killed);
            Start();
            int gems = Game.Inventory.GetItem(InventoryItemId.CurrencyGems);
            int goods = Game.Inventory.GetItem(InventoryItemId.CurrencyEvolution);
            Assert.Equal(gems == 60 ? (60, 33, 2, 1) : (100, 0, 0, 0),
                (gems, goods, Game.Inventory.EquipmentCount, Game.Profile.Shop.GetPurchaseTotalCount("test")));
            // Both outcomes must turn up over all rounds. Otherwise the moments would miss the
            // point at which the purchase takes hold, and the test would prove little.
            outcomes.Add(gems);
            Until(Game.Quit());

            void Frame()
            {
                // The state is kept before the frame runs, so moment 0 means that not one frame
                // followed the purchase. The counter goes on below zero and can't match again.
                if (left-- == 0)
                    killed = Keep();
                Frames();
                // Only some writes are finished at once, as on a slow disk.
                if (left % 3 == 0)
                {
                    MainThread.WaitForBackground();
                    Files.Flush();
                }
            }
        }
        Assert.Equal([60, 100], outcomes.Order());
    }

    [Fact]
    public void Every_credit_is_announced_with_its_change()
    {
        Start();
        using var observer = new EventObserver<InventoryItemsUpdatedEvent>(OnCredit);
        SetItem(InventoryItemId.CurrencyGems, 20);
        // SetItem announces a change as well, so the list is emptied before the credits under
        // test.
        _credits.Clear();
        // The event carries the change that was asked for, -50, although only 20 gems are there. A
        // change of 0 is announced too.
        Game.Inventory.AddItem(InventoryItemId.CurrencyGems, -50, Source.Shop);
        Game.Inventory.AddItem(InventoryItemId.CurrencyGems, 0, Source.Shop);
        Assert.Equal([(InventoryItemId.CurrencyGems, -50), (InventoryItemId.CurrencyGems, 0)], _credits);
    }

    private void OnCredit(InventoryItemsUpdatedEvent e) => _credits.Add((e.ItemId, e.Count));
}
