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
    [FromContext] private readonly LobbyLifecycleModule _lobbyLifecycleModule = null!;
    private BuyButton _buttonBuy = null!;

    private CommonConfig.EconomyConfig Economy => Context.GetCommonConfig().Economy;

    protected override void OnShow(IWindowArgs? args) => _buttonBuy.SetPrice(ItemPrice, Economy.EnergyPriceGems);

    private void SwitchToShop()
    {
        _lobbyLifecycleModule.SwitchToShop(ItemPrice);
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
