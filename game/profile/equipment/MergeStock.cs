using Game.Client.Items;

namespace Game.Client;

/// <summary>
/// Counts equipment by what a merge asks of its partners. Comparing every item with every other one would take a
/// large collection a tenth of a second.
/// </summary>
public class MergeStock(Func<EquipmentItem, EquipmentTypeId> getSlot)
{
    private readonly Dictionary<(EquipmentTypeId Slot, int Grade), int> _ofSlot = [];
    private readonly Dictionary<(string EquipmentId, int Grade), int> _ofKind = [];

    public void Add(EquipmentItem item) => Count(item, 1);

    public void Remove(EquipmentItem item) => Count(item, -1);

    public void Clear()
    {
        _ofSlot.Clear();
        _ofKind.Clear();
    }

    /// <summary>Whether the stock holds the partners that lift the item by a grade.</summary>
    public bool HasPartnersFor(EquipmentItem item)
    {
        (int count, int grade, bool isSameEquipment) = EquipmentConstConfig.ItemsRequiredForMerge(item);
        int held = isSameEquipment
            ? _ofKind.GetValueOrDefault((item.EquipmentId, grade))
            : _ofSlot.GetValueOrDefault((getSlot(item), grade));
        return held >= count;
    }

    private void Count(EquipmentItem item, int change)
    {
        var slot = (getSlot(item), item.Grade);
        _ofSlot[slot] = _ofSlot.GetValueOrDefault(slot) + change;
        var kind = (item.EquipmentId, item.Grade);
        _ofKind[kind] = _ofKind.GetValueOrDefault(kind) + change;
    }
}
