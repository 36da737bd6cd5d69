/*
 * Checks the order, the price and the level limit of talents, which are learned one after another
 * from a configured ladder. In the pair from GetCanBuyCanUpgrade, the first flag follows the coins
 * and the second the order and the account level.
 */
using Game.Client;

namespace Tests.Profile;

public class TalentTests : EconomyTest
{
    [Fact]
    public void Rungs_are_learned_in_order_and_three_for_each_account_level()
    {
        (TalentTypeId, int)[] rungs =
            [(TalentTypeId.Health, 10), (TalentTypeId.Attack, 5), (TalentTypeId.Health, 20), (TalentTypeId.Armor, 3)];
        // Overwrites the first four rungs of the ladder; zipping stops at the shorter list.
        Storage<TalentsConfigStorage>().Talents.Zip(rungs).ToList()
            .ForEach(rung => (rung.First.TalentType, rung.First.Value, rung.First.Price) = (rung.Second.Item1, rung.Second.Item2, 500));
        Common.PlayerExperience.ExperienceProgression = [100];
        TalentsModule talents = Game.Talents;
        SetItem(InventoryItemId.CurrencyCoins, 499);
        Assert.Equal(((false, true), false), (talents.GetCanBuyCanUpgrade(0), talents.CanLeanAnyTalents()));
        SetItem(InventoryItemId.CurrencyCoins, 500);
        Assert.Equal(((true, true), true), (talents.GetCanBuyCanUpgrade(0), talents.CanLeanAnyTalents()));
        talents.LearnNextTalent();
        // Rung 2 is affordable but not next, as only rung 0 is learned.
        Assert.Equal((true, false), talents.GetCanBuyCanUpgrade(2));
        talents.LearnNextTalent();
        talents.LearnNextTalent();
        Assert.Equal((30, 5, 0, 0), (talents.TotalHealth, talents.TotalAttack, talents.TotalArmor, talents.TotalHeal));

        // Three rungs are learned, so the fourth waits for the next account level, which 100
        // experience brings.
        Assert.Equal((true, false), talents.GetCanBuyCanUpgrade(3));
        Game.Inventory.AddItem(InventoryItemId.CurrencyExperience, 100, Source.Cheats);
        Frames();
        Assert.Equal((true, true), talents.GetCanBuyCanUpgrade(3));

        // A count far past the end of the ladder must give no next talent and a price of 0.
        Game.Profile.User.SetTalentsCount(10_000);
        talents.Recalculate();
        Assert.Equal((false, 0, 500), (talents.CanLeanAnyTalents(), talents.GetPrice(10_000), talents.GetPrice(0)));
    }
}
