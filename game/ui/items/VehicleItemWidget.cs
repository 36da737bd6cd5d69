using Core.Client.Context;
using Core.Util;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>The card of a vehicle in the hangar. The chosen one has a wrench, a locked one is grey and has a lock.</summary>
public sealed class VehicleItemWidget : ItemWidget
{
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private Action<VehicleItemWidget>? _callback;
    private Picture _lock = null!;

    public VehicleId VehicleId { get; private set; }

    public void Setup(IClientContext context, VehicleId vehicleId)
    {
        context.Fill(this);
        VehicleId = vehicleId;
        Card.Name = vehicleId.GetMemberDescription();
        Card.Frame = "steel";
        Card.Picture = VehiclesRegistry.Instance.GetItemIcon(vehicleId);
        ReDraw(false);
    }

    /// <param name="isSelectedWidget">Whether the player is looking at this vehicle.</param>
    public void ReDraw(bool isSelectedWidget)
    {
        bool isLocked = !_equipmentModule.IsVehicleUnlocked(VehicleId);
        Card.IsChosen = isSelectedWidget;
        Card.IsFitted = _equipmentModule.CurrentVehicleId == VehicleId;
        Card.Image.Grey = isLocked ? 1 : 0;
        _lock.IsActive = isLocked;
    }

    public void SetCallback(Action<VehicleItemWidget> callback) => _callback = callback;

    /// <summary>Shows the vehicle without any symbols.</summary>
    public void AsPreview()
    {
        Card.IsChosen = Card.IsFitted = _lock.IsActive = false;
        Card.Image.Grey = 0;
    }

    protected override void OnCreated()
    {
        float size = Card.Width;
        _lock = new Picture("lock", size * 0.24f) { Anchor = Anchor.BottomRight, Position = new(-size * 0.08f, size * 0.08f) };
        Card.Content.Add(_lock);
    }

    protected override void OnClick() => _callback?.Invoke(this);
}
