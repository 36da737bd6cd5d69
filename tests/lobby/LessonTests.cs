/*
 * Plays the lobby's tutorials, here called lessons, against the live game: when one may start,
 * where it leads the player and what it leaves behind. The theories run over AllLessons, and the
 * class name of a lesson ties the parts together: Prepare sets up the state the lesson needs,
 * Learn does the taught thing without it, and IsDone checks the outcome. All steps of a test work
 * on the same account, so their order matters: what an earlier step gave is still there for the
 * later ones.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Tutorial;
using Game.Client.UI;

namespace Tests.Lobby;

public class LessonTests : LobbyTest
{
    /// <summary>
    /// A lesson added here also needs a look at Prepare, Learn and IsDone. A name without a case of
    /// its own falls to their last branch: two levels won, the defeat trigger cleared, and an
    /// opened chest as the proof.
    /// </summary>
    public static readonly TheoryData<string> AllLessons =
    [
        nameof(LobbyTutorialScenarioTalents),
        nameof(LobbyTutorialScenarioSeasons),
        nameof(LobbyTutorialScenarioRewards),
        nameof(LobbyTutorialScenarioChest),
        nameof(LobbyTutorialScenarioEquipment),
        nameof(LobbyTutorialScenarioMerge),
        nameof(LobbyTutorialScenarioPatrol),
        nameof(LobbyTutorialScenarioLeague),
        nameof(LobbyTutorialScenarioDefeatChest),
        nameof(LobbyTutorialScenarioDefeatTalents),
        nameof(LobbyTutorialScenarioDefeatRewards),
    ];

    /// <summary>
    /// Looked up at each use, because LocalContext is another object in the lobby than in a round.
    /// </summary>
    private static LobbyTutorialModule Lessons => Game.LocalContext.Get<LobbyTutorialModule>()!;

    private static TutorialData Progress => Global<ProfileModule>().Tutorial;

    private static InventoryModule Inventory => Global<InventoryModule>();

    /// <summary>
    /// Uses the chest lesson: it is held back by an open window, broken off halfway, kept quiet for
    /// a while and at last followed to its end.
    /// </summary>
    [Fact]
    public void A_lesson_waits_for_its_moment_leads_to_the_real_button_and_is_followed_by_rest()
    {
        Progress.SetTotalRideTime(1000);
        // Without coins the talents lesson has nothing to offer, so the keys given below call for
        // the chest lesson.
        Give(InventoryItemId.CurrencyCoins, 0);
        // The window has to be open before the keys arrive, or the lesson could begin before the
        // check that it waits.
        UI.Show<LobbyLevelsWindow>();
        Give(InventoryItemId.KeyCommon, 2);
        Seconds(2.5f);
        Assert.False(Lessons.IsScenarioHandling);

        UI.DirectlyHide<LobbyLevelsWindow>();
        UntilTrue(() => Lessons.IsScenarioHandling);
        Assert.False(Lobby.IsLobbyInterfaceReadyForShowing());
        Seconds(1);
        // This first tap follows the lesson to its tab. The second one, on the button there, is
        // left out on purpose this time.
        TapFocus();
        Seconds(1.5f);
        // Leaving the tab that the tutorial points at ends it. It doesn't count as finished.
        Lobby.SwitchToBattle();
        Seconds(0.5f);
        Assert.False(Lessons.IsScenarioHandling);
        Assert.Null(Focus());
        Assert.False(Progress.IsCompletedChest);
        Seconds(2.5f);
        Assert.False(Lessons.IsScenarioHandling, "the next lesson follows at once");

        var gem = new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyGems] = 1 };
        // A reward window comes and goes before the lesson is awaited again. As it was broken off
        // and not completed, it starts over and needs both taps.
        UI.Show<LobbyItemsRewardsWindow>(new RewardArgs(Source.Cheats, null, gem));
        Seconds(2);
        Press<LobbyItemsRewardsWindow>("close");
        UntilTrue(() => Lessons.IsScenarioHandling);
        Seconds(1);
        TapFocus();
        Seconds(1.5f);
        TapFocus();
        UntilTrue(() => Progress.IsCompletedChest);
        // Two keys were given and one chest was opened, so 2 - 1 = 1 must be left.
        Assert.Equal(1, Count(InventoryItemId.KeyCommon));
        Assert.True(UI.IsWindowOpened<ChestWindow>());
        Assert.Equal(1, TouchCounterWhileTouched());
        Assert.Empty(Exceptions);
    }

    /// <summary>
    /// The chest lesson has all it needs while the player is on the equipment tab with a new part,
    /// yet it must hold off until he is back on the battle tab.
    /// </summary>
    [Fact]
    public void Nobody_is_led_away_from_a_tab_where_something_waits()
    {
        Inventory.AddEquipment(Inventory.CreateEquipment("equipment_wheels_wagon"), Source.Cheats);
        Seconds(0.5f);
        Lobby.SwitchToEquipment();
        Seconds(1.5f);
        Give(InventoryItemId.CurrencyCoins, 0);
        Give(InventoryItemId.KeyCommon, 1);
        // Set last, when the equipment tab is already open, so that no lesson gets its chance on
        // the way there.
        Progress.SetTotalRideTime(1000);
        Seconds(3);
        Assert.False(Lessons.IsScenarioHandling);
        Lobby.SwitchToBattle();
        UntilTrue(() => Lessons.IsScenarioHandling);
    }

    /// <summary>
    /// Takes CanStart through four states: ride time but nothing to use, something to use but no
    /// ride time, both, and both after the player has learned it by himself.
    /// </summary>
    [Theory]
    [MemberData(nameof(AllLessons))]
    public void Each_lesson_comes_when_it_can_be_used_and_not_to_those_who_know(string name)
    {
        TutorialScenarioBase lesson = Assert.Single(Lessons.Scenarios, scenario => scenario.GetType().Name == name);
        Give(InventoryItemId.CurrencyCoins, 0);
        Give(InventoryItemId.KeyCommon, 0);
        // With the trigger set, the lessons for a defeat lack only the thing they point at, so the
        // first check shows that a defeat alone doesn't start them.
        Global<TutorialModule>().SetDefeatTrigger(true);
        Progress.SetTotalRideTime(1000);
        Assert.False(lesson.CanStart(), "with nothing to use it on");
        Progress.SetTotalRideTime(0);
        // Nothing is claimed about the league lesson without ride time, so it is left out here and
        // gets its only Prepare below.
        if (name != nameof(LobbyTutorialScenarioLeague))
        {
            Prepare(name);
            Assert.False(lesson.CanStart(), "after no ride at all");
        }
        Progress.SetTotalRideTime(1000);
        // For the others this is the second Prepare. Give sets an amount, so coins and keys stay
        // the same, but parts add up: the merge lesson now has six shotguns instead of three.
        Prepare(name);
        Assert.True(lesson.CanStart(), "its moment");
        Learn(name);
        Assert.False(lesson.CanStart(), "he knows");
    }

    /// <summary>
    /// Follows each lesson blindly, tapping whatever it highlights, and then checks that this alone
    /// did the taught thing.
    /// </summary>
    [Theory]
    [MemberData(nameof(AllLessons))]
    public void Who_taps_where_a_lesson_points_has_done_what_it_teaches(string name)
    {
        Seconds(1);
        TutorialScenarioBase lesson = Lessons.Scenarios.Single(scenario => scenario.GetType().Name == name);
        Progress.SetTotalRideTime(1000);
        Prepare(name);
        Lobby.SwitchToBattle(); // shows what a victory has opened
        // Started directly instead of waiting for the module to choose it. The task runs on while
        // the loop below lets time pass, and completes with the lesson.
        Task course = Lessons.ProcessStart(lesson);
        for (int taps = 0; !course.IsCompleted; taps++)
        {
            // Allows 20 taps, numbered 0 to 19. A lesson that is still running after them fails
            // here instead of hanging the test.
            Assert.True(taps < 20, "it never ends");
            Seconds(1);
            // Where it only explains something, a tap anywhere goes on.
            Tap(Focus()?.ScreenCenter ?? new(Screen.Width / 2, Screen.Height / 2));
        }
        Assert.True(IsDone(name));
        Assert.Equal(1, TouchCounterWhileTouched());
        Assert.False(lesson.CanStart(), "it comes again");
        // Only the counter of the lesson just played may have moved. The talents lesson after a
        // defeat gives (0, 1, 0), and a lesson that has nothing to do with defeats gives (0, 0,
        // 0).
        Assert.Equal(
            (name == nameof(LobbyTutorialScenarioDefeatChest) ? 1 : 0, name == nameof(LobbyTutorialScenarioDefeatTalents) ? 1 : 0,
                name == nameof(LobbyTutorialScenarioDefeatRewards) ? 1 : 0),
            (Progress.CounterDefeatChest, Progress.CounterDefeatTalents, Progress.CounterDefeatRewards));
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_lesson_given_does_not_come_again()
    {
        Progress.SetTotalRideTime(1000);
        // Lessons after a defeat are left out, as they are limited by a counter and not by a
        // single completion. What is prepared for one lesson stays for the next.
        foreach (TutorialScenarioBase lesson in Lessons.Scenarios.Where(lesson => lesson is not TutorialScenarioDefeat))
        {
            Prepare(lesson.GetType().Name);
            Assert.True(lesson.CanStart(), lesson.GetType().Name);
            lesson.Complete();
            Assert.False(lesson.CanStart(), lesson.GetType().Name);
        }

        // What follows a defeat comes three times.
        for (int i = 0; i < 3; i++)
        {
            Global<TutorialModule>().SetDefeatTrigger(true);
            // The keys, coins and won levels from the loop above are still there and the other
            // lessons are completed, so the three that can start are those for a defeat. Their
            // counters stand at 0, 1 and 2 here, and at 3 nothing starts.
            Assert.Equal(3, Lessons.Scenarios.Count(lesson => lesson.CanStart()));
            Progress.IncrementCounterDefeatChest();
            Progress.IncrementCounterDefeatTalents();
            Progress.IncrementCounterDefeatRewards();
        }
        Assert.DoesNotContain(Lessons.Scenarios, lesson => lesson.CanStart());
    }

    /// <summary>
    /// Gives the account what the named lesson needs, except for ride time, which the caller sets.
    /// </summary>
    private static void Prepare(string name)
    {
        switch (name)
        {
            case nameof(LobbyTutorialScenarioTalents):
                Give(InventoryItemId.CurrencyCoins, 10_000);
                break;
            case nameof(LobbyTutorialScenarioChest):
                Give(InventoryItemId.KeyCommon, 1);
                break;
            case nameof(LobbyTutorialScenarioEquipment):
                Inventory.AddEquipment(Inventory.CreateEquipment("equipment_weapon_shotgun"), Source.Cheats);
                break;
            case nameof(LobbyTutorialScenarioMerge):
                // Merging takes three equal parts, one to improve and two to use up, and this
                // lesson is also given a won level.
                Win(1);
                for (int i = 0; i < 3; i++)
                    Inventory.AddEquipment(Inventory.CreateEquipment("equipment_weapon_shotgun"), Source.Cheats);
                break;
            case nameof(LobbyTutorialScenarioPatrol):
                Win(2);
                Global<PatrolModule>().SetRewind(-20 * 3600); // more than the lesson gives
                break;
            case nameof(LobbyTutorialScenarioDefeatChest):
                Global<TutorialModule>().SetDefeatTrigger(true);
                // The same need as without a defeat, plus the trigger: here one key, for talents
                // 10,000 coins.
                goto case nameof(LobbyTutorialScenarioChest);
            case nameof(LobbyTutorialScenarioDefeatTalents):
                Global<TutorialModule>().SetDefeatTrigger(true);
                goto case nameof(LobbyTutorialScenarioTalents);
            case nameof(LobbyTutorialScenarioDefeatRewards):
                Global<TutorialModule>().SetDefeatTrigger(true);
                goto default;
            default:
                Win(2);
                break;
        }
    }

    /// <summary>
    /// The player does what the tutorial teaches without being told, where that is possible. Hints that follow a defeat end with
    /// the next victory.
    /// </summary>
    private static void Learn(string name)
    {
        switch (name)
        {
            case nameof(LobbyTutorialScenarioTalents):
                Global<TalentsModule>().LearnNextTalent();
                break;
            case nameof(LobbyTutorialScenarioChest):
                // Only the event is launched. No chest is opened and no key is spent, so this
                // tests that the lesson heeds the event. Weapon, merge and patrol work alike.
                new TutorialChestOpenedEvent().Launch();
                break;
            case nameof(LobbyTutorialScenarioEquipment):
                new TutorialWeaponEquippedEvent().Launch();
                break;
            case nameof(LobbyTutorialScenarioMerge):
                new InventoryMergeEvent().Launch();
                break;
            case nameof(LobbyTutorialScenarioPatrol):
                new TutorialPatrolClaimedEvent().Launch();
                break;
            case nameof(LobbyTutorialScenarioRewards):
                Global<CampaignModule>().SetCollectedReward(Game.GlobalContext.GetRewardsConfigStorage().RoundRewards[0].RewardId);
                break;
            case nameof(LobbyTutorialScenarioSeasons):
                Global<ProfileModule>().Season.SetFreeClaimed(0);
                break;
            case nameof(LobbyTutorialScenarioLeague):
                // There is no deed to do here, so the lesson itself is marked as completed.
                Progress.CompleteLeague();
                break;
            default:
                Global<TutorialModule>().SetDefeatTrigger(false);
                break;
        }
    }

    /// <summary>
    /// Counts are compared with exactly 1, which holds only on a fresh account. The talents lesson
    /// must have bought a talent, while the one after a defeat only has to show the hint beside the
    /// first. Both chest lessons share the last branch.
    /// </summary>
    private static bool IsDone(string name) => name switch
    {
        nameof(LobbyTutorialScenarioTalents) => Global<TalentsModule>().LearnedTalents == 1,
        nameof(LobbyTutorialScenarioSeasons) => Global<ProfileModule>().Season.ClaimedFreeRewards.Count == 1,
        nameof(LobbyTutorialScenarioRewards) => Global<CampaignModule>().CollectedRewards.Count == 1,
        nameof(LobbyTutorialScenarioEquipment) => Global<EquipmentModule>().IsEquipmentInSlot(EquipmentTypeId.EquipmentWeapon)
            && UI.IsWindowOpened<LobbyBattleWidget>(),
        nameof(LobbyTutorialScenarioMerge) => Inventory.EquipmentItems.Any(item => item.Grade == 1),
        nameof(LobbyTutorialScenarioPatrol) => Progress.CounterPatrolClaimed == 1
            && Find<LobbyItemsRewardsWindow>("rewards").GetInChildren<InventoryItemWidget>()!.Count
                > 15 * Global<PatrolModule>().ProfitCoins,
        nameof(LobbyTutorialScenarioLeague) => UI.IsWindowOpened<LeagueWindow>(),
        nameof(LobbyTutorialScenarioDefeatTalents) => Find<TalentsWindow>("talent_0").Parent!.Find("hint")!.IsActive,
        nameof(LobbyTutorialScenarioDefeatRewards) => UI.IsWindowOpened<LobbyRoundRewardsWindow>(),
        _ => UI.IsWindowOpened<ChestWindow>() && Progress.CounterChestOpened == 1,
    };

    /// <summary>
    /// Completes the first levels that aren't demos, in the order of the campaign. Calling it again
    /// marks the same ones, so Win(2) after Win(1) adds one level.
    /// </summary>
    private static void Win(int levels)
    {
        CampaignModule campaign = Global<CampaignModule>();
        foreach (string level in campaign.Levels.Where(level => !level.Value.IsDemo).Take(levels).Select(level => level.Key))
            campaign.SetProgress(level, true, 3000, 100);
    }

    /// <summary>
    /// The place the tutorial highlights, or null while it highlights nothing. The widget belongs
    /// to the global UI, not to the lobby's.
    /// </summary>
    private static RectTransform? Focus() =>
        GlobalUI.GetWindow<TutorialShadingWidget>()!.Object.Find("target") is { IsActiveInHierarchy: true } target
            ? target.Get<Button>()!.Rect
            : null;

    /// <summary>
    /// Needs a visible highlight and fails without one, so callers let the lesson settle first.
    /// </summary>
    private void TapFocus() => Tap(Focus()!.ScreenCenter);

    /// <summary>
    /// Holds a single finger down and returns how many touches the game counts. The answer is 1 if
    /// the lesson has left the counting in order.
    /// </summary>
    private int TouchCounterWhileTouched()
    {
        Input.SetTouch(1, default);
        // The counter needs a frame to notice the touch, and it has to be read before the finger
        // is lifted.
        Frames(1);
        int count = TouchCounter.Count;
        Input.EndTouch(1);
        return count;
    }
}
