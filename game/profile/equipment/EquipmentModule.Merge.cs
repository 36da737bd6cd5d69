using Game.Client.Analytics;
using Game.Client.Items;

namespace Game.Client;

/// <summary>Several items become one of the next grade.</summary>
public partial class EquipmentModule
{
    private const int MaxMergesAtOnce = 20;

    private MergeStock _stock = new(_ => default, []);
    private HashSet<EquipmentItem> _owned = [];

    /// <summary>What the item would become.</summary>
    public EquipmentItem GetNextGrade(EquipmentItem item)
    {
        EquipmentItem next = EquipmentItemTool.Copy(item);
        next.Grade++;
        return next;
    }

    /// <summary>Uses all of them up. Whether they fit together is the caller's business.</summary>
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

    /// <summary>The inventory holds the partners the item needs.</summary>
    public bool IsMergeable(EquipmentItem origin)
    {
        TakeStock();
        return _owned.Contains(origin)
            ? HasPartners(origin, _stock)
            : origin.Grade < MaxMergeGrade && _stock.HasPartnersFor(origin);
    }

    /// <param name="filler">Receives the item and its partners.</param>
    public bool HasAnyMerge(List<EquipmentItem>? filler = null)
    {
        filler?.Clear();
        TakeStock();
        if (FindMerge(_inventory.EquipmentItems, _stock) is not var (primary, partners))
            return false;
        filler?.Add(primary);
        filler?.AddRange(partners);
        return true;
    }

    /// <summary>Merges what fits, up to twenty times. Of those that can, the item of the highest level keeps its level.</summary>
    public List<MergeResult> MergeAll()
    {
        List<MergeResult> results = [];
        List<EquipmentItem> items = [.. _inventory.EquipmentItems.OrderByDescending(item => item.Level)];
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

    /// <summary>The first item that finds its partners, preferably among those behind it.</summary>
    private (EquipmentItem Primary, List<EquipmentItem> Partners)? FindMerge(IReadOnlyList<EquipmentItem> items, MergeStock stock)
    {
        int index = 0;
        while (index < items.Count && !HasPartners(items[index], stock))
            index++;
        if (index == items.Count)
            return null;

        EquipmentItem primary = items[index];
        int count = EquipmentConstConfig.ItemsRequiredForMerge(primary).count;
        return (primary, [.. items.Skip(index + 1).Concat(items.Take(index)).Where(item => EquipmentConstConfig.IsFitForMerge(this, primary, item)).Take(count)]);
    }

    /// <param name="stock">Holds the item too, which is no partner of itself.</param>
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
