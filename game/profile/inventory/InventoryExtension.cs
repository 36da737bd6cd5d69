/*
 * Copies item counts, and adds one set of counts to another in place.
 */
namespace Game.Client;

/// <summary>Functions for dictionaries of items and their counts.</summary>
public static class InventoryExtension
{
    public static Dictionary<InventoryItemId, int> Clone(this IReadOnlyDictionary<InventoryItemId, int> items) => new(items);

    /// <summary>
    /// Missing ids count as 0: {x: 2} plus {x: 3, y: 1} becomes {x: 5, y: 1}.
    /// </summary>
    public static void AddRange(this Dictionary<InventoryItemId, int> a, IReadOnlyDictionary<InventoryItemId, int> b)
    {
        foreach (var (id, count) in b)
            a[id] = a.GetValueOrDefault(id) + count;
    }
}
