/*
 * Connects the purchase window to the shop and the season. Build has set the offer and the
 * controls; each showing refreshes the rewards and the button, and a press hides the window and
 * starts the purchase.
 */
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
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly ShopModule _shopModule = null!;
    [FromContext] private readonly SeasonModule _seasonModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private UIObject _cards = null!;
    private UIObject _lineVehicle = null!;
    private UIObject _lineGems = null!;
    private CapButton _button = null!;
    private ShopConfig? _premium;

    protected override void OnShow(IWindowArgs? args)
    {
        ShowRewards();
        // Off without an offer or once the pass is owned. OnButton relies on this when it uses the
        // offer unchecked.
        _button.Button.IsInteractable = _premium != null && !_seasonModule.HasPremium;
    }

    private void OnButton()
    {
        DirectlyHide();
        _shopModule.Purchase(_premium!, Context);
    }
}
