using System.Runtime.InteropServices;
using Game.Client.Items;

namespace Game.Client;

/// <summary>
/// Counts equipment by what a merge asks of its partners. Comparing every item with every other one would take a
/// large collection a tenth of a second.
/// </summary>
public class MergeStock
{
    private readonly Func<EquipmentItem, EquipmentTypeId> _getSlot;
    private readonly Dictionary<(EquipmentTypeId Slot, int Grade), int> _ofSlot = [];
    private readonly Dictionary<(string EquipmentId, int Grade), int> _ofKind = [];

    public MergeStock(Func<EquipmentItem, EquipmentTypeId> getSlot, IEnumerable<EquipmentItem> items)
    {
        _getSlot = getSlot;
        foreach (EquipmentItem item in items)
            Add(item);
    }

    public void Add(EquipmentItem item) => Count(item, 1);

    public void Remove(EquipmentItem item) => Count(item, -1);

    /// <summary>Whether the stock holds the partners that lift the item by a grade.</summary>
    public bool HasPartnersFor(EquipmentItem item)
    {
        (int count, int grade, bool isSameEquipment) = EquipmentConstConfig.ItemsRequiredForMerge(item);
        int held = isSameEquipment
            ? _ofKind.GetValueOrDefault((item.EquipmentId, grade))
            : _ofSlot.GetValueOrDefault((_getSlot(item), grade));
        return held >= count;
    }

    private void Count(EquipmentItem item, int change)
    {
        CollectionsMarshal.GetValueRefOrAddDefault(_ofSlot, (_getSlot(item), item.Grade), out _) += change;
        CollectionsMarshal.GetValueRefOrAddDefault(_ofKind, (item.EquipmentId, item.Grade), out _) += change;
    }
}
