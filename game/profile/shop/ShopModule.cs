using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Engine;
using Game.Client.Analytics;
using Game.Client.Lobby;
using Game.Client.Season;
using Game.Client.Tutorial;

namespace Game.Client;

/// <summary>Which offers are on show and in stock, how they are paid, and what happens then.</summary>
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
    private IClientContext _context = null!;
    private ShopData _shopData = null!;
    private ShopConfigStorage _configStorage = null!;
    private CommonConfig _commonConfig = null!;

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

    /// <summary>One offer of each group: the first that is in stock.</summary>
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

    /// <summary>Chests stay on show while they cool down.</summary>
    public List<ShopConfig> GetChestItems() => [.. _configStorage.GetSectionConfigs(ShopSectionId.Chests).Where(IsOnShow)];

    public ShopConfig? GetConfig(string shopItemId) => _configStorage.GetConfig(shopItemId);

    public static bool IsGroupExist(List<ShopConfig> list, string groupId) => list.Exists(config => config.ShopGroupId == groupId);

    /// <summary>The round reward that opens the offer has been earned.</summary>
    public bool IsConditionFitted(ShopConfig config) =>
        string.IsNullOrEmpty(config.ConditionRewardId)
        || (_campaignModule.GetRoundReward(config.ConditionRewardId) is { } reward
            && (_campaignModule.IsClaimed(reward) || _campaignModule.CanClaimReward(reward)));

    public bool IsOutOfStock(ShopConfig config) =>
        config.CooldownDays * SecondsInDay != 0
            ? GetSecondsCooldown(config) > 0
            : _shopData.GetPurchaseTotalCount(config.ShopItemId) >= config.Quantity;

    public bool IsUnlockedForPurchase(ShopConfig config) => true;

    /// <summary>Until the offer is back in stock. A cycle that is over ends when somebody looks.</summary>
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

    /// <summary>Since the last purchase, however many are left in the cycle.</summary>
    public long GetCooldownLeft(ShopConfig config) =>
        Math.Max(0, GetCooldown(config) - _shopData.GetPurchaseBufferInfo(config.ShopItemId).Elapsed);

    /// <summary>The price as it stands on the button. Nothing is sold for real money.</summary>
    public string GetLocalizedRealPrice(ShopConfig config, float factor) => $"{(int)(config.Price * factor)}";

    public void Purchase(ShopConfig config, IClientContext localContext)
    {
        // Their cards take the price themselves, in one of several ways.
        if (config.SectionId == ShopSectionId.Chests)
            Log.Error("do not purchase chest here");
        else
            ProcessPurchase(config, localContext).Forget();
    }

    public Task ProcessPurchase(ShopConfig config, IClientContext localContext)
    {
        if (config.IsAds || config.IsFree())
        {
            ProcessComplete(config, localContext);
        }
        else if (_inventoryModule.GetItem(config.PriceType) < config.Price)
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

    /// <summary>Hands over what has been paid for.</summary>
    public void ProcessComplete(ShopConfig config, IClientContext localContext)
    {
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

    /// <summary>Something can be had for nothing, an advert or a key.</summary>
    /// <param name="checkAds">Adverts count only while one is ready.</param>
    public bool IsAnyFreebie(bool checkAds)
    {
        bool hasAds = !checkAds || _adsModule.CanShow(AdsType.Reward);
        return GetCommonItems(ShopSectionId.Coins).Concat(GetCommonItems(ShopSectionId.Gems)).Any(config => config.IsFree() || (config.IsAds && hasAds))
            || GetChestItems().Any(config => !IsOutOfStock(config) && ((config.IsAds && hasAds) || IsPaidByOwnedKey(config)));
    }

    /// <summary>The free offer that will be back first.</summary>
    public (ShopConfig? Config, long Seconds) GetMinCooldownForFreeItem()
    {
        ShopSectionId[] sections = [ShopSectionId.Special, ShopSectionId.Progress, ShopSectionId.Chests, ShopSectionId.Coins, ShopSectionId.Gems];
        return sections
            .SelectMany(_configStorage.GetSectionConfigs)
            .Where(config => (config.IsAds || config.IsFree()) && IsOnShow(config) && IsOutOfStock(config))
            .Select(config => ((ShopConfig?)config, GetSecondsCooldown(config)))
            .Where(offer => offer.Item2 > 0)
            .DefaultIfEmpty((null, 0))
            .MinBy(offer => offer.Item2);
    }

    /// <summary>Coins are worth less the further the player has come, so offers grow with him.</summary>
    public int GetCoinsWithCompletedLevelsProfit(int coins) =>
        _campaignModule.AddLevelsProfit(coins, _commonConfig.RoundCommon.CoinsProfitLevelMultiplier);

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        _commonConfig = _context.GetCommonConfig();
        _configStorage = _context.GetShopConfigStorage();
        _shopData = _profileModule.Shop;
    }

    private bool IsOnShow(ShopConfig config) => !config.IsDisabled && IsConditionFitted(config);

    private bool IsPaidByOwnedKey(ShopConfig config) =>
        config.PriceType.IsKey() && _inventoryModule.GetItem(config.PriceType) >= config.Price;

    private static long GetCooldown(ShopConfig config) => (long)(config.CooldownDays * SecondsInDay);
}
