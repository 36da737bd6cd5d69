using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>The cards of rewards, in the order in which they appear.</summary>
/// <param name="appearTime">Seconds for the appearance of each card.</param>
public sealed class RewardCards(float appearTime)
{
    private readonly List<WidgetAnimated> _all = [];
    private readonly List<ItemWidget> _granted = [];

    public IReadOnlyList<WidgetAnimated> All => _all;

    /// <summary>The cards whose rewards the player gets. Other cards only represent several of these.</summary>
    public IReadOnlyList<ItemWidget> Granted => _granted;

    /// <summary>Creates a card that shows the first of the rewards but does not give it; null if there is none.</summary>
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

    /// <summary>Adds a card, which is invisible until it appears.</summary>
    public T Add<T>(T card, bool isGranted = true) where T : ItemWidget
    {
        WidgetAnimated widget = card.Add<WidgetAnimated>();
        widget.Setup(WidgetAnimated.Type.ScaleOut, appearTime, hide: true);
        _all.Add(widget);
        if (isGranted)
            _granted.Add(card);
        return card;
    }

    /// <summary>Gives the player all rewards, hidden cards' too, with icons that fly to their counters.</summary>
    public void Commit(CurrencyModule currency, Source source)
    {
        foreach (InventoryItemWidget item in _granted.OfType<InventoryItemWidget>())
            currency.AddAnimated(item.ItemId, item.Count, source);
        foreach (EquipmentItemWidget equipment in _granted.OfType<EquipmentItemWidget>())
            currency.AddAnimated(equipment.Item, source);
    }
}
