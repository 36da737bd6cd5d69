using Game.Client;
using Game.Client.Round;

namespace Tests.Round;

public class ScoreTests : RideTest
{
    private static ScoreModule Score => Round.Get<ScoreModule>()!;

    private static UserData User => Application.Instance!.GlobalContext.Get<ProfileModule>()!.User;

    [Theory]
    [InlineData("equipment")]
    [InlineData("designs")]
    public void Whole_intervals_are_paid_once_and_the_rest_is_kept(string reward)
    {
        Ride("level_01");
        bool isEquipment = reward == "equipment";
        int every = isEquipment ? Score.GetEquipmentEveryMeterCumulative() : Score.GetDesignEveryMeterCumulative();
        User.IncrementTotalRidePath(every * 2.4f - User.TotalRidePath);
        Assert.Equal((2, 0), (Pay(), Pay()));
        User.IncrementTotalRidePath(every * 0.7f);
        Assert.Equal(1, Pay());

        int Pay() => isEquipment
            ? Score.GetAndCommitRewardItemEquipment().Count
            : Score.GetAndCommitRewardItems().Where(item => item.Key.IsDesign()).Sum(item => item.Value);
    }

    [Fact]
    public void A_bonus_raises_the_coins()
    {
        Ride("level_01");
        Round.Get<SettingsModule>()!.Modifiers.AddCoins(0.5f, this);
        Score.AddCoins(100);
        Assert.Equal(150, Score.Coins);
    }

    [Fact]
    public void Collected_gear_is_paid_once()
    {
        Ride("level_01");
        Score.AddCollectable(CollectableType.ItemEquipment);
        Score.AddCollectable(CollectableType.ItemGem);
        Score.AddCollectable(CollectableType.ItemGem);
        Score.AddCoins(0.9f);
        int gear = Score.GetAndCommitRewardItemEquipment().Count;
        Dictionary<InventoryItemId, int> items = Score.GetAndCommitRewardItems();
        Assert.Equal(1, gear);
        Assert.Equal(2, items[InventoryItemId.CurrencyGems]);
        Assert.Equal(0, items[InventoryItemId.CurrencyCoins]);
        Assert.DoesNotContain(InventoryItemId.RandomEquipment, items.Keys);
        Assert.Throws<ArgumentOutOfRangeException>(() => Score.AddCollectable(CollectableType.Coins01));
    }

    [Fact]
    public void Several_levels_at_once_are_one_choice_and_the_dead_learn_nothing()
    {
        Ride("level_01");
        Touch(frames: 30);
        var experience = Round.Get<ExperienceModule>()!;
        for (int i = 0; i < 200 && experience.Level < 4; i++)
            experience.AddExperience(CollectableType.ExperienceEpic);
        Assert.True(experience.Level >= 4 && experience.IsPending);
        experience.Resolve();
        Assert.False(experience.IsPending);
        Kart.Hero.Kill();
        int gathered = experience.Experience;
        experience.AddExperience(CollectableType.ExperienceEpic);
        Assert.Equal(gathered, experience.Experience);
    }

    [Fact]
    public void A_kill_heals_as_the_gear_promises()
    {
        Ride("level_01");
        Touch(frames: 30);
        Round.Get<SettingsModule>()!.Modifiers.AddVampirePerKill(0.05f, this);
        int half = Kart.Hero.HealthMax / 2;
        Kart.Hero.ApplyDamage(half);
        Round.Get<HeroModule>()!.OnHeroKillEnemy();
        Assert.Equal(Kart.Hero.HealthMax - half + Kart.Hero.HealthMax / 20, Kart.Hero.Health);
    }
}
