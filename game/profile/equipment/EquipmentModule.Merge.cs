using Game.Client.Analytics;
using Game.Client.Items;

namespace Game.Client;

/// <summary>Merging: several items become one of the next grade.</summary>
public partial class EquipmentModule
{
    private const int MaxMergesAtOnce = 20;

    private MergeStock _stock = new(_ => default, []);
    private HashSet<EquipmentItem> _owned = [];

    /// <summary>A copy of the item as it would be after the merge.</summary>
    public EquipmentItem GetNextGrade(EquipmentItem item)
    {
        EquipmentItem next = EquipmentItemTool.Copy(item);
        next.Grade++;
        return next;
    }

    /// <summary>Merges items and removes the old ones. The caller must have checked that they fit together.</summary>
    public MergeResult Merge(EquipmentItem primary, List<EquipmentItem> secondaries)
    {
        bool isFitted = IsEquipmentInSlot(primary);
        EquipmentItem result = _inventory.AddEquipment(GetNextGrade(primary), Source.Merge);
        DestroyEquipment(primary);
        foreach (EquipmentItem secondary in secondaries)
            DestroyEquipment(secondary);
        if (isFitted)
            GearOnEquipment(result);
        new InventoryMergeEvent().Launch();
        new InventoryEquipmentUpdatedEvent().Launch();
        new AnalyticsEvent.EquipmentMerge(result).Launch();
        return new MergeResult(result, primary, secondaries);
    }

    /// <summary>Whether the player owns everything needed to raise this item's grade.</summary>
    public bool IsMergeable(EquipmentItem origin)
    {
        TakeStock();
        return _owned.Contains(origin)
            ? HasPartners(origin, _stock)
            : origin.Grade < MaxMergeGrade && _stock.HasPartnersFor(origin);
    }

    /// <summary>Whether <see cref="MergeAll"/> would merge anything.</summary>
    /// <param name="filler">Filled with the items of its first merge.</param>
    public bool HasAnyMerge(List<EquipmentItem>? filler = null)
    {
        filler?.Clear();
        TakeStock();
        if (FindMerge(GetItemsByLevel(), _stock) is not var (primary, partners))
            return false;
        filler?.Add(primary);
        filler?.AddRange(partners);
        return true;
    }

    /// <summary>
    /// Merges whatever is possible, up to twenty times. Of several possible items, the one with the highest level is raised.
    /// </summary>
    public List<MergeResult> MergeAll()
    {
        List<MergeResult> results = [];
        List<EquipmentItem> items = GetItemsByLevel();
        MergeStock stock = new(GetSlot, items);
        while (results.Count < MaxMergesAtOnce && FindMerge(items, stock) is var (primary, partners))
        {
            MergeResult merge = Merge(primary, partners);
            results.Add(merge);
            foreach (EquipmentItem used in partners.Append(primary))
            {
                items.Remove(used);
                stock.Remove(used);
            }
            items.Insert(items.FindLastIndex(item => item.Level >= primary.Level) + 1, merge.Result);
            stock.Add(merge.Result);
        }
        return results;
    }

    private List<EquipmentItem> GetItemsByLevel() => [.. _inventory.EquipmentItems.OrderByDescending(item => item.Level)];

    /// <summary>
    /// Finds an item that can be merged, and the other items for it. None of them has a higher level, because that would be lost.
    /// </summary>
    /// <param name="items">Sorted by level, the highest first.</param>
    private (EquipmentItem Primary, List<EquipmentItem> Partners)? FindMerge(List<EquipmentItem> items, MergeStock stock)
    {
        int index = 0, higher = 0;
        for (; index < items.Count; index++)
        {
            for (; items[higher].Level > items[index].Level; higher++)
                stock.Remove(items[higher]);
            if (HasPartners(items[index], stock))
                break;
        }
        for (int i = 0; i < higher; i++)
            stock.Add(items[i]);
        if (index == items.Count)
            return null;

        EquipmentItem primary = items[index];
        int count = EquipmentConstConfig.ItemsRequiredForMerge(primary).count;
        IEnumerable<EquipmentItem> others = items.Skip(index + 1).Concat(items.Take(index).Skip(higher));
        return (primary, [.. others.Where(item => EquipmentConstConfig.IsFitForMerge(this, primary, item)).Take(count)]);
    }

    /// <param name="stock">Counts the item too, which can't be merged with itself.</param>
    private bool HasPartners(EquipmentItem item, MergeStock stock)
    {
        if (item.Grade >= MaxMergeGrade)
            return false;
        stock.Remove(item);
        bool hasPartners = stock.HasPartnersFor(item);
        stock.Add(item);
        return hasPartners;
    }
}
