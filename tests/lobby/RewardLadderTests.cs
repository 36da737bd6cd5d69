/*
 * Tests how rewards and parts reach the player: the ladder of road rewards, the chest, and the
 * vehicle in the hangar. Each test compares what is shown with what the account holds, since the
 * two may differ while an animation runs. The waits between the steps are therefore part of the
 * tests.
 */
using Engine;
using Engine.UI;
using Game;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Round;
using Game.Client.UI;

namespace Tests.Lobby;

public class RewardLadderTests : HangarTest
{
    [Fact]
    public void Road_rewards_are_claimed_one_by_one_and_their_lamp_counts_down()
    {
        var campaign = Global<CampaignModule>();
        // Four are enough: at most 3 are waiting, so rewards[i + 1] and rewards[waiting] exist.
        var rewards = Game.LocalContext.GetRewardsConfigStorage().RoundRewards.Take(4).ToArray();
        // Completing the level makes its rewards reachable, though the path driven is only 1.
        campaign.SetProgress(campaign.CurrentLevelId, isCompleted: true, path: 1, time: 1);
        int waiting = campaign.GetUncollectedRewardsCount();
        Assert.InRange(waiting, 1, 3);
        Open<LobbyBattleWidget>("flag");
        Press<LobbyBattleWidget>("gift");
        for (int i = 0; i < waiting; i++)
        {
            Assert.Equal($"{waiting - i}", Find<LobbyBattleWidget>("gift").Find("lamp")!.GetInChildren<Label>()!.Text);
            // Read before the claim, as the coins are compared only after both windows have had
            // their time.
            int coins = Count(InventoryItemId.CurrencyCoins);
            Press<LobbyRoundRewardsWindow>("claim");
            // Several rewards can be reached at once, but each has to be taken before the next is given.
            Assert.Equal(i + 1, campaign.CollectedRewards.Count);
            Seconds(2);
            Press<LobbyItemsRewardsWindow>("close");
            Seconds(4);
            Assert.Equal(coins + rewards[i].Coins, Count(InventoryItemId.CurrencyCoins));
            // The ladder has moved on and offers the next reward.
            Assert.Equal(rewards[i + 1].Coins, Find<LobbyRoundRewardsWindow>("rewards").GetInChildren<InventoryItemWidget>()!.Count);
        }
        // The last one taken has moved to the first place.
        Assert.Equal("Clear", Find<LobbyRoundRewardsWindow>("reward").Find("aim")!.GetInChildren<Label>()!.Text);
        Assert.False(Find<LobbyRoundRewardsWindow>("claim").IsActive);
        Assert.True(Find<LobbyRoundRewardsWindow>("task_open").IsActive);
        string place = new LocalizationTools(Game.LocalContext).ConvertToDistance(rewards[waiting].Condition);
        Assert.Equal($"Still waiting at {place}", Text<LobbyRoundRewardsWindow>("task_open"));
        Assert.False(Find<LobbyBattleWidget>("gift").Find("lamp")!.IsActive);

        // Marks a later reward as collected, so that the next step asks for a completed level
        // instead of a distance.
        campaign.SetCollectedReward("reward_level_02_b");
        UI.Show<LobbyRoundRewardsWindow>();
        Assert.Equal("Clear level 2", Text<LobbyRoundRewardsWindow>("task"));
        Assert.Equal("Lvl 2", Find<LobbyRoundRewardsWindow>("reward").GetInChildren<Label>()!.Text);
        // With the last reward collected nothing is left to aim at, so the task, its open state
        // and the rewards all disappear.
        campaign.SetCollectedReward(Game.LocalContext.GetRewardsConfigStorage().RoundRewards[^1].RewardId);
        UI.Show<LobbyRoundRewardsWindow>();
        Assert.All((string[])["task", "task_open", "rewards"], part => Assert.False(Find<LobbyRoundRewardsWindow>(part).IsActive, part));
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_chest_shows_six_things_and_gives_all()
    {
        Lobby.ShowChest(ChestBoxWidget.Color.Epic, [.. Enumerable.Range(0, 8).Select(_ => Inventory.CreateEquipment(Gun))], []);
        Seconds(0.5f);
        // The first tap doesn't close the window: its cards are still checked below.
        Tap(Find<ChestWindow>("close"));
        Seconds(3);
        // Eight guns, but only six cards at full size. None is in the inventory before the chest
        // is closed.
        Assert.Equal(6, Find<ChestWindow>("rewards").Children.Count(card => card.IsActive && ((UIObject)card).Scale == 1));
        Assert.Equal(0, Inventory.EquipmentCount);
        Tap(Find<ChestWindow>("close"));
        Tap(Find<ChestWindow>("close"));
        Seconds(1);
        Assert.Equal(8, Inventory.EquipmentCount);
        Assert.False(UI.IsWindowOpened<ChestWindow>());
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void The_vehicle_carries_what_is_fitted_and_nothing_else()
    {
        EquipmentItem[] guns = [Add(Gun), Add(Shotgun)];
        var hangar = Scenes.Find<HangarBehaviour>(includeInactive: true)!;
        // What the vehicle carries with nothing fitted.
        SceneObject spare = Weapon();
        Equipment.GearOnEquipment(guns[0]);
        SceneObject gun = Weapon();
        Assert.NotSame(spare, gun);
        int parts = CountParts(hangar.Object);
        // Switches between both guns 20 times and ends with guns[0], as 20 % 2 = 0. The same gun
        // as before makes the two counts comparable, and a weapon left behind would raise the
        // second.
        for (int i = 1; i <= 20; i++)
            Equipment.GearOnEquipment(guns[i % 2]);
        Assert.Equal(parts, CountParts(hangar.Object));
        gun = Weapon();
        Equipment.GearOutEquipment(guns[0]);
        Assert.NotSame(gun, Weapon());

        SceneObject Weapon() => hangar.Object.GetInChildren<BaseAbility>()!.Object;

        // Counts the object itself and everything below it, so an object without children gives 1.
        static int CountParts(SceneObject thing) => 1 + thing.Children.Sum(CountParts);
    }
}
