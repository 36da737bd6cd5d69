using Game.Client.UI;

namespace Game.Client.Round;

/// <summary>Whether the ride was won, and its rewards.</summary>
public sealed class RoundResultWindowArgs(
    bool isVictory, IReadOnlyList<EquipmentItem> equipment, IReadOnlyDictionary<InventoryItemId, int> items)
    : RewardArgs(Source.RoundResult, equipment, items, null)
{
    public bool IsVictory { get; } = isVictory;
}
