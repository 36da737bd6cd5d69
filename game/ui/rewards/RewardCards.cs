using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>The cards of a grant, in the order in which they appear.</summary>
/// <param name="appearTime">Seconds for each of them.</param>
public sealed class RewardCards(float appearTime)
{
    private readonly List<WidgetAnimated> _all = [];
    private readonly List<ItemWidget> _granted = [];

    public IReadOnlyList<WidgetAnimated> All => _all;

    /// <summary>Those that the player gets; the others only stand for some of them.</summary>
    public IReadOnlyList<ItemWidget> Granted => _granted;

    /// <summary>The card of a reward that is a single thing. It only shows it.</summary>
    public static ItemWidget? Create(RewardArgs reward, UIObject root, IClientContext context, float width)
    {
        if (reward.Vehicles.Count > 0)
            return VehicleCards.CreateVehicleItemRewardWidget(reward.Vehicles[0], root, context, width);
        if (reward.Equipment is { Count: > 0 } equipment)
        {
            EquipmentItemWidget card = EquipmentRegistry.CreateEquipmentWidget(equipment[0], root, context, width);
            card.SetInteractable(false);
            return card;
        }
        foreach ((InventoryItemId item, int count) in reward.Items ?? new Dictionary<InventoryItemId, int>())
        {
            InventoryItemWidget card = InventoryRegistry.CreateInventoryItemWidget(item, count, root, context, width);
            card.DisableHint();
            return card;
        }
        return null;
    }

    public void Clear()
    {
        _all.ForEach(card => card.Object.Destroy());
        _all.Clear();
        _granted.Clear();
    }

    /// <summary>Unseen until its turn comes.</summary>
    public T Add<T>(T card, bool isGranted = true) where T : ItemWidget
    {
        WidgetAnimated widget = card.Add<WidgetAnimated>();
        widget.Setup(WidgetAnimated.Type.ScaleOut, appearTime, hide: true);
        _all.Add(widget);
        if (isGranted)
            _granted.Add(card);
        return card;
    }

    /// <summary>Everything flies to where it belongs, hidden cards' rewards too.</summary>
    public void Commit(CurrencyModule currency, Source source)
    {
        foreach (InventoryItemWidget item in _granted.OfType<InventoryItemWidget>())
            currency.AddAnimated(item.ItemId, item.Count, source);
        foreach (EquipmentItemWidget equipment in _granted.OfType<EquipmentItemWidget>())
            currency.AddAnimated(equipment.Item, source);
    }
}
