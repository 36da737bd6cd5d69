using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>Shows what the premium pass contains, and sells it.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class SeasonPurchaseWindow : Window
{
    private const float SideWidth = 330, MiddleWidth = 470;

    [FromContext] private readonly ShopModule _shopModule = null!;
    [FromContext] private readonly SeasonModule _seasonModule = null!;
    private CapButton _button = null!;
    private Price _price = null!;
    private UIObject _left = null!;
    private UIObject _middle = null!;
    private UIObject _right = null!;
    private ShopConfig? _premium;

    protected override void OnSetup(IClientContext context)
    {
        _premium = _shopModule.GetConfig(_seasonModule.CurrentSeasonId);
        _price.Text = _premium == null ? "" : _shopModule.GetLocalizedRealPrice(_premium, 1);
        IReadOnlyList<SeasonItemConfig> rows = _seasonModule.Config?.Items ?? [];
        ShowCard(_left, SideWidth, rows.LastOrDefault(row => row.PremiumEquipment.Length > 0));
        ShowCard(_right, SideWidth, rows.LastOrDefault(row => row.PremiumItem == InventoryItemId.CurrencyGems));
        ShowCard(_middle, MiddleWidth, rows.LastOrDefault(row => row.PremiumVehicle != VehicleId.Undefined));
    }

    protected override void OnShow(IWindowArgs? args) => _button.Button.IsInteractable = _premium != null && !_seasonModule.HasPremium;

    private void ShowCard(UIObject place, float width, SeasonItemConfig? row)
    {
        if (row != null)
            RewardCards.Create(_seasonModule.GetRewardArgs(row, isPremium: true), place, Context, width);
    }

    private void OnButton()
    {
        DirectlyHide();
        _shopModule.Purchase(_premium!, Context);
    }
}
