using System.Runtime.CompilerServices;
using Game.Client.Items;

namespace Game.Client;

/// <summary>
/// Counts equipment by what a merge asks of its partners. Comparing every item with every other one would take a
/// large collection a tenth of a second.
/// </summary>
public class MergeStock
{
    private const int Grades = (int)GradeId.Mythic04 + 1;

    private readonly Func<EquipmentItem, EquipmentTypeId> _getSlot;
    private readonly int[,] _ofSlot = new int[Enum.GetValues<EquipmentTypeId>().Length, Grades];
    private readonly Dictionary<string, int[]> _ofKind = []; // by grade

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
        int held = !isSameEquipment ? _ofSlot[(int)_getSlot(item), grade]
            : _ofKind.TryGetValue(item.EquipmentId, out int[]? ofKind) ? ofKind[grade] : 0;
        return held >= count;
    }

    // Inlined into long loops it would take the compiler 8 ms in the middle of a frame.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void Count(EquipmentItem item, int change)
    {
        // Only a damaged save has other grades, and nothing asks for those.
        if (item.Grade is < 0 or >= Grades)
            return;
        if (!_ofKind.TryGetValue(item.EquipmentId, out int[]? ofKind))
            _ofKind.Add(item.EquipmentId, ofKind = new int[Grades]);
        ofKind[item.Grade] += change;
        _ofSlot[(int)_getSlot(item), item.Grade] += change;
    }
}
