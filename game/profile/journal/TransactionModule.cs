using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Client.Storage;

namespace Game.Client;

/// <summary>
/// A list of rewards that have been shown but not yet credited, because their icons are still flying. If the program ends before
/// that, they are credited at the next start. The list is saved together with the profile, so that no reward is lost or given
/// twice.
/// </summary>
public class TransactionModule : IClientContextModule
{
    private const string StorageKey = "transactions";

    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    private readonly LocalProfileStorage<TransactionProfile> _localStorage = new(StorageKey, ProfileKey.Load());
    private IClientContext _context = null!;
    private bool _isReady;

    private TransactionProfile Journal => _localStorage.Model;

    public void Setup(IClientContext context) => _context = context;

    public async Task Load()
    {
        await _localStorage.LoadAsync();
        _profileModule.SaveTogetherWith(_localStorage);
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
    }

    /// <summary>Adds rewards that a window is about to give. Equipment that the player already owns isn't added.</summary>
    public void Enqueue(IReadOnlyList<EquipmentItem>? equipments, IReadOnlyDictionary<InventoryItemId, int>? items)
    {
        if (!_isReady)
            return;
        foreach (EquipmentItem item in equipments ?? [])
        {
            if (item.ItemId != -1)
                continue;
            if (!Journal.Equipment.TryGetValue(item.EquipmentId, out List<EquipmentItem>? owed))
                Journal.Equipment.Add(item.EquipmentId, owed = []);
            owed.Add(EquipmentItemTool.Copy(item));
        }
        if (items != null)
            Journal.Items.AddRange(items);
        _profileModule.Save(true);
    }

    /// <summary>Removes credited items from the list, whatever they were credited for.</summary>
    public void Dequeue(InventoryItemId inventoryItemId, int count)
    {
        if (!_isReady || count <= 0 || Journal.Items.GetValueOrDefault(inventoryItemId) is not (> 0 and var owed))
            return;
        Journal.Items[inventoryItemId] = Math.Max(0, owed - count);
        _profileModule.Save(true);
    }

    public void Dequeue(EquipmentItem equipment)
    {
        if (!_isReady || !Journal.Equipment.TryGetValue(equipment.EquipmentId, out List<EquipmentItem>? owed))
            return;
        int index = owed.FindLastIndex(item => item.Level == equipment.Level && item.Grade == equipment.Grade);
        if (index < 0)
            return;
        owed.RemoveAt(index);
        _profileModule.Save(true);
    }

    /// <summary>Gives the player everything on the list.</summary>
    public void Recovery()
    {
        foreach (var (itemId, count) in Journal.Items)
        {
            if (count > 0)
                _inventoryModule.AddItem(itemId, count, Source.Recovery);
        }
        var kinds = _context.GetEquipmentConfigStorage();
        foreach (EquipmentItem item in Journal.Equipment.Values.SelectMany(items => items))
        {
            if (kinds.GetConfig(item.EquipmentId) != null)
                _inventoryModule.AddEquipment(item, Source.Recovery);
            else
                _profileModule.Inventory.AddUnknown(item);
        }
        Journal.Items.Clear();
        Journal.Equipment.Clear();
        _profileModule.Save(true);
    }

    /// <summary>Not earlier: before this the profile may still be replaced by the copy from the cloud.</summary>
    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        Recovery();
        _isReady = true;
    }
}
