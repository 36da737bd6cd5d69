using Core.Client.UI;

namespace Game.Client.UI;

/// <summary>The rewards that a window gives, and the reason for them. The window doesn't change these collections.</summary>
public class RewardArgs(
    Source source, IReadOnlyList<EquipmentItem>? equipment, IReadOnlyDictionary<InventoryItemId, int>? items,
    IReadOnlyList<VehicleId>? vehicles = null) : IWindowArgs
{
    public Source Source { get; } = source;

    /// <summary>Equipment. Items that the player doesn't own yet have the id −1.</summary>
    public IReadOnlyList<EquipmentItem>? Equipment { get; } = equipment;

    public IReadOnlyDictionary<InventoryItemId, int>? Items { get; } = items;

    public IReadOnlyList<VehicleId> Vehicles { get; } = vehicles ?? [];
}
