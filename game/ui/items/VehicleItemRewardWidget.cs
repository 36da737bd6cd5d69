using Core.Client.Context;
using Core.Util;

namespace Game.Client.UI;

/// <summary>The card of a vehicle that the player gets as a reward.</summary>
public sealed class VehicleItemRewardWidget : ItemWidget
{
    public VehicleId VehicleId { get; private set; }

    public void Setup(IClientContext context, VehicleId vehicleId)
    {
        VehicleId = vehicleId;
        Card.Name = vehicleId.GetMemberDescription();
        Card.Grade = (int)GradeId.Legendary;
        Card.Picture = VehiclesRegistry.Instance.GetItemIcon(vehicleId);
    }

    protected override void OnClick()
    {
    }
}
