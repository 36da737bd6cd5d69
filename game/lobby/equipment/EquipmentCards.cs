using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>One card for each item of a collection that changes. Cards are kept as long as their item is there.</summary>
public sealed class EquipmentCards
{
    private readonly List<EquipmentItemWidget> _all = [];
    private readonly Dictionary<EquipmentItem, EquipmentItemWidget> _byItem = new(ReferenceEqualityComparer.Instance);

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<EquipmentItemWidget> All => _all;

    public EquipmentItemWidget? Get(EquipmentItem item) => _byItem.GetValueOrDefault(item);

    public void Follow(IEnumerable<EquipmentItem> items, Func<EquipmentItem, EquipmentItemWidget> create)
    {
        HashSet<EquipmentItem> present = new(items, ReferenceEqualityComparer.Instance);
        _all.RemoveAll(card =>
        {
            if (present.Contains(card.Item))
                return false;
            _byItem.Remove(card.Item);
            card.Object.Destroy();
            return true;
        });
        foreach (EquipmentItem item in items)
        {
            if (_byItem.ContainsKey(item))
                continue;
            EquipmentItemWidget made = create(item);
            _all.Add(made);
            _byItem.Add(item, made);
        }
    }
}
