/*
 * Plays through the carnival in the real lobby by pressing its buttons and reading its widgets.
 * Begin unlocks the event and returns to the battle page, from which the tests open the window.
 * The waits are part of the sequence: modules and widgets refresh about once a second, and reward
 * windows need time to open and close before the next tap.
 */
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.UI;
using Tests.Lobby;

namespace Tests.Live;

public class CarnivalWindowTests : LobbyTest
{
    [Fact]
    public void Its_days_open_one_by_one_and_it_closes_with_the_last()
    {
        Begin();
        SceneObject lamp = Find<LobbyBattleWidget>("carnival").Find("lamp")!;
        Assert.False(lamp.IsActive);
        // Finishes the tasks that are open now, which should light the lamp on the battle page. A
        // little over a second is waited because the widget doesn't refresh every frame.
        Global<QuestModule>().CheatProgressAnyQuests(100_000);
        Seconds(1.1f);
        Assert.True(lamp.IsActiveInHierarchy);
        Assert.Equal(Global<CarnivalModule>().GetTimerString(), Find<LobbyBattleWidget>("carnival").Find("title")!.Get<Label>()!.Text);
        Press<LobbyBattleWidget>("carnival");
        Seconds(1);
        Assert.Equal((true, false), (IsLit("day_1"), IsLit("day_2")));

        QuestCategory first = Global<QuestModule>().GetCategory(QuestCategoryId.Carnival01);
        QuestTaskConfig task = first.Tasks[0];
        // The second day is still locked, so the press must change nothing and the first day's
        // task stays on show.
        Press<CarnivalWindow>("day_2");
        Assert.True(Find<CarnivalWindow>(task.QuestId).IsActiveInHierarchy);
        Claim(task);
        Assert.Equal((true, task.Points), (first.IsTaskClaimed(task), Count(CarnivalModule.Currency)));
        // A claimed task moves to the end of the list, which is the last sibling index.
        Assert.Equal(first.Tasks.Count - 1, Find<CarnivalWindow>(task.QuestId).SiblingIndex);

        // Through the evening, when the missions' day ends, and then through the morning, when the carnival's begins.
        Clock.Shift(TimeSpan.FromHours(17));
        Seconds(1.1f);
        Clock.Shift(TimeSpan.FromHours(7));
        Seconds(1.1f);
        IReadOnlyList<QuestTaskConfig> next = Global<QuestModule>().GetCategory(QuestCategoryId.Carnival02).Tasks;
        // Put back to no progress, so that day two has one task that can't be claimed. It must be
        // sorted behind the ones that can.
        Global<ProfileModule>().Quests[QuestCategoryId.Carnival02].SetProgressTask(next[0].QuestId, 0);
        Press<CarnivalWindow>("day_2");
        Assert.Equal(next.Count - 1, Find<CarnivalWindow>(next[0].QuestId).SiblingIndex);
        // Skips the task that was just reset and takes one with an item reward, which is claimed
        // through its "present" button.
        Claim(next.Skip(1).First(task => task.RewardCount > 0), "present");
        // The list must hold only the chosen day, so the claimed task of day one is gone from it.
        Assert.Null(Find<CarnivalWindow>("list").Find(task.QuestId));
        Clock.Shift(TimeSpan.FromDays(6));
        // The carnival notices its end within a second, and the window that within another one.
        Seconds(2.1f);
        Assert.False(UI.IsWindowOpened<CarnivalWindow>());

        // The rewards that were not taken are given all at once.
        Seconds(1.1f);
        Assert.True(UI.IsWindowOpened<LobbyItemsRewardsWindow>());
        Assert.Empty(Exceptions);

        // Taps a button of the task and closes the reward that follows. The 2 seconds let the
        // reward window open and the 4 seconds let it go away, so that the next press reaches the
        // carnival window again. The button's name is the message if no reward appears.
        void Claim(QuestTaskConfig finished, string button = "claim")
        {
            Tap(Find<CarnivalWindow>(finished.QuestId).Find(button)!);
            Seconds(2);
            Assert.True(UI.IsWindowOpened<LobbyItemsRewardsWindow>(), button);
            Press<LobbyItemsRewardsWindow>("close");
            Seconds(4);
        }
    }

    [Fact]
    public void A_chest_opens_once_and_only_for_enough_tickets()
    {
        Begin();
        // Changed before the window is opened, so that its chest shows and gives exactly 7 keys.
        CarnivalRewardConfig config = Global<CarnivalModule>().Rewards[0];
        (config.Items, config.RewardCount) = ([InventoryItemId.KeyEpic], [7]);
        Press<LobbyBattleWidget>("carnival");
        Seconds(1);
        SceneObject chest = Find<CarnivalWindow>($"chest_{config.Points}");
        SceneObject glow = chest.Parent!.Find("burst")!, check = chest.Parent.Find("check")!;
        Assert.Equal(7, chest.Parent.GetInChildren<InventoryItemWidget>()!.Count);
        // One ticket short of the price: the chest doesn't glow and a tap opens nothing.
        Give(CarnivalModule.Currency, config.Points - 1);
        Tap(chest);
        Assert.False(glow.IsActive);
        Assert.False(UI.IsWindowOpened<ChestWindow>());
        Give(CarnivalModule.Currency, config.Points);
        Frames(2);
        Assert.Equal($"{config.Points}", Find<CarnivalWindow>("progress").Find("ticket")!.GetInChildren<Label>()!.Text);
        Assert.True(glow.IsActive);
        Tap(chest);
        // Checked without a frame in between, so the tap itself has to switch the glow off and the
        // check mark on.
        Assert.Equal((false, true), (glow.IsActive, check.IsActive));
        Seconds(6);
        Press<ChestWindow>("close");
        Seconds(4);
        // The tickets still suffice, but the chest has been taken. No window may open and the keys
        // stay at 7.
        Tap(chest);
        Assert.False(UI.IsWindowOpened<ChestWindow>());
        Assert.Equal(7, Count(InventoryItemId.KeyEpic));
    }

    private static bool IsLit(string day) => Find<CarnivalWindow>(day).Find("lamp")!.IsActive;

    private void Begin()
    {
        // Wins the first four levels, which unlocks the carnival without riding.
        for (int level = 1; level <= 4; level++)
            Global<CampaignModule>().SetProgress($"level_0{level}", true, 1, 1);
        // These levels also unlock the league, whose tutorial would sometimes appear first.
        Global<ProfileModule>().Tutorial.CompleteLeague();
        Seconds(2);
        Lobby.SwitchToBattle();
        Seconds(1);
    }
}
