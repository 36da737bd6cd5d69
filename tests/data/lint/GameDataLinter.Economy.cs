/*
 * Holds the balance rules for gear, economy settings, chests, talents, rewards and the shop. The
 * Lint methods walk tables kept in fields of the class, such as _equipment, _rewards and _shop,
 * and state conditions that must hold, each with a column and a message for when it does not.
 * References between tables are looked up directly, so LintShop asks _rewards and _equipment
 * itself. LintEconomy hands the chest weights to LintChest, and LintShop gets the prices of
 * currencies from Sold.
 */
using Core.Util;
using Game.Client;
using Game.Client.Items;

namespace Tests.Data;

public sealed partial class GameDataLinter
{
    /// <summary>
    /// Goes from single records to whole slots and then to the bonus table. Findings about a slot
    /// go under "data", because no single record is at fault.
    /// </summary>
    private void LintGear()
    {
        const string file = "config_equipment";
        foreach (var (id, gear) in _equipment)
        {
            var at = At(file, id);
            MustHaveText(at, "equipment_id", id);
            MustHaveText(at, "equipment_id", $"{id}_description");
            at.Must(gear.IconIds.Count > 0, "icon_ids", "none");
            foreach (string icon in gear.IconIds)
                MustHavePicture(at, "icon_ids", icon);
            at.Must(gear.BasicCharacteristicDelta.Count > 0, "basic_characteristic_delta", "empty");
            at.Must(gear.BasicCharacteristicGradeDelta.Count > 0, "basic_characteristic_grade_delta", "empty");
            // 0 passes, and so does Epic or a grade above it; a minimum above 0 but below Epic is
            // reported.
            at.Must(gear.MinGrade is 0 or >= (int)GradeId.Epic, "min_grade", "no chest ever draws it");
            at.Must(gear.EquipmentType != EquipmentTypeId.EquipmentWeapon || gear.AbilityId != AbilityId.Undefined,
                "ability_id", "a weapon that does not shoot");
            foreach ((string bonus, _) in gear.GetBonuses())
                at.MustExist(_bonuses.ContainsKey(bonus), "bonus", bonus);
        }
        // Walks the enum and not the table, so that a slot without any gear is found too: its list
        // is empty and both checks fail.
        foreach (var slot in Enum.GetValues<EquipmentTypeId>())
        {
            var kinds = _equipment.Values.Where(gear => gear.EquipmentType == slot).ToList();
            At(file, "data").Must(kinds.Count(gear => !gear.IsSuperGrade()) >= 4, slot.GetMemberDescription(), "fewer than 4 kinds");
            At(file, "data").Must(kinds.Exists(gear => gear.IsSuperGrade()), slot.GetMemberDescription(), "no super kind");
        }
        foreach (var (id, bonus) in _bonuses)
        {
            var at = At("config_equipment_bonus", id);
            // Revivals and bullet collisions come as numbers of 1 or more; the other bonuses are
            // shares of a whole. A share of 0.1 passes, 1 is the most, and 10, written for ten
            // percent, is reported.
            bool isWhole = bonus.BonusType is EquipmentBonusType.BonusExtraRevive or EquipmentBonusType.BonusExtraBulletCollision;
            at.Must(isWhole ? bonus.Value >= 1 : bonus.Value is > 0 and <= 1,
                "value", $"{bonus.Value}, where 0.1 means a tenth and revivals are whole");
            MustHaveText(at, "equipment_bonus_type", bonus.BonusType.GetMemberDescription());
        }
    }

    private void LintEconomy()
    {
        var economy = _common.Economy;
        var at = At(Common, "economy_config");
        at.Must(economy.MaxEquipmentGrade is > 0 and <= (int)GradeId.Mythic04, "max_equipment_grade", "no such grade");
        at.MustBePositive(
            ("energy_restore_time", economy.EnergyRestoreTime), ("energy_round_price", economy.EnergyRoundPrice),
            ("energy_max", economy.EnergyMax), ("energy_for_ads", economy.EnergyForAds),
            ("energy_for_gems", economy.EnergyForGems), ("energy_price_gems", economy.EnergyPriceGems));
        at.Must(economy.EnergyMax >= economy.EnergyRoundPrice, "energy_max", "not enough for a ride");
        (string, int)[] lists =
        [
            ("max_level_for_grade", economy.MaxLevelForGrade.Count),
            ("upgrade_cost_coins", economy.UpgradeCostCoins.Count),
            ("upgrade_cost_designs", economy.UpgradeCostDesigns.Count),
            ("upgrade_cost_coins_grade_factor", economy.UpgradeCostCoinsGradeFactor.Count),
            ("upgrade_cost_designs_grade_factor", economy.UpgradeCostDesignsGradeFactor.Count),
        ];
        foreach (var (list, count) in lists)
            at.Must(count > 0, list, "empty");
        // The first cost may be 0, since it is skipped: 0, 100, 200 passes, while 0, 100, 0 is
        // reported for its last entry.
        at.Must(economy.UpgradeCostCoins.Skip(1).All(cost => cost > 0), "upgrade_cost_coins", "a level for nothing");

        At(Common, "patrol_config").MustBePositive(
            ("tick_time", _common.Patrol.TickTime), ("rewind_ticks", _common.Patrol.RewindTicks),
            ("default_coins_profit", _common.Patrol.DefaultCoinsProfit));

        var start = At(Common, "default_inventory_items");
        // An item missing from the dictionary reads as 0, so leaving out the energy or the key is
        // reported like an amount that is too small.
        start.Must(_common.DefaultInventoryItems.GetValueOrDefault(InventoryItemId.CurrencyEnergy) >= economy.EnergyRoundPrice,
            "currency_energy", "not enough for a first ride");
        start.Must(_common.DefaultInventoryItems.GetValueOrDefault(InventoryItemId.KeyCommon) > 0,
            "key_common", "the lesson about chests needs a key");
        At(Common, "chest_max_equipment_on_open").MustBePositive(
            ("chest_epic", _common.ChestMaxEquipmentOnOpen.GetValueOrDefault(InventoryItemId.ChestEpic)));
        LintChest("chest_common_drop_rate", _common.ChestCommonDropRate, EquipmentConstConfig.CommonChest(false));
        LintChest("chest_epic_drop_rate", _common.ChestEpicDropRate, EquipmentConstConfig.EpicChest(false));
        foreach (string gear in _common.Chest.ChestEpicEquipmentsChain)
            MustBeGear(At(Common, "chest_config"), "chest_epic_equipments_chain", gear);
        foreach (string gear in _common.Chest.ChestRareEquipmentsChain)
            MustBeGear(At(Common, "chest_config"), "chest_rare_equipments_chain", gear);

        foreach (var (id, rung) in _talents)
        {
            At("config_talents", id).Must(Enum.IsDefined(rung.TalentType), "type", "missing");
            At("config_talents", id).MustBePositive(("value", rung.Value), ("price", rung.Price));
        }
        var prices = _talents.Values.Select(rung => rung.Price).ToList();
        // Compares the prices in the order the table yields them with a sorted copy. Equal
        // neighbours are fine: 100, 100, 200 passes, and 100, 300, 200 is reported.
        At("config_talents", "data").Must(prices.SequenceEqual(prices.Order()), "price", "a higher rung is cheaper");
    }

    /// <summary>
    /// The grades come from the caller and not from the keys of the weights, so a grade that the
    /// data forgot reads as 0 and is reported. Weights for grades outside the array are not looked
    /// at.
    /// </summary>
    private void LintChest(string name, Dictionary<GradeId, int> weights, GradeId[] grades)
    {
        foreach (var grade in grades)
            At(Common, name).MustBePositive((grade.GetMemberDescription(), weights.GetValueOrDefault(grade)));
    }

    private void LintRewards()
    {
        const string file = "config_rewards", daily = "config_daily_rewards";
        foreach (var (id, reward) in _rewards)
        {
            var at = At(file, id);
            at.Must(Enum.IsDefined(reward.RewardType), "reward_type", "missing");
            at.Must(reward.GetRewards().Count > 0, "", "gives nothing");
            at.Must(reward.GetRewards().Values.All(count => count > 0), "", "takes something away");
            // A reward of type Round must point to a known level that is no demo; its condition is
            // judged with its ladder below. For other types the condition is a level to reach.
            if (reward.RewardType == RewardTypeId.Round)
                at.MustExist(_descriptions.TryGetValue(reward.LevelId, out var level) && !level.IsDemo, "level_id", reward.LevelId);
            else
                at.Must(reward.Condition >= 2, "condition", "nobody has to reach level 1");
        }
        // GroupBy keeps the order of the table, so the conditions of a level come out as they were
        // written. Sorting them here would hide a wrong order.
        foreach (var ladder in _rewards.Values.Where(reward => reward.RewardType == RewardTypeId.Round).GroupBy(reward => reward.LevelId))
        {
            var conditions = ladder.Select(reward => reward.Condition).ToList();
            // Comparing with the distinct, sorted values asks for a strict rise: 500, 500, 1000
            // shrinks to two entries and is reported. A group has at least one member, so a last
            // condition exists.
            At(file, ladder.Key).Must(
                conditions.SequenceEqual(conditions.Distinct().Order()) && conditions[^1] >= 1_000_000,
                "condition", "they rise, and the last one is the finish");
            // The last condition marks the finish and is left out. With a road of 2000 m, 500,
            // 1500, 1000000 passes and 500, 2000, 1000000 does not. A level without sectors has
            // length 0, so its earlier distances are reported.
            float length = _levels.GetValueOrDefault(ladder.Key, []).Sum(sector => GetRoadLength(sector.SceneName));
            At(file, ladder.Key).Must(
                conditions.SkipLast(1).All(metres => metres < length), "condition", $"the road ends after {length:0} m");
        }
        foreach (string id in _descriptions.Where(level => !level.Value.IsDemo).Select(level => level.Key))
            At(file, "data").Must(_rewards.Values.Any(reward => reward.LevelId == id), "level_id", $"nothing to win in {id}");

        foreach (var (day, reward) in _days)
        {
            var at = At(daily, day);
            at.MustGive("calendar_items", reward.CalendarItems.Count, "calendar_count", reward.CalendarCount);
            at.MustGive("chest_items", reward.ChestItems.Count, "chest_count", reward.ChestCount);
            foreach (string gear in reward.CalendarEquipment.Concat(reward.ChestEquipment))
                MustBeGear(at, "equipment", gear);
        }
        // Only days with a calendar gift count; a day with just chest content does not. 28 days
        // pass, 30 do not, and 0 needs its own test since 0 % 7 is 0.
        int days = _days.Values.Count(day => day.CalendarItems.Count + day.CalendarEquipment.Count > 0);
        At(daily, "data").Must(days > 0 && days % 7 == 0, "calendar_items", $"{days} days do not make whole weeks");
        At(daily, "data").Must(_days.Values.Count(day => day.ChestItems.Count + day.ChestEquipment.Count > 0) >= 5,
            "chest_items", "the track has five chests");
    }

    private void LintShop()
    {
        const string file = "config_shop";
        foreach (var (id, offer) in _shop)
        {
            var at = At(file, id);
            MustHaveText(at, "shop_item_id", $"shop_item_{id}");
            at.Must(offer.SectionId != ShopSectionId.Undefined, "section_id", "in no section");
            at.Must(offer.Price == 0 || offer.PriceType != InventoryItemId.Undefined, "price_type", "a price without a currency");
            at.MustBePositive(("quantity", offer.Quantity));
            at.MustExist(offer.ConditionRewardId == "" || _rewards.ContainsKey(offer.ConditionRewardId),
                "condition_reward_id", offer.ConditionRewardId);
            at.Must(offer.ReceiveItems.Distinct().Count() == offer.ReceiveItems.Count,
                "receive_items", "of an item that comes twice only the last count stays");
            // A free offer needs a limit: an advert, a pause in days, or a quantity of 1. Price 0
            // with quantity 3 and neither of the others is reported.
            at.Must(offer.Price > 0 || offer.IsAds || offer.CooldownDays > 0 || offer.Quantity == 1,
                "price", $"free, {offer.Quantity} times without a pause");
            at.MustGive("receive_items", offer.ReceiveItems.Count, "receive_count", offer.ReceiveCount);
            at.MustPair("receive_equipment", offer.ReceiveEquipment.Count, "receive_grade", offer.ReceiveGrade.Count);
            at.Must(offer.ReceiveGrade.TrueForAll(grade => Enum.IsDefined((GradeId)grade)), "receive_grade", "no such grade");
            at.Must(offer.SectionId == ShopSectionId.Season || offer.ReceiveItems.Count + offer.ReceiveEquipment.Count > 0,
                "receive_items", "buys nothing");
            at.Must(
                offer.SectionId is not (ShopSectionId.Gems or ShopSectionId.Coins or ShopSectionId.Chests) || offer.ReceiveItems.Count > 0,
                "receive_items", "its card shows an item, not gear");
            foreach (string gear in offer.ReceiveEquipment)
                at.MustExist(_equipment.ContainsKey(gear), "receive_equipment", gear);
        }
        // If the offer is missing, its section is null and the comparison false, so this covers
        // both an absent record and one in the wrong section.
        At(file, "season_01").MustExist(_shop.GetValueOrDefault("season_01")?.SectionId == ShopSectionId.Season, "section_id", "season_01");

        // Rewards in coins grow with each level won. Even at the end of the campaign, the gems that coins can buy must cost more
        // than they are worth.
        int levels = _descriptions.Values.Count(level => !level.IsDemo);
        // A multiplier of 0.1 and 10 levels won give 1 + 0.1 * 10 = 2, twice the coins.
        double growth = 1 + _common.RoundCommon.CoinsProfitLevelMultiplier * levels;
        // The cheapest gem in coins. Sold keeps offers with exactly one kind of item and adds the
        // bonus to its count, so 100 gems with a BonusFactor of 0.5 count as 150; at 3000 coins
        // each costs 20. Without such an offer the limit is the largest double, which leaves the
        // loop below nothing to report.
        double coinsForGem = Sold(InventoryItemId.CurrencyGems, InventoryItemId.CurrencyCoins)
            .Select(sale => sale.Offer.Price / sale.Count)
            .DefaultIfEmpty(double.MaxValue)
            .Min();
        foreach (var (offer, count) in Sold(InventoryItemId.CurrencyCoins, InventoryItemId.CurrencyGems))
        {
            // Coins gained per gem spent must stay below the coins paid per gem. 500 coins for 50
            // gems with a growth of 2 yield 20 a gem; if gems can be had at 20 coins, this is
            // reported, since breaking even is not enough.
            At(file, offer.ShopItemId).Must(count * growth / offer.Price < coinsForGem,
                "receive_count", $"with all {levels} levels won, these coins buy more gems than they cost");
        }

        (string Group, InventoryItemId Key)[] chests = [("chest_rare", InventoryItemId.KeyCommon), ("chest_epic", InventoryItemId.KeyEpic)];
        // Both groups must offer three ways to pay: an advert with a pause, one key, and gems. A
        // group name that matches no offer fails all three checks.
        foreach (var (group, key) in chests)
        {
            var offers = _shop.Values.Where(offer => offer.ShopGroupId == group).ToList();
            var at = At(file, group);
            at.Must(offers.Exists(offer => offer.IsAds && offer.CooldownDays > 0), "is_ads", "no offer for an advert");
            at.Must(offers.Exists(offer => offer.PriceType == key && offer.Price == 1), "price_type", "no offer for one key");
            at.Must(offers.Exists(offer => offer.PriceType == InventoryItemId.CurrencyGems), "price_type", "no offer for gems");
        }
    }

    /// <summary>Shop offers that sell one currency for another.</summary>
    private IEnumerable<(ShopConfig Offer, double Count)> Sold(InventoryItemId what, InventoryItemId price) => _shop.Values
        .Where(offer => offer.PriceType == price && offer.Price > 0 && offer.ReceiveItems is [var item] && item == what)
        .Select(offer => (offer, offer.ReceiveCount[0] * (1.0 + offer.BonusFactor)));
}
