using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Analytics;

namespace Game.Client;

/// <summary>Everything the player owns. All gains and payments of the game are made here.</summary>
public partial class InventoryModule : IClientContextModule
{
    [FromContext] private readonly ProfileModule _profile = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly TransactionModule _transactionModule = null!;
    private IClientContext _context = null!;
    private InventoryData _inventoryData = null!;
    private CommonConfig _commonConfig = null!;
    private readonly Stopwatch _energyTimer = Stopwatch.StartNew();

    public EnergySystem Energy { get; private set; } = null!;

    public IReadOnlyList<EquipmentItem> EquipmentItems => _inventoryData.Equipments;

    public int EquipmentCount => _inventoryData.Equipments.Count;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _inventoryData = _profile.Inventory;
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        return Task.CompletedTask;
    }

    public int GetItem(InventoryItemId id) => _inventoryData.GetItem(id);

    /// <summary>The number of designs for a slot.</summary>
    public int GetItem(EquipmentTypeId equipmentTypeId) => GetItem(GetDesignItem(equipmentTypeId));

    /// <summary>The number up to which an item comes back with time; 0 if it doesn't.</summary>
    public int GetMax(InventoryItemId id) => id == InventoryItemId.CurrencyEnergy ? Energy.GetMax() : 0;

    public InventoryItemId GetDesignItem(EquipmentTypeId equipmentTypeId) =>
        Enum.IsDefined(equipmentTypeId)
            ? InventoryItemId.DesignWeapon + (byte)equipmentTypeId
            : throw new ArgumentOutOfRangeException(nameof(equipmentTypeId), equipmentTypeId, null);

    public EquipmentTypeId GetSlotItem(InventoryItemId itemId) =>
        itemId.IsDesign()
            ? (EquipmentTypeId)(itemId - InventoryItemId.DesignWeapon)
            : throw new ArgumentOutOfRangeException(nameof(itemId), itemId, null);

    /// <summary>Adds items, or removes them if the count is negative. Callers must check before whether there are enough.</summary>
    public void AddItem(InventoryItemId id, int count, Source source)
    {
        _inventoryData.AddItem(id, count);
        _transactionModule.Dequeue(id, count);
        new InventoryItemsUpdatedEvent(id, count).Launch();
        if (count > 0)
            new AnalyticsEvent.ItemsEarn(id, count, source).Launch();
        else
            new AnalyticsEvent.ItemsSpend(id, -count, source).Launch();
    }

    /// <summary>Gives a piece of equipment to the player and returns it with a new id.</summary>
    public EquipmentItem AddEquipment(EquipmentItem item, Source source)
    {
        item.ItemId = _inventoryData.GetNextItemId();
        _inventoryData.AddEquipment(item);
        _transactionModule.Dequeue(item);
        _equipmentModule.BufferBetterItems();
        new InventoryEquipmentUpdatedEvent().Launch();
        new AnalyticsEvent.EquipmentGet(item, source).Launch();
        return item;
    }

    /// <summary>
    /// Removes equipment. Use <see cref="EquipmentModule.DestroyEquipment"/> instead, which also takes it out of its slot.
    /// </summary>
    public void DestroyEquipment(EquipmentItem item)
    {
        _inventoryData.RemoveEquipment(item);
        _equipmentModule.BufferBetterItems();
    }

    public EquipmentItem? GetEquipment(int itemId) => _inventoryData.GetEquipment(itemId);

    public EquipmentItem? GetEquipment(EquipmentTypeId equipmentTypeId) =>
        _inventoryData.Equipments.FirstOrDefault(item => IsOfSlot(item, equipmentTypeId));

    public List<EquipmentItem> GetEquipments(EquipmentTypeId equipmentTypeId) =>
        [.. _inventoryData.Equipments.Where(item => IsOfSlot(item, equipmentTypeId))];

    public void RemoveAllEquipments()
    {
        foreach (EquipmentItem item in _inventoryData.Equipments.ToArray())
            _inventoryData.RemoveEquipment(item);
        new InventoryEquipmentUpdatedEvent().Launch();
    }

    public void RemoveAllDesigns()
    {
        foreach (InventoryItemId design in InventoryGroups.Designs)
            AddItem(design, -9999, Source.Cheats);
    }

    private bool IsOfSlot(EquipmentItem item, EquipmentTypeId slot) => _equipmentModule.GetConfig(item)?.EquipmentType == slot;

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        _commonConfig = _context.GetCommonConfig();
        GiveDefaultItems();
        _inventoryData.SetUnknownAside(item => _context.GetEquipmentConfigStorage().GetConfig(item.EquipmentId) == null);
        Energy = new EnergySystem(_context);
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
    }

    private void GiveDefaultItems()
    {
        foreach (var (id, count) in _commonConfig.DefaultInventoryItems)
        {
            // Items once owned stay in the dictionary with count 0, so the starting gift is only given once.
            if (!_inventoryData.Items.ContainsKey(id))
                AddItem(id, count, Source.Initialization);
        }
    }

    private void OnUpdate(float delta)
    {
        if (_energyTimer.IsHalfSecond(true))
            Energy.Update();
    }
}
