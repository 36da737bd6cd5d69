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
        for (int level = 1; level <= 4; level++)
            Global<CampaignModule>().SetProgress($"level_0{level}", true, 1, 1);
        // These levels also unlock the league, whose tutorial would sometimes appear first.
        Global<ProfileModule>().Tutorial.CompleteLeague();
        Seconds(2);
        Global<QuestModule>().CheatProgressAnyQuests(100_000);
        Press<LobbyBattleWidget>("carnival");
        Seconds(1);

        QuestCategory first = Global<QuestModule>().GetCategory(QuestCategoryId.Carnival01);
        QuestTaskConfig task = first.Tasks[0];
        Press<CarnivalWindow>("day_2");
        Assert.True(Find<CarnivalWindow>(task.QuestId).IsActiveInHierarchy);
        Claim(task);
        Assert.Equal((true, task.Points), (first.IsTaskClaimed(task), Count(CarnivalModule.Currency)));
        Assert.Equal(first.Tasks.Count - 1, Find<CarnivalWindow>(task.QuestId).SiblingIndex);

        Clock.Shift(TimeSpan.FromDays(1));
        Seconds(1.1f);
        Press<CarnivalWindow>("day_2");
        Claim(Global<QuestModule>().GetCategory(QuestCategoryId.Carnival02).Tasks[0]);
        Assert.Null(Find<CarnivalWindow>("list").Find(task.QuestId));
        Clock.Shift(TimeSpan.FromDays(6));
        // The carnival notices its end within a second, and the window that within another one.
        Seconds(2.1f);
        Assert.False(UI.IsWindowOpened<CarnivalWindow>());

        // The rewards that were not taken are given all at once.
        Seconds(1.1f);
        Assert.True(UI.IsWindowOpened<LobbyItemsRewardsWindow>());
        Assert.Empty(Exceptions);

        void Claim(QuestTaskConfig finished)
        {
            Find<CarnivalWindow>(finished.QuestId).Find("claim")!.Get<Button>()!.Click();
            Seconds(2);
            Press<LobbyItemsRewardsWindow>("close");
            Seconds(4);
        }
    }
}
