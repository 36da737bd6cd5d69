/*
 * Offers one chest in up to three ways: for an advert, for a key or for a currency. Setup sorts
 * the chest's offers into one field per way and calls ReDraw, which decides from the stock whether
 * the advert button or a countdown shows. Update keeps the price buttons and the countdown current
 * between redraws. Open hands a purchase to the shop module, unless SetSpecificReward has stored
 * an item for it.
 */
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.Analytics;
using Game.Client.Lobby;
using Game.Client.Tutorial;

namespace Game.Client;

/// <summary>A chest in the shop. It can be opened for an advert from time to time, for a key, or for gems.</summary>
public sealed partial class ShopChestItemWidget : UIObject
{
    private EquipmentItem? _specificReward;
    [FromContext] private readonly LobbyLifecycleModule _lifecycleModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly ShopModule _shopModule = null!;
    private readonly IClientContext _context;
    private readonly LocalizationTools _localizationTools;
    private readonly bool _withGuaranteedReward;
    private ShopConfig? _configAds;
    private ShopConfig? _configKey;
    private ShopConfig? _configCurrency;
    private InventoryItemId _mainItem;
    private bool _isFreeTimer;
    /// <summary>
    /// The seconds last written to the label, so that Update sets the text only when they change.
    /// ReDraw puts back -1 to have it written again.
    /// </summary>
    private long _lastFreeTimer = -1;

    public ShopChestItemWidget(string name, string picture, Color color, bool withGuaranteedReward, IClientContext context) : base(name)
    {
        context.Fill(this);
        (_context, _withGuaranteedReward, _localizationTools) = (context, withGuaranteedReward, new LocalizationTools(context));
        Build(picture, color);
    }

    public Button ButtonBuyKey => _buttonBuyKey.Button;

    /// <summary>Sets what the next opening contains, instead of something random.</summary>
    public void SetSpecificReward(EquipmentItem item) => _specificReward = item;

    public void Setup(List<ShopConfig> configs)
    {
        foreach (ShopConfig config in configs)
        {
            // Each offer overwrites this, so the last one in the list decides which item the
            // counter and the opening count refer to.
            _mainItem = config.GetMainItem();
            _labelTitle.Text = _localizationModule.Translate(config.Title);
            if (config.IsAds)
            {
                _configAds = config;
                continue;
            }
            // Whatever is neither an advert nor a key lands in the currency slot. A second offer
            // of the same kind replaces the first.
            bool isKey = config.PriceType.IsKey();
            if (isKey)
                _configKey = config;
            else
                _configCurrency = config;
            (isKey ? _buttonBuyKey : _buttonBuyCurrency).SetPrice(config.PriceType, config.Price);
        }
        ReDraw();
    }

    public void ReDraw()
    {
        // Without an advert offer this is false and _isFreeTimer becomes true, but Update stops at
        // the missing offer, so no countdown appears.
        bool isFree = _configAds != null && !_shopModule.IsOutOfStock(_configAds);
        _buttonAds.IsActive = isFree;
        (_isFreeTimer, _lastFreeTimer, _labelTimer.Text) = (!isFree, -1, "");
        int opensToMax = _inventoryModule.ChestOpensToMax(_mainItem);
        _labelCounter.Text = _withGuaranteedReward
            ? _localizationModule.Translate(opensToMax == 1 ? "[shop_chest_guaranteed_next]" : "[shop_chest_guaranteed_reward]", opensToMax)
            : "";
        UpdateButtons();
        Update();
    }

    /// <summary>Shows the time until the next free opening. When it is over, the button appears at once.</summary>
    public void Update()
    {
        UpdateButtons();
        if (!_isFreeTimer || _configAds == null)
            return;
        long left = _shopModule.GetCooldownLeft(_configAds);
        if (left == _lastFreeTimer)
            return;
        _lastFreeTimer = left;
        if (left > 0)
        {
            _labelTimer.Text = _localizationModule.Translate("[shop_chest_free_timer]",
                _localizationTools.ConvertToLocalizedString(TimeSpan.FromSeconds(left)));
        }
        else
            ReDraw();
    }

    private void UpdateButtons()
    {
        bool hasKey = _configKey != null && _shopModule.CanPay(_configKey);
        // At most one price button shows. A key offer the player can pay wins; otherwise the
        // currency button shows, and an unpayable key offer appears only if there is no currency
        // offer.
        bool isKeyShown = hasKey || _configCurrency == null;
        _buttonBuyKey.IsActive = _configKey != null && isKeyShown;
        _buttonBuyCurrency.IsActive = !isKeyShown;
        if (hasKey)
            _shakeElement.Play();
        else
            _shakeElement.Stop();
    }

    private void Open(ShopConfig config)
    {
        if (_specificReward == null)
        {
            _shopModule.ProcessComplete(config, _context);
            return;
        }
        // A stored item skips ProcessComplete, so the count and both events are handled here.
        // Clearing it afterwards limits it to a single opening.
        _inventoryModule.CountOpening(_mainItem);
        _lifecycleModule.ShowChest(config.GetChestColor(), [_specificReward], []);
        _specificReward = null;
        new TutorialChestOpenedEvent().Launch();
        new AnalyticsEvent.ChestOpen(config.ShopItemId).Launch();
    }
}
