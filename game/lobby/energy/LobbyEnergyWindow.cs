using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>Sells energy for gems or an advert.</summary>
[Window(WindowItemType.Popup)]
public sealed partial class LobbyEnergyWindow : Window
{
    private const InventoryItemId ItemPrice = InventoryItemId.CurrencyGems;

    [FromContext] private readonly CurrencyModule _currencyModule = null!;
    [FromContext] private readonly TransactionModule _transactionModule = null!;
    private BuyButton _buttonBuy = null!;
    private AdsButton _buttonAds = null!;
    private Caption _labelEnergyForGems = null!;
    private Caption _labelEnergyForAds = null!;
    private CommonConfig.EconomyConfig _economyConfig = null!;

    protected override void OnShow(IWindowArgs? args)
    {
        _economyConfig = Context.GetCommonConfig().Economy;
        _buttonBuy.Setup(Context, ItemPrice, _economyConfig.EnergyPriceGems, Source.Energy);
        _buttonAds.Setup(Context, Source.Energy);
        _labelEnergyForGems.Text = $"+{_economyConfig.EnergyForGems}";
        _labelEnergyForAds.Text = $"+{_economyConfig.EnergyForAds}";
    }

    private void OnButtonBuyComplete() => Refill(_economyConfig.EnergyForGems, Source.Gems);

    private void OnButtonAdsComplete() => Refill(_economyConfig.EnergyForAds, Source.Ads);

    private void OnButtonBuyFail()
    {
        Context.Get<LobbyLifecycleModule>()!.SwitchToShop(ItemPrice);
        DirectlyHide();
    }

    /// <summary>
    /// Gives the energy through the list of owed rewards: it has been paid for, so it must not be lost if the program ends while
    /// icons are flying.
    /// </summary>
    private void Refill(int energy, Source source)
    {
        _transactionModule.Enqueue([], new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyEnergy] = energy });
        _currencyModule.AddAnimated(InventoryItemId.CurrencyEnergy, energy, source);
        DirectlyHide();
    }
}
