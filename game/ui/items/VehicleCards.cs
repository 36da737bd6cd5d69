/*
 * Builds vehicle cards in two steps, first the card and its widget under the given root, then a
 * Setup that fills them for one vehicle.
 */
using Core.Client.Context;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Creates cards for vehicles.</summary>
public static class VehicleCards
{
    public static VehicleItemWidget CreateVehicleItemWidget(VehicleId id, UIObject root, IClientContext context, float width = 430)
    {
        var widget = ItemWidget.Make<VehicleItemWidget>(root, width);
        // Setup redraws the lock picture, so OnCreated must have made it by now.
        widget.Setup(context, id);
        return widget;
    }

    public static VehicleItemRewardWidget CreateVehicleItemRewardWidget(
        VehicleId id, UIObject root, IClientContext context, float width = 256)
    {
        var widget = ItemWidget.Make<VehicleItemRewardWidget>(root, width);
        widget.Setup(context, id);
        return widget;
    }
}
