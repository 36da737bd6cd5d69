using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Analytics;
using Game.Client.Season;
using Game.Client.Tutorial;

namespace Game.Client;

/// <summary>Decides which offers are shown and available, and handles purchases.</summary>
public class ShopModule : IClientContextModule
{
    public const string ChestRareGroup = "chest_rare";
    public const string ChestEpicGroup = "chest_epic";
    public const int SecondsInDay = 86400;

    [FromContext] private readonly AdsModule _adsModule = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly SeasonModule _seasonModule = null!;
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    private IClientContext _context = null!;
    private ShopData _shopData = null!;
    private ShopConfigStorage _configStorage = null!;
    private CommonConfig _commonConfig = null!;
    private int _freebies = int.MaxValue;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        return Task.CompletedTask;
    }

    public List<ShopConfig> GetItems(ShopSectionId sectionId) => sectionId switch
    {
        ShopSectionId.Gems or ShopSectionId.Coins => GetCommonItems(sectionId),
        ShopSectionId.Progress or ShopSectionId.Special => GetOfferItems(sectionId),
        ShopSectionId.Chests => GetChestItems(),
        _ => throw new ArgumentOutOfRangeException(nameof(sectionId), sectionId, null),
    };

    /// <summary>The offers of a section: of each group the first that is available.</summary>
    public List<ShopConfig> GetCommonItems(ShopSectionId sectionId)
    {
        List<ShopConfig> items = [];
        foreach (ShopConfig config in GetOfferItems(sectionId))
        {
            if (!IsGroupExist(items, config.ShopGroupId))
                items.Add(config);
        }
        return items;
    }

    public List<ShopConfig> GetOfferItems(ShopSectionId sectionId) =>
        [.. _configStorage.GetSectionConfigs(sectionId).Where(config => IsOnShow(config) && !IsOutOfStock(config))];

    /// <summary>The chests of the shop, also those that can't be bought at the moment.</summary>
    public List<ShopConfig> GetChestItems() => [.. _configStorage.GetSectionConfigs(ShopSectionId.Chests).Where(IsOnShow)];

    public ShopConfig? GetConfig(string shopItemId) => _configStorage.GetConfig(shopItemId);

    public static bool IsGroupExist(List<ShopConfig> list, string groupId) => list.Exists(config => config.ShopGroupId == groupId);

    /// <summary>Whether the player has earned the reward that the offer requires.</summary>
    public bool IsConditionFitted(ShopConfig config) =>
        string.IsNullOrEmpty(config.ConditionRewardId)
        || (_campaignModule.GetRoundReward(config.ConditionRewardId) is { } reward
            && (_campaignModule.IsClaimed(reward) || _campaignModule.CanClaimReward(reward)));

    public bool IsOutOfStock(ShopConfig config) =>
        config.CooldownDays * SecondsInDay != 0
            ? GetSecondsCooldown(config) > 0
            : _shopData.GetPurchaseTotalCount(config.ShopItemId) >= config.Quantity;

    public bool IsUnlockedForPurchase(ShopConfig config) => true;

    /// <summary>Seconds until the offer is available again. Also resets the number of purchases when that time is over.</summary>
    public long GetSecondsCooldown(ShopConfig config)
    {
        (int count, long elapsed) = _shopData.GetPurchaseBufferInfo(config.ShopItemId);
        if (count < config.Quantity)
            return 0;
        long cooldown = GetCooldown(config);
        if (elapsed < cooldown)
            return cooldown - elapsed;
        _shopData.ResetPurchaseBuffer(config.ShopItemId);
        return 0;
    }

    /// <summary>Seconds until the cooldown since the last purchase is over, even if more can be bought before.</summary>
    public long GetCooldownLeft(ShopConfig config) =>
        Math.Max(0, GetCooldown(config) - _shopData.GetPurchaseBufferInfo(config.ShopItemId).Elapsed);

    /// <summary>The price as shown on the button.</summary>
    public string GetLocalizedRealPrice(ShopConfig config, float factor) => $"{(int)(config.Price * factor)}";

    public bool CanPay(ShopConfig config) => _inventoryModule.GetItem(config.PriceType) >= config.Price;

    public void Purchase(ShopConfig config, IClientContext localContext)
    {
        // The cards of chests take the price themselves, because there are several ways to pay.
        if (config.SectionId == ShopSectionId.Chests)
            Log.Error("do not purchase chest here");
        else
            ProcessPurchase(config, localContext).Forget();
    }

    public Task ProcessPurchase(ShopConfig config, IClientContext localContext)
    {
        if (IsFreebie(config))
        {
            ProcessComplete(config, localContext);
        }
        else if (!CanPay(config))
        {
            localContext.ShowNotEnoughNotification(config.PriceType);
            localContext.Get<ILobby>()!.SwitchToShop(config.PriceType);
        }
        else
        {
            _inventoryModule.AddItem(config.PriceType, -config.Price, Source.Shop);
            ProcessComplete(config, localContext);
        }
        return Task.CompletedTask;
    }

    /// <summary>Gives the player what he has paid for.</summary>
    public void ProcessComplete(ShopConfig config, IClientContext localContext)
    {
        // An advert can end when a ride has begun already. The offer then waits for the player's return.
        if (_context.Application.LocalContext.Get<ILobby>() == null)
            return;
        Dictionary<InventoryItemId, int> items = config.GetItems(true, this);
        List<EquipmentItem> equipment = config.GetEquipment(_context);
        switch (config.SectionId)
        {
            case ShopSectionId.Chests:
                localContext.Get<ILobby>()!.ShowChest(config.GetChestColor(), equipment, items);
                new TutorialChestOpenedEvent().Launch();
                new AnalyticsEvent.ChestOpen(config.ShopItemId).Launch();
                new ShopChestPurchasedEvent(config).Launch();
                break;
            case ShopSectionId.Season:
                _seasonModule.ActivatePremium(config.ShopItemId);
                break;
            default:
                localContext.Get<ILobby>()!.ShowRewards(Source.Shop, equipment, items);
                break;
        }
        _shopData.SetPurchaseComplete(config.ShopItemId);
        new ShopUpdatedEvent().Launch();
        new ShopPurchasedEvent().Launch();
    }

    public bool HasAnyKeys() =>
        _inventoryModule.GetItem(InventoryItemId.KeyEpic) != 0 || _inventoryModule.GetItem(InventoryItemId.KeyCommon) != 0;

    /// <summary>Whether something can be had for free, for an advert or for a key.</summary>
    /// <param name="checkAds">Whether offers for an advert count only if an advert is ready.</param>
    public bool IsAnyFreebie(bool checkAds)
    {
        bool hasAds = !checkAds || _adsModule.CanShow(AdsType.Reward);
        IEnumerable<ShopConfig> currencies = GetCommonItems(ShopSectionId.Coins).Concat(GetCommonItems(ShopSectionId.Gems));
        return currencies.Any(config => config.IsFree() || (config.IsAds && hasAds))
            || GetChestItems().Any(config => !IsOutOfStock(config) && ((config.IsAds && hasAds) || IsPaidByOwnedKey(config)));
    }

    /// <summary>The free offer that will be available first.</summary>
    public (ShopConfig? Config, long Seconds) GetMinCooldownForFreeItem()
    {
        ShopSectionId[] sections =
            [ShopSectionId.Special, ShopSectionId.Progress, ShopSectionId.Chests, ShopSectionId.Coins, ShopSectionId.Gems];
        return sections
            .SelectMany(_configStorage.GetSectionConfigs)
            .Where(config => IsFreebie(config) && IsOnShow(config) && IsOutOfStock(config))
            .Select(config => ((ShopConfig?)config, GetSecondsCooldown(config)))
            .Where(offer => offer.Item2 > 0)
            .DefaultIfEmpty((null, 0))
            .MinBy(offer => offer.Item2);
    }

    /// <summary>Increases an offer's coins with the player's progress, because prices rise too.</summary>
    public int GetCoinsWithCompletedLevelsProfit(int coins) =>
        _campaignModule.AddLevelsProfit(coins, _commonConfig.RoundCommon.CoinsProfitLevelMultiplier);

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        _commonConfig = _context.GetCommonConfig();
        _configStorage = _context.GetShopConfigStorage();
        _shopData = _profileModule.Shop;
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
    }

    /// <summary>
    /// Lets the shop and its badge show a free offer as soon as its cooldown is over. Others wait for the next change, because a whole
    /// section that appears moves the page under the player's finger.
    /// </summary>
    private void OnUpdate(float delta)
    {
        if (!_timer.IsSecond(true))
            return;
        int before = _freebies;
        _freebies = _configStorage.Data.Values.Count(config => IsFreebie(config) && !IsOutOfStock(config));
        if (_freebies > before)
            new ShopUpdatedEvent().Launch();
    }

    private bool IsOnShow(ShopConfig config) => !config.IsDisabled && IsConditionFitted(config);

    private static bool IsFreebie(ShopConfig config) => config.IsAds || config.IsFree();

    private bool IsPaidByOwnedKey(ShopConfig config) => config.PriceType.IsKey() && CanPay(config);

    private static long GetCooldown(ShopConfig config) => (long)(config.CooldownDays * SecondsInDay);
}
