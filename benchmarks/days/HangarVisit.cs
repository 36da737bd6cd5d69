using Core.Client.Context;
using Core.Util;
using Driver;
using Game.Client;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Benchmarks.Days;

/// <summary>
/// Plays what a player does in the hangar between two rides, with the real buttons: takes rewards, equips, merges, levels up,
/// learns and buys. What the windows show is compared with what the player then owns.
/// </summary>
/// <param name="pressed">Called after each action.</param>
public sealed class HangarVisit(Player player, DayRecord day, Action? pressed = null)
{
    private const int Swipes = 12, MostTaps = 60;
    private const string Settled = "seconds 2.5", Moment = "frames 20";

    /// <summary>Windows with rewards, which cover everything else until they are closed.</summary>
    private static readonly string[] Gifts =
    [
        "LobbyItemsRewardsWindow", "LobbyExperienceRewardsWindow", "ChestWindow",
        "MergeBatchAnimationWindow", "MergeSingleAnimationWindow", "RateWindow",
    ];

    /// <summary>The offers for which the player saves gems, in this order; after the first one comes the next vehicle.</summary>
    private static readonly string[] Offers = ["special_starter", "progress_week"];

    /// <summary>What the last press has cost, without the rewards that came before and after it.</summary>
    private int _paidCoins, _paidGems;

    private static IClientContext Game => Application.Instance!.GlobalContext;

    private static EquipmentModule Equipment => Game.Get<EquipmentModule>()!;

    private static TalentsModule Talents => Game.Get<TalentsModule>()!;

    /// <summary>
    /// The number of things equipped, merged, levelled up, learned, opened or claimed. The patrol doesn't count, because it
    /// always has a few coins.
    /// </summary>
    public int Done { get; private set; }

    public void Live()
    {
        TakeGifts();
        TakeRoadRewards();
        TakeSeason();
        Shop();
        // After two of three rides all coins are spent on equipment.
        if (day.Rides % 3 == 2)
            Learn();
        Tinker();
        Learn();
        SaveUp();
        // The free coins for an advert are taken only when nothing can be paid otherwise.
        while (Done == 0 && TakeFree("coins_pocket"))
        {
            Tinker();
            Learn();
        }
        Open("flag");
    }

    private static int Coins => Game.Get<InventoryModule>()!.GetItem(InventoryItemId.CurrencyCoins);

    private static int Gems => Game.Get<InventoryModule>()!.GetItem(InventoryItemId.CurrencyGems);

    private void TakeRoadRewards()
    {
        Open("flag");
        if (Game.Get<PatrolModule>()!.CanClaim() && Tap("LobbyBattleWidget", "patrol"))
        {
            TapAll("PatrolWindow", "claim");
            Tap("PatrolWindow", "close");
        }
        if (Game.Get<CampaignModule>()!.GetUncollectedRewardsCount() > 0 && Tap("LobbyBattleWidget", "gift"))
        {
            Done += TapAll("LobbyRoundRewardsWindow", "claim");
            Tap("LobbyRoundRewardsWindow", "close");
        }
        if (Game.Get<CarnivalModule>() is { IsActive: true } carnival && carnival.HasAnyNotification()
            && Tap("LobbyBattleWidget", "carnival"))
        {
            foreach (Tab tab in ScreenReader.Pressable("CarnivalWindow").OfType<Tab>().ToList())
            {
                player.Press(tab);
                player.Do(Moment);
                Done += TapAll("CarnivalWindow", "claim");
            }
            foreach (int points in CarnivalChests())
                Tap("CarnivalWindow", $"chest_{points}", mustBeThere: false);
            Tap("CarnivalWindow", "close");
        }
    }

    private static List<int> CarnivalChests() =>
        [.. Game.GetCarnivalRewardsConfigStorage().Data.Values
            .Select(chest => chest.Points)
            .Where(Game.Get<CarnivalModule>()!.IsChestAvailable)];

    private void TakeSeason()
    {
        if (!Open("season"))
            return;
        Done += TapAll("SeasonWindow", "claim");
        TapAll("SeasonWindow", "next_round");
        SwapLastMission();
        if (Tap("SeasonWindow", "[season_tab_rewards]"))
            Done += TapAll("SeasonWindow", "claim");
        if (!Tap("SeasonWindow", "[season_tab_daily]"))
            return;
        List<string> presents = [.. ScreenReader.Pressable("SeasonWindow")
            .Select(thing => thing.Name)
            .Where(name => name.StartsWith("day_", StringComparison.Ordinal))];
        foreach (string present in presents)
            Tap("SeasonWindow", present);
    }

    /// <summary>Replaces the last open mission by another, for an advert; the next list only comes when all are done.</summary>
    private void SwapLastMission()
    {
        QuestCategory today = Game.Get<QuestModule>()!.GetCategory(QuestCategoryId.Daily);
        if (today.Tasks.Where(task => !today.IsTaskClaimed(task)).ToList() is [var last] && today.CanChangeTask(last)
            && Tap("SeasonWindow", "swap"))
        {
            Tap("SeasonWindow", "swap");
        }
    }

    /// <summary>Takes all offers that cost nothing, an advert or a key.</summary>
    private void Shop()
    {
        if (!Game.Get<ShopModule>()!.IsAnyFreebie(true) || !Open("shop"))
            return;
        Done += TapAll("ShopWindow", "key") + TapAll("ShopWindow", "advert");
        TakeFree("gems_handful");
        TakeFree("gems_bucket");
    }

    /// <summary>Takes one free offer; the others are kept for when they are needed more.</summary>
    private bool TakeFree(string offer)
    {
        ShopModule shop = Game.Get<ShopModule>()!;
        return shop.GetConfig(offer) is { } config && !shop.IsOutOfStock(config) && Open("shop") && TapAll("ShopWindow", offer, 1) > 0;
    }

    private void Tinker()
    {
        if (!Open("garage"))
            return;
        while (FindBetter() is { } better
            && Tap("LobbyEquipmentWidget", $"equipment_item_{better.ItemId}") && Tap("EquipmentItemWindow", "equip"))
        {
            Done++;
        }
        if (Equipment.HasAnyMerge() && Tap("LobbyEquipmentWidget", "merge"))
        {
            while (Equipment.HasAnyMerge() && Tap("LobbyMergeWindow", "merge_all"))
                Done++;
            Tap("LobbyMergeWindow", "back");
        }
        foreach (EquipmentItem item in Equipment.GetAllEquipments().Values.OrderBy(item => item.Level).ToList())
            LevelUp(item);
    }

    private static EquipmentItem? FindBetter() => Game.Get<InventoryModule>()!.EquipmentItems.OrderByDescending(item => item.Grade)
        .FirstOrDefault(item => Equipment.GetConfig(item) is { } config
            && (!Equipment.IsEquipmentInSlot(config.EquipmentType) || Equipment.IsEquipmentBetter(config.EquipmentType, item)));

    private void LevelUp(EquipmentItem item)
    {
        if (!Equipment.CanLevelUp(item) || !Tap("LobbyEquipmentWidget", $"equipment_item_{item.ItemId}"))
            return;
        while (Equipment.CanLevelUp(item))
        {
            int price = Equipment.GetPriceCoins(item);
            if (!Tap("EquipmentItemWindow", "level_up"))
                break;
            Expect(price, _paidCoins, "coins for a level-up");
            Done++;
        }
        Tap("EquipmentItemWindow", "close");
    }

    private void Learn()
    {
        if (!Talents.CanLeanAnyTalents() || !Open("talents"))
            return;
        while (Talents.CanLeanAnyTalents())
        {
            int next = Talents.LearnedTalents, price = Talents.GetPrice(next), spent = SpentOnTalents;
            if (!ScreenReader.Pressable("TalentsWindow").Any(thing => thing.Name == "learn") && !Tap("TalentsWindow", $"talent_{next}"))
                break;
            if (!Tap("TalentsWindow", "learn"))
                break;
            player.Do(Settled);
            Expect(price, SpentOnTalents - spent, "coins for a lesson");
            Expect(next + 1, Talents.LearnedTalents, "talents after a lesson");
            Done++;
        }
    }

    private int SpentOnTalents => day.CoinsSpent.GetValueOrDefault(Source.Talents);

    /// <summary>Spends gems on the next vehicle and the season's better rewards, and on crates when they are cheap.</summary>
    private void SaveUp()
    {
        foreach (string offer in Offers)
        {
            if (Game.Get<ShopModule>() is { } shop && shop.GetConfig(offer) is { } config
                && !shop.IsOutOfStock(config) && shop.IsConditionFitted(config)
                && Gems >= config.Price && Open("shop"))
            {
                Buy("ShopWindow", offer, config.Price);
            }
        }
        VehicleConfig? vehicle = Game.GetVehicleConfigStorage().GetSorted().Values
            .FirstOrDefault(vehicle => !Equipment.IsVehicleUnlocked(vehicle.VehicleId));
        if (vehicle == null || Gems < vehicle.PriceGems || !Open("garage") || !Tap("LobbyEquipmentWidget", "vehicles"))
            return;
        Tap("LobbyHangarWindow", vehicle.VehicleId.GetMemberDescription());
        Tap("LobbyHangarWindow", "unlock");
        Buy("LobbyHangarUnlockWindow", "buy", vehicle.PriceGems, vehicle.VehicleId.GetMemberDescription());
        if (ScreenReader.IsOpen("LobbyHangarWindow"))
            Tap("LobbyHangarWindow", "back");
    }

    private void Buy(string window, string name, int price, string? what = null)
    {
        if (!Tap(window, name))
            return;
        Expect(price, _paidGems, $"gems for {what ?? name}");
        day.Purchases.Add(what ?? name);
        Done++;
    }

    private bool Open(string tab)
    {
        TakeGifts();
        return ScreenReader.Pressable("LobbyInterfaceWidget").Any(thing => thing.Name == tab) && Tap("LobbyInterfaceWidget", tab);
    }

    private int TapAll(string window, string name, int most = MostTaps)
    {
        int count = 0;
        while (count < most && Tap(window, name, mustBeThere: false))
            count++;
        if (count == MostTaps)
            day.Faults.Add($"{name} of {window} can be pressed for ever");
        return count;
    }

    /// <summary>Presses a button, after scrolling to it if necessary, and takes the rewards that this brings.</summary>
    private bool Tap(string window, string name, bool mustBeThere = true)
    {
        for (int swipe = 0; swipe < Swipes; swipe++)
        {
            // Take them first: a swipe would close such a window before it is checked.
            TakeGifts();
            if (ScreenReader.Pressable(window).FirstOrDefault(thing => thing.Name == name) is { } thing)
            {
                (int coins, int gems) = (Coins, Gems);
                if (!player.Press(thing).IsGood)
                    continue;
                player.Do(Moment);
                (_paidCoins, _paidGems) = (coins - Coins, gems - Gems);
                pressed?.Invoke();
                TakeGifts();
                return true;
            }
            // Long lists only contain what is visible, so the button may appear by scrolling.
            if (!mustBeThere && ScreenReader.Find(name) == null)
                break;
            float way = ScreenReader.Find(name) is { } found
                ? Math.Clamp(0.35f - found.Rect.ScreenCenter.Y / Engine.Screen.Height, -0.25f, 0.25f)
                : 0.12f;
            player.Do("touch 0.02 0.3");
            player.Do(FormattableString.Invariant($"move 0.02 {0.3f + way} 0.2"));
            player.Do("seconds 0.2");
            player.Do("release");
            player.Do(Moment);
        }
        if (mustBeThere)
            day.Faults.Add($"{name} of {window} cannot be pressed ({string.Join(' ', ScreenReader.OpenWindows())})");
        return false;
    }

    /// <summary>Closes all windows with rewards, and checks that the player got everything they show.</summary>
    private void TakeGifts()
    {
        for (int i = 0; i < MostTaps; i++)
        {
            string? window = ScreenReader.OpenWindows().LastOrDefault(name => Gifts.Contains(name) || name == "PendingWindow");
            if (window == null)
                return;
            player.Do(Moment);
            if (ScreenReader.Pressable(window).FirstOrDefault(thing => thing.Name is "close" or "later") is not { } close)
                continue;
            PossessionCounts before = PossessionCounts.Now(), shown = Read(window);
            player.Press(close);
            pressed?.Invoke();
            player.Do(Settled);
            PossessionCounts after = PossessionCounts.Now();
            // Energy also rises with time, so it can't be compared.
            foreach ((string name, int count) in shown.Where(item => item.Key != "currency_energy"))
                Expect(count, after.Since(before, name), $"{name} from {window}");
        }
        string? cover = ScreenReader.Find("close") is { } last ? ScreenReader.Cover(last) : "nothing to press";
        string windows = string.Join(' ', ScreenReader.OpenWindows());
        day.Faults.Add($"there is no end of windows: {windows}; over the last one: {cover ?? "nothing"}");
    }

    private static PossessionCounts Read(string window)
    {
        var shown = new PossessionCounts();
        if (window.StartsWith("Merge", StringComparison.Ordinal))
            return shown;
        var cards = new List<ItemWidget>();
        ScreenReader.Window(window)!.GetInChildren(cards, includeInactive: true);
        foreach (ItemWidget card in cards)
        {
            (string name, int count) = card is InventoryItemWidget item
                ? (PossessionCounts.NameOf(item.ItemId.GetMemberDescription()), item.Count)
                : (PossessionCounts.Gear, 1);
            if (card is not VehicleItemRewardWidget)
                shown[name] = shown.Of(name) + count;
        }
        return shown;
    }

    private void Expect(int wanted, int found, string what)
    {
        if (wanted != found)
            day.Faults.Add($"{what}: {found}, but the window said {wanted}");
    }
}
