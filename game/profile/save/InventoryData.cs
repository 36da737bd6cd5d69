using Core.Util;

namespace Game.Client;

/// <summary>Reads and changes the saved equipment and items.</summary>
public class InventoryData(LocalProfile.Inventory data, ProfileModule module) : LocalProfileData(module)
{
    private readonly LocalProfile.Inventory _data = data;

    public IReadOnlyList<EquipmentItem> Equipments => _data.Equipments;

    public IReadOnlyDictionary<InventoryItemId, int> Items => _data.Items;

    /// <summary>For each item, how many were opened or given out.</summary>
    public IReadOnlyDictionary<InventoryItemId, int> History => _data.History;

    /// <summary>Seconds since energy was last restored.</summary>
    public long EnergyChangedPassedTime => SecondsSince(ref _data.EnergyChangedTime);

    /// <summary>Seconds since the patrol was last claimed.</summary>
    public long PatrolChangedPassedTime => SecondsSince(ref _data.PatrolChangedTime);

    public bool IsPatrolInitialized => _data.PatrolInitialized;

    /// <summary>The patrol's rewinds that the player has paid for but not yet received.</summary>
    public int OwedRewinds => _data.OwedRewinds;

    public int GetItem(InventoryItemId itemId) => _data.Items.GetValueOrDefault(itemId);

    /// <summary>Changes an item's number, which stays between 0 and the largest possible one.</summary>
    public void AddItem(InventoryItemId itemId, int count)
    {
        _data.Items[itemId] = (int)Math.Clamp((long)GetItem(itemId) + count, 0, int.MaxValue);
        Save(true);
    }

    /// <summary>A new id for a piece of equipment, beginning with 1. Ids are never used twice.</summary>
    public int GetNextItemId()
    {
        _data.ItemIncrementer++;
        Save(true);
        return _data.ItemIncrementer;
    }

    public EquipmentItem? GetEquipment(int id) => _data.Equipments.Find(item => item.ItemId == id);

    public void AddEquipment(EquipmentItem item)
    {
        AddOnce(_data.Equipments, item);
        Save(true);
    }

    /// <summary>Removes every entry with the item's id.</summary>
    public void RemoveEquipment(EquipmentItem item)
    {
        int id = item.ItemId;
        _data.Equipments.RemoveAll(owned => owned.ItemId == id);
        Save(true);
    }

    /// <summary>Hides equipment whose kind the game data doesn't know, until it does.</summary>
    public void SetUnknownAside(Predicate<EquipmentItem> isUnknown)
    {
        List<EquipmentItem> known = _data.UnknownEquipments.FindAll(item => !isUnknown(item));
        List<EquipmentItem> unknown = _data.Equipments.FindAll(isUnknown);
        if (known.Count + unknown.Count == 0)
            return;
        _data.Equipments.RemoveAll(isUnknown);
        _data.UnknownEquipments.RemoveAll(known.Contains);
        _data.Equipments.AddRange(known);
        _data.UnknownEquipments.AddRange(unknown);
        Save(true);
    }

    /// <summary>Adds equipment whose kind the game data doesn't know. It is hidden until the data does.</summary>
    public void AddUnknown(EquipmentItem item)
    {
        item.ItemId = GetNextItemId();
        _data.UnknownEquipments.Add(item);
        Save(true);
    }

    /// <summary>Whether an item is hidden because its kind is unknown.</summary>
    public bool IsAside(int itemId) => _data.UnknownEquipments.Exists(item => item.ItemId == itemId);

    public int GetHistory(InventoryItemId itemId) => _data.History.GetValueOrDefault(itemId);

    /// <summary>Counts items that were opened or given out. Written with the next save.</summary>
    public void AddConvertHistory(InventoryItemId itemId, int count) => _data.History[itemId] = GetHistory(itemId) + count;

    public void StartEnergyTimer()
    {
        _data.EnergyChangedTime = TimeInfo.LocalTimestampSeconds;
        Save(true);
    }

    public void StartPatrolTimer() => SetPatrolTimer(0);

    /// <summary>Sets the patrol's start this many seconds into the future; a negative number adds time that counts as passed.</summary>
    public void SetPatrolTimer(int seconds)
    {
        _data.PatrolInitialized = true;
        _data.PatrolChangedTime = TimeInfo.LocalTimestampSeconds + seconds;
        Save(true);
    }

    public void AddOwedRewinds(int count)
    {
        _data.OwedRewinds += count;
        Save(true);
    }
}
