/*
 * Covers the two windows in which a ride hands out abilities and coins: the level-up window with
 * its cards, and the lottery wheel. The tests open them through experience, through the way driven
 * or directly with UI.Show, then compare the cards, slots and prizes on screen with what
 * AbilityModule and ScoreModule hold before and after. Cards and OnWheel fetch the widgets from
 * the open window, so the window has to be shown before they are used. Time.Scale tells whether
 * the ride stands still or goes on.
 */
using System.Numerics;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;
using Game.Client.UI.Kit;

namespace Tests.Round.UI;

public class ChoiceTests : ScreenTest
{
    /// <summary>
    /// Looked up on each access, so it follows the round that the latest Ride has started.
    /// </summary>
    private static AbilityModule Abilities => Round.Get<AbilityModule>()!;

    private static ScoreModule Score => Round.Get<ScoreModule>()!;

    [Fact]
    public void A_level_stops_the_ride_for_one_choice_that_counts_at_once()
    {
        Ride("level_01");
        Touch(frames: 30);
        var experience = Round.Get<ExperienceModule>()!;
        while (experience.Level < 2)
            experience.AddExperience(CollectableType.ExperienceEpic);
        // Copied before two more levels are gained. The later comparison shows that levels 3 and 4
        // do not redraw the cards while the window is open.
        AbilityId[] offered = [.. Cards().Select(card => card.AbilityId)];
        while (experience.Level < 4)
            experience.AddExperience(CollectableType.ExperienceEpic);
        Assert.Equal(0, Time.Scale);
        Seconds(1);
        Assert.Equal(offered, Cards().Select(card => card.AbilityId));
        Assert.Equal(3, offered.Length);
        // Levels count from zero, so the card describes the level that the choice will lead to,
        // not the one already held.
        int before = Abilities.GetLevel(offered[1]);
        Assert.Contains(Abilities.GetDescription(offered[1], before + 1), Read<RoundLevelUpWindow>());
        Press<RoundLevelUpWindow>(offered[1].GetMemberDescription());
        Assert.Equal(before + 1, Abilities.GetLevel(offered[1]));
        // One choice settles levels 2, 3 and 4 together; nothing may stay pending.
        Assert.False(experience.IsPending);
        Assert.DoesNotContain("MAX", Read<RoundInterfaceWidget>());
        Assert.Equal(1, Time.Scale);
        Assert.False(UI.IsWindowOpened<RoundLevelUpWindow>());

        // A pause or a wheel that began just before the level is the player's to end.
        UI.Show<RoundPauseWindow>();
        ChooseNext();
        UI.DirectlyHide<RoundPauseWindow>();
        Live.Resume();
        UI.Show<RoundLotteryWindow>(new RoundLotteryWindowArgs(LotteryType.Coins));
        ChooseNext();
        Assert.Empty(Exceptions);

        void ChooseNext()
        {
            experience.AddExperienceForNewLevel();
            Seconds(1);
            Press<RoundLevelUpWindow>(Cards()[0].AbilityId.GetMemberDescription());
            Assert.False(experience.IsPending);
            // Unlike after the first choice, time keeps standing, because the pause or the wheel
            // opened before still holds it.
            Assert.Equal(0, Time.Scale);
        }
    }

    /// <summary>Three levels in a row: the protection has to begin anew with each window.</summary>
    [Fact]
    public void A_thumb_that_comes_back_to_steer_chooses_nothing()
    {
        Ride("level_01");
        Touch(frames: 30);
        var experience = Round.Get<ExperienceModule>()!;
        for (int level = 2; level < 5; level++)
        {
            while (experience.Level < level)
                experience.AddExperience(CollectableType.ExperienceEpic);
            // The window is half a second old when the thumb lands and 0.7 when it lifts, which is
            // too early to choose. After another 0.4 seconds the same touch counts.
            Seconds(0.5f);
            Vector2 card = Cards()[1].Rect.ScreenCenter;
            Input.SetTouch(7, card);
            Seconds(0.2f);
            Input.EndTouch(7);
            Frames(2);
            Assert.True(experience.IsPending, "the thumb that was there too early has chosen");
            Seconds(0.4f);
            Input.SetTouch(7, card);
            Frames(2);
            Input.EndTouch(7);
            Frames(2);
            Assert.False(experience.IsPending);
        }
    }

    [Fact]
    public void The_weapon_that_came_furthest_is_recommended_unless_something_evolves()
    {
        Ride("level_01");
        Abilities.AppendAbility(AbilityId.AbilityMachineGun);
        foreach (AbilityId id in AbilitiesConstConfigs.AvailableInBattle.Where(AbilitiesConstConfigs.IsPassiveAbility).Take(6))
            Abilities.AppendAbility(id);
        // Repeats the offer to check the rule on more than one set of cards.
        for (int i = 0; i < 10; i++)
        {
            Offer();
            Assert.All(Cards().Where(card => card.Object.IsActive), card =>
            {
                Assert.Equal(IsFurthest(card.AbilityId), IsRecommended(card));
                int next = Abilities.GetLevel(card.AbilityId) + 1;
                Assert.Contains(Abilities.GetDescription(card.AbilityId, next), Read<RoundLevelUpWindow>());
            });
        }
        // With one more gun level and the ability that the evolution requires, the stamp belongs
        // to the evolution card alone, however far other offered weapons have come.
        Abilities.AppendAbility(AbilityId.AbilityMachineGun);
        Abilities.AppendAbility(Abilities.GetDirectEvolveRequirement(AbilityId.AbilityMachineGunEvolve));
        for (int i = 0; i < 10; i++)
            Offer();
        Assert.Equal(3, Cards().Count(card => card.Object.IsActive));
        Assert.All(Cards(), card => Assert.Equal(card.AbilityId == AbilityId.AbilityMachineGunEvolve, IsRecommended(card)));

        // Compares only the visible cards and only weapons. A passive ability is never furthest,
        // and weapons on the same level share the place, because the comparison allows equality.
        static bool IsFurthest(AbilityId id) => AbilitiesConstConfigs.IsActiveAbility(id)
            && Cards().Where(card => card.Object.IsActive).All(card =>
                !AbilitiesConstConfigs.IsActiveAbility(card.AbilityId) || Abilities.GetLevel(card.AbilityId) <= Abilities.GetLevel(id));
    }

    [Fact]
    public void All_that_the_kart_has_learnt_is_seen_whole()
    {
        Ride("level_01");
        foreach (AbilityId id in AbilitiesConstConfigs.AvailableInBattle.Take(16))
            Abilities.AppendAbility(id);
        Offer();
        // Opening the window again after a removal checks that the pictures follow the present
        // abilities and none is left over from the first offer.
        Abilities.RemoveAbility(AbilityId.AbilityMachineGun);
        Offer();
        Frames();
        List<AbilityWidgetLine> shown = [];
        Window<RoundLevelUpWindow>().Object.GetInChildren(shown);
        Assert.Equal(Abilities.ActiveAbilities.Count + Abilities.PassiveAbilities.Count, shown.Count);
        Assert.All(shown, picture =>
        {
            // Half the scaled width is kept free on both sides, so the whole picture, not just its
            // centre, has to lie on the screen.
            float half = picture.Rect.Width * picture.Transform.WorldScale.X / 2;
            Assert.InRange(picture.Rect.ScreenCenter.X, half, Screen.Width - half);
            List<Label> labels = [];
            picture.Object.GetInChildren(labels);
            Assert.Equal($"{Abilities.GetLevel(picture.AbilityId) + 1}", labels[^1].Text);
        });
    }

    /// <summary>With twelve slots and a start at the fourth, the winners take 47 and 49 quick steps, and five slow ones each.</summary>
    [Fact]
    public void The_light_stops_on_its_winners()
    {
        // From slot 3, 47 quick and 5 slow steps end at 55, which is slot 7 of 12. From there 49
        // and 5 end at 61, which is slot 1.
        Assert.Equal(47, LotteryAnimation.GetCycles(3, 7, 12));
        Assert.Equal(49, LotteryAnimation.GetCycles(7, 1, 12));
        Assert.Equal(120, LotteryAnimation.GetTotalCycles(3, [7, 1], 12));
        // Goes through all 144 pairs, including a winner that is the starting slot, where the
        // light has to make full rounds.
        for (int from = 0; from < 12; from++)
        {
            for (int winner = 0; winner < 12; winner++)
                Assert.Equal(winner, (from + LotteryAnimation.GetCycles(from, winner, 12) + 5) % 12);
        }

        var wheel = new LotteryAnimation();
        for (int i = 0; i < 5; i++)
            wheel.AddSlot(new RoundLotteryPointWidget());
        // Asks for as many rewards as there are slots, so a draw that could take a slot twice
        // would soon show up.
        wheel.CalculateRewards(5);
        Assert.Distinct(wheel.Results);
    }

    [Fact]
    public void A_wheel_comes_before_the_ride_and_one_after_two_thirds_of_the_way()
    {
        HasWheels = true;
        Ride(("sector_desert_straight", ""), ("sector_desert_straight", ""));
        Seconds(0.5f);
        Assert.True(IsWheelShown());
        Frames(30);
        // Starts at 60 % of the way, before the second wheel is due. Driving 10 % more passes two
        // thirds, but IsNoLottery holds the wheel back until it is cleared; at 80 % no further one
        // may come.
        StartBeforeFinish(Road.LevelTotalLength * 0.4f);
        Assert.False(IsWheelShown());
        Round.Config.DescriptionConfig.IsNoLottery = true;
        Drive(Road.LevelTotalLength * 0.1f);
        Assert.False(IsWheelShown(), "this level has none");
        Round.Config.DescriptionConfig.IsNoLottery = false;
        Frames(2);
        // Has to be read before IsWheelShown, which closes the wheel.
        Assert.Equal(0, Time.Scale);
        Assert.True(IsWheelShown());
        Drive(Road.LevelTotalLength * 0.1f);
        Assert.False(IsWheelShown());

        static bool IsWheelShown()
        {
            // The answer is taken before hiding. Each call also closes the wheel, so the next one
            // reports only a wheel opened since.
            bool isShown = UI.IsWindowOpened<RoundLotteryWindow>();
            UI.DirectlyHide<RoundLotteryWindow>();
            return isShown;
        }
    }

    [Theory]
    [InlineData(LotteryType.Coins, false)]
    [InlineData(LotteryType.Coins, true)]
    [InlineData(LotteryType.Abilities, false)]
    [InlineData(LotteryType.Abilities, true)]
    public void A_wheel_pays_what_it_shows_once_however_impatient_the_player_is(LotteryType type, bool skips)
    {
        Ride("level_01");
        CommonConfig.LotteryConfig config = Round.GetCommonConfig().Lottery;
        config.RewardsAbilitiesMin = 3; // while the only weapon has two levels left
        // Equal limits leave one possible bonus, so the expected amount can be worked out below.
        config.BonusCoinsMax = config.BonusCoinsMin;
        foreach (string level in Global<CampaignModule>().Levels.Keys.Take(10)) // each makes coins worth more
            Global<CampaignModule>().SetProgress(level, true, 1, 1);
        // In the skipping cases the kart also drives without a finger, which decides whether time
        // runs again after the exit.
        Round.Get<HeroModule>()!.SetCruiseControl(skips);
        int levels = Levels(), coins = Score.Coins;
        UI.Show<RoundLotteryWindow>(new RoundLotteryWindowArgs(type));
        Seconds(1.2f);
        Assert.DoesNotContain("Hold to drive", Read<RoundInterfaceWidget>());
        Press<RoundLotteryWindow>("play");
        // Twelve seconds give an unskipped wheel time to finish. After two of them only the
        // skipped wheel may offer its exit.
        for (int i = 0; i < 12; i++)
        {
            Seconds(1);
            if (i == 1)
                Assert.Equal(skips, Window<RoundLotteryWindow>().Object.Find("exit_place")!.IsActive);
            if (skips && Window<RoundLotteryWindow>().Object.Find("skip")!.IsActive)
                Press<RoundLotteryWindow>("skip");
        }
        int gained = Levels() - levels, won = Score.Coins - coins;
        RoundLotteryRewardWidget[] prizes = [.. OnWheel<RoundLotteryRewardWidget>("reward").Where(prize => prize.IsActive)];
        Assert.NotEmpty(prizes);
        // Before the exit an ability prize has added one level and no coins, while a coin prize
        // has already been paid in full.
        Assert.Equal(type == LotteryType.Abilities ? (prizes.Length, 0) : (0, prizes.Sum(Worth)), (gained, won));
        int bonus = int.Parse(Window<RoundLotteryWindow>().Object.Find("bonus")!.Find("coin")!.GetInChildren<Label>(true)!.Text);
        // Integer division rounds the bonus down to tens, so 57 would become 50. It is due once
        // per ability prize and not at all on a coin wheel.
        int each = Score.GetCoinsWithCompletedLevelsProfit(config.BonusCoinsMin) / 10 * 10;
        Assert.Equal(type == LotteryType.Abilities ? prizes.Length * each : 0, bonus);
        Press<RoundLotteryWindow>("exit");
        // A kart that drives without a finger goes on by itself, but does not start so.
        Assert.Equal(skips && type == LotteryType.Abilities ? 1 : 0, Time.Scale);
        // A second press on the exit must not pay the bonus again; the total below allows for it
        // once.
        Press<RoundLotteryWindow>("exit");
        Assert.False(UI.IsWindowOpened<RoundLotteryWindow>());
        Assert.Equal(coins + won + bonus, Score.Coins);
        Assert.Equal(gained, Levels() - levels);
        Assert.Empty(Exceptions);

        static int Levels() => Abilities.ActiveAbilities.Concat(Abilities.PassiveAbilities).Sum(id => Abilities.GetLevel(id) + 1);

        // Works back from the picture to the value: the index in CoinsGrade is the grade whose
        // icon the prize shows. Single throws when no grade or more than one matches.
        static int Worth(RoundLotteryRewardWidget prize) => Score.GetCoinsWithCompletedLevelsProfit(
            Round.GetCommonConfig().Lottery.CoinsGrade.Where((_, grade) => prize.Slot.Icon == Art.Coins(grade)).Single());
    }

    [Fact]
    public void Every_number_of_prizes_that_is_promised_can_be_won()
    {
        Ride("level_01");
        CommonConfig.LotteryConfig config = Round.GetCommonConfig().Lottery;
        (config.RewardsAbilitiesMin, config.RewardsAbilitiesMax) = (1, 2);
        (config.RewardsCoinsMin, config.RewardsCoinsMax) = (4, 5);
        Assert.Equal((2, 5), (GetMost(LotteryType.Abilities), GetMost(LotteryType.Coins)));

        static int GetMost(LotteryType type)
        {
            // Counts only after the thirtieth wheel, over the prizes that have a slot. The result
            // has to be the upper limits, 2 and 5; a draw that left them out would give 1 and 4.
            for (int wheel = 0; wheel < 30; wheel++)
                UI.Show<RoundLotteryWindow>(new RoundLotteryWindowArgs(type));
            return OnWheel<RoundLotteryRewardWidget>("reward").Count(prize => prize.Slot != null);
        }
    }

    [Fact]
    public void When_nothing_is_left_to_learn_the_wheel_pays_coins()
    {
        Ride("level_01");
        foreach (AbilityId id in (AbilityId[])[AbilityId.AbilityMachineGun, AbilityId.AbilityBonusHeal, AbilityId.AbilityBonusCoins])
        {
            // Once these three are at their highest level, no slot may carry an ability any more.
            while (!Abilities.IsMaxLevel(id))
                Abilities.AppendAbility(id);
        }
        UI.Show<RoundLotteryWindow>(new RoundLotteryWindowArgs(LotteryType.Abilities));
        Assert.All(OnWheel<RoundLotteryPointWidget>("slot"), slot => Assert.Equal(AbilityId.Undefined, slot.AbilityId));
    }

    [Fact]
    public void Valuable_coins_lie_on_few_slots_of_the_wheel()
    {
        Ride("level_01");
        for (int wheel = 0; wheel < 5; wheel++)
        {
            UI.Show<RoundLotteryWindow>(new RoundLotteryWindowArgs(LotteryType.Coins));
            RoundLotteryPointWidget[] slots = [.. OnWheel<RoundLotteryPointWidget>("slot")];
            // The index in LimitGradeCount is the grade, the value the most slots that may show
            // it; none at all is allowed too.
            Assert.All(Round.GetCommonConfig().Lottery.LimitGradeCount, (most, grade) =>
                Assert.InRange(slots.Count(slot => slot.Icon == Art.Coins(grade)), 0, most));
            UI.DirectlyHide<RoundLotteryWindow>();
        }
    }

    /// <summary>
    /// Finds one widget by name and takes all its siblings of type T, hidden ones included. The
    /// query runs anew each time it is enumerated, so callers that need a fixed set copy it.
    /// </summary>
    private static IEnumerable<T> OnWheel<T>(string name) where T : UIObject =>
        Window<RoundLotteryWindow>().Object.Find(name)!.Parent!.Children.OfType<T>();

    /// <summary>
    /// Opens the window without a level gained, so offers can be repeated freely.
    /// </summary>
    private static void Offer() => UI.Show<RoundLevelUpWindow>();

    private static List<AbilityWidgetSelection> Cards()
    {
        List<AbilityWidgetSelection> cards = [];
        // Hidden cards are included, so callers that expect fewer than three choices filter by
        // IsActive.
        Window<RoundLevelUpWindow>().Object.GetInChildren(cards, includeInactive: true);
        return cards;
    }

    private static bool IsRecommended(AbilityWidgetSelection card) => card.Object.Find("stamp")!.IsActive;
}
