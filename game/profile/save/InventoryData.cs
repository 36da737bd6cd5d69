using Core.Util;

namespace Game.Client;

public class InventoryData(LocalProfile.Inventory data, ProfileModule module) : LocalProfileData(module)
{
    private readonly LocalProfile.Inventory _data = data;

    public IReadOnlyList<EquipmentItem> Equipments => _data.Equipments;

    public IReadOnlyDictionary<InventoryItemId, int> Items => _data.Items;

    /// <summary>How many of each item were opened or handed out.</summary>
    public IReadOnlyDictionary<InventoryItemId, int> History => _data.History;

    /// <summary>Seconds.</summary>
    public long EnergyChangedPassedTime => SecondsSince(ref _data.EnergyChangedTime);

    /// <summary>Seconds.</summary>
    public long PatrolChangedPassedTime => SecondsSince(ref _data.PatrolChangedTime);

    public bool IsPatrolInitialized => _data.PatrolInitialized;

    public int GetItem(InventoryItemId itemId) => _data.Items.GetValueOrDefault(itemId);

    /// <summary>The count stays between 0 and the greatest there is.</summary>
    public void AddItem(InventoryItemId itemId, int count)
    {
        _data.Items[itemId] = (int)Math.Clamp((long)GetItem(itemId) + count, 0, int.MaxValue);
        Save(true);
    }

    /// <summary>Ids start at 1 and are never given twice.</summary>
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

    /// <summary>Equipment of unknown kinds waits, unseen, until its kind is known.</summary>
    public void SetUnknownAside(Predicate<EquipmentItem> isUnknown)
    {
        List<EquipmentItem> known = _data.UnknownEquipments.FindAll(item => !isUnknown(item)), unknown = _data.Equipments.FindAll(isUnknown);
        if (known.Count + unknown.Count == 0)
            return;
        _data.Equipments.RemoveAll(isUnknown);
        _data.UnknownEquipments.RemoveAll(known.Contains);
        _data.Equipments.AddRange(known);
        _data.UnknownEquipments.AddRange(unknown);
        Save(true);
    }

    /// <summary>The item waits among those of unknown kinds.</summary>
    public bool IsAside(int itemId) => _data.UnknownEquipments.Exists(item => item.ItemId == itemId);

    public int GetHistory(InventoryItemId itemId) => _data.History.GetValueOrDefault(itemId);

    /// <summary>Goes out with the next save of any kind.</summary>
    public void AddConvertHistory(InventoryItemId itemId, int count) => _data.History[itemId] = GetHistory(itemId) + count;

    public void StartEnergyTimer()
    {
        _data.EnergyChangedTime = TimeInfo.LocalTimestampSeconds;
        Save(true);
    }

    public void StartPatrolTimer() => SetPatrolTimer(0);

    /// <summary>Patrol counts from so many seconds after now; a negative number gives time as already passed.</summary>
    public void SetPatrolTimer(int seconds)
    {
        _data.PatrolInitialized = true;
        _data.PatrolChangedTime = TimeInfo.LocalTimestampSeconds + seconds;
        Save(true);
    }
}
