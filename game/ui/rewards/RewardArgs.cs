using Core.Client.UI;

namespace Game.Client.UI;

/// <summary>What a reward window grants, and why. It changes none of these collections.</summary>
public class RewardArgs(
    Source source, IReadOnlyList<EquipmentItem>? equipment, IReadOnlyDictionary<InventoryItemId, int>? items, IReadOnlyList<VehicleId>? vehicles = null) : IWindowArgs
{
    public Source Source { get; } = source;

    /// <summary>Items that are not owned yet carry the id −1.</summary>
    public IReadOnlyList<EquipmentItem>? Equipment { get; } = equipment;

    public IReadOnlyDictionary<InventoryItemId, int>? Items { get; } = items;

    public IReadOnlyList<VehicleId> Vehicles { get; } = vehicles ?? [];
}
