using System.Runtime.CompilerServices;
using Game.Client.Items;

namespace Game.Client;

/// <summary>
/// Counts equipment by kind, slot and grade, to find out quickly whether an item can be merged. Comparing every item with every
/// other one would take too long in a large collection.
/// </summary>
public class MergeStock
{
    private const int Grades = (int)GradeId.Mythic04 + 1;

    private readonly Func<EquipmentItem, EquipmentTypeId> _getSlot;
    private readonly int[,] _ofSlot = new int[Enum.GetValues<EquipmentTypeId>().Length, Grades];
    private readonly Dictionary<string, int[]> _ofKind = []; // one count for each grade

    public MergeStock(Func<EquipmentItem, EquipmentTypeId> getSlot, IEnumerable<EquipmentItem> items)
    {
        _getSlot = getSlot;
        foreach (EquipmentItem item in items)
            Add(item);
    }

    public void Add(EquipmentItem item) => Count(item, 1);

    public void Remove(EquipmentItem item) => Count(item, -1);

    /// <summary>Whether there are enough items to raise this item's grade.</summary>
    public bool HasPartnersFor(EquipmentItem item)
    {
        (int count, int grade, bool isSameEquipment) = EquipmentConstConfig.ItemsRequiredForMerge(item);
        int held = !isSameEquipment ? _ofSlot[(int)_getSlot(item), grade]
            : _ofKind.TryGetValue(item.EquipmentId, out int[]? ofKind) ? ofKind[grade] : 0;
        return held >= count;
    }

    // Not inlined: in long loops that would make compiling take 8 ms in the middle of a frame.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void Count(EquipmentItem item, int change)
    {
        // Other grades only exist in damaged saves.
        if (item.Grade is < 0 or >= Grades)
            return;
        if (!_ofKind.TryGetValue(item.EquipmentId, out int[]? ofKind))
            _ofKind.Add(item.EquipmentId, ofKind = new int[Grades]);
        ofKind[item.Grade] += change;
        _ofSlot[(int)_getSlot(item), item.Grade] += change;
    }
}
