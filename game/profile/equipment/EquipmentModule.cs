using Core;
using Core.Client.Configs;
using Core.Client.Context;
using Engine;
using Game.Client.Ability;
using Game.Client.Analytics;
using Game.Client.Items;

namespace Game.Client;

/// <summary>The equipment that the kart carries, the chosen vehicle, and the attack and health that result.</summary>
public partial class EquipmentModule : IClientContextModule
{
    [FromContext] private readonly ProfileModule _profile = null!;
    [FromContext] private readonly InventoryModule _inventory = null!;
    [FromContext] private readonly TalentsModule _talentsModule = null!;
    private readonly EquipmentTypeId[] _equipmentTypes = Enum.GetValues<EquipmentTypeId>();
    private readonly Dictionary<EquipmentTypeId, List<int>> _betterEquipmentIds = [];
    private bool _isInitialized;
    private bool _isStockChanged = true;
    private IClientContext _context = null!;
    private UserData _userData = null!;
    private EquipmentConfigStorage _equipmentConfigStorage = null!;
    private EquipmentBonusConfigStorage _bonusConfigStorage = null!;
    private CommonConfig.EconomyConfig _economyConfig = null!;

    /// <summary>The id of the item in each slot; 0 for an empty slot.</summary>
    public IReadOnlyDictionary<EquipmentTypeId, int> Equipments => _userData.Equipments;

    public VehicleId CurrentVehicleId => _userData.CurrentVehicleId;

    /// <summary>The highest grade that merging can reach.</summary>
    public int MaxMergeGrade { get; set; }

    /// <summary>The summary as it was calculated after the last change.</summary>
    public EquipmentSummary BufferedSummary { get; private set; } = new(0, 0, []);

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _userData = _profile.User;
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(Initialize));
        return Task.CompletedTask;
    }

    public EquipmentItem? GetEquipmentItem(EquipmentTypeId equipmentTypeId) =>
        GetEquipmentItemId(equipmentTypeId) is var id and not 0 ? _inventory.GetEquipment(id) : null;

    public int GetEquipmentItemId(EquipmentTypeId equipmentTypeId) => _userData.GetEquipment(equipmentTypeId);

    public bool IsEquipmentInSlot(EquipmentItem item) => item.ItemId > 0 && _userData.Equipments.Values.Contains(item.ItemId);

    public bool IsEquipmentInSlot(EquipmentTypeId equipmentTypeId) => GetEquipmentItem(equipmentTypeId) != null;

    /// <summary>The equipped items, in the order in which their slots were first used.</summary>
    public Dictionary<EquipmentTypeId, EquipmentItem> GetAllEquipments()
    {
        Dictionary<EquipmentTypeId, EquipmentItem> fitted = [];
        foreach (EquipmentTypeId slot in _userData.Equipments.Keys)
        {
            if (GetEquipmentItem(slot) is { } item)
                fitted.Add(slot, item);
        }
        return fitted;
    }

    public EquipmentConfig? GetConfig(EquipmentItem item) => GetConfig(item.EquipmentId);

    public EquipmentConfig? GetConfig(string equipmentId) => _equipmentConfigStorage.GetConfig(equipmentId);

    public EquipmentTypeId GetEquipmentTypeId(string equipmentId)
    {
        if (GetConfig(equipmentId) is { } config)
            return config.EquipmentType;
        Log.Error($"no config for equipmentId = {equipmentId}");
        return EquipmentTypeId.EquipmentEngine;
    }

    public void GearOnEquipment(EquipmentItem item)
    {
        EquipmentTypeId slot = GetEquipmentTypeId(item.EquipmentId);
        if (GetEquipmentItem(slot) is { } fitted)
            GearOutEquipment(fitted);
        _userData.SetEquipment(item.ItemId, slot);
        UpdateTotalSummary();
        new EquipmentGearOnEvent(item, slot).Launch();
        new AnalyticsEvent.EquipmentUse(item).Launch();
    }

    /// <summary>Empties the slot that this kind of item belongs to, whatever is in it.</summary>
    public void GearOutEquipment(EquipmentItem item)
    {
        EquipmentTypeId slot = GetEquipmentTypeId(item.EquipmentId);
        if (!IsEquipmentInSlot(slot))
            return;
        _userData.RemoveEquipment(slot);
        UpdateTotalSummary();
        new EquipmentGearOffEvent(item, slot).Launch();
    }

    public void DestroyEquipment(EquipmentItem item)
    {
        if (IsEquipmentInSlot(item))
            GearOutEquipment(item);
        _inventory.DestroyEquipment(item);
    }

    public void SetCurrentVehicleId(VehicleId vehicleId)
    {
        _userData.SetCurrentVehicleId(vehicleId);
        UpdateTotalSummary();
        new EquipmentVehicleUpdatedEvent(vehicleId).Launch();
    }

    /// <summary>Unlocks a vehicle without choosing it.</summary>
    public void UnlockVehicle(VehicleId vehicleId)
    {
        _userData.UnlockVehicle(vehicleId);
        new EquipmentVehicleUpdatedEvent(vehicleId).Launch();
    }

    public bool IsVehicleUnlocked(VehicleId vehicleId) => _userData.IsVehicleUnlocked(vehicleId);

    public VehicleConfig? GetVehicleConfig() => _context.GetVehicleConfigStorage().GetConfig(CurrentVehicleId);

    /// <summary>The abilities that the equipped items give; the standard weapon if none does.</summary>
    public IReadOnlyList<AbilityId> GetEquipmentsAbilities()
    {
        List<AbilityId> abilities =
        [
            .. GetAllEquipments().Values
                .Select(item => GetConfig(item)?.AbilityId ?? AbilityId.Undefined)
                .Where(ability => ability != AbilityId.Undefined)
                .Distinct(),
        ];
        return abilities.Count > 0 ? abilities : AbilitiesConstConfigs.SpareAbilities;
    }

    /// <summary>Whether the player owns an item for an empty slot.</summary>
    public bool HasAnyEquipmentFit() =>
        _equipmentTypes.Any(slot => !IsEquipmentInSlot(slot) && _inventory.GetEquipment(slot) != null);

    /// <summary>Whether an equipped item can be levelled up.</summary>
    public bool HasAnyEquipmentUpgrade() =>
        _equipmentTypes.Any(slot => GetEquipmentItem(slot) is { } item && CanLevelUp(item));

    public bool HasAnyEquipmentBetter()
    {
        TakeStock();
        return _betterEquipmentIds.Values.Any(ids => ids.Count > 0);
    }

    /// <summary>Whether an item has the best grade the player owns for its slot, while the equipped one doesn't.</summary>
    public bool IsEquipmentBetter(EquipmentTypeId equipmentTypeId, EquipmentItem item)
    {
        TakeStock();
        return _betterEquipmentIds.TryGetValue(equipmentTypeId, out List<int>? ids) && ids.Contains(item.ItemId);
    }

    /// <summary>Called when owned or equipped items have changed. The better items are found later, when they are needed.</summary>
    public void BufferBetterItems() => _isStockChanged = true;

    private void TakeStock()
    {
        if (!_isInitialized || !_isStockChanged)
            return;
        _isStockChanged = false;
        _stock = new MergeStock(GetSlot, _inventory.EquipmentItems);
        _owned = [.. _inventory.EquipmentItems];
        Span<int> best = stackalloc int[_equipmentTypes.Length];
        foreach (EquipmentTypeId slot in _equipmentTypes)
        {
            _betterEquipmentIds[slot] = [];
            best[(int)slot] = GetEquipmentItem(slot)?.Grade ?? 0;
        }
        foreach (EquipmentItem item in _inventory.EquipmentItems)
        {
            EquipmentTypeId slot = GetSlot(item);
            List<int> better = _betterEquipmentIds[slot];
            if (item.Grade > best[(int)slot])
            {
                best[(int)slot] = item.Grade;
                better.Clear();
                better.Add(item.ItemId);
            }
            else if (item.Grade == best[(int)slot] && better.Count > 0)
            {
                better.Add(item.ItemId);
            }
        }
    }

    private EquipmentTypeId GetSlot(EquipmentItem item) => GetEquipmentTypeId(item.EquipmentId);

    private void Initialize(ConfigLoadedEvent e)
    {
        CommonConfig config = _context.GetCommonConfig();
        _equipmentConfigStorage = _context.GetEquipmentConfigStorage();
        _bonusConfigStorage = _context.GetEquipmentBonusConfigStorage();
        _economyConfig = config.Economy;
        _isInitialized = true;
        MaxMergeGrade = _economyConfig.MaxEquipmentGrade;

        // The slot of an item that the game data no longer knows is kept, in case a later version knows it again.
        EquipmentTypeId[] stale = [.. _userData.Equipments.Keys
            .Where(slot => !IsEquipmentInSlot(slot) && !_profile.Inventory.IsAside(GetEquipmentItemId(slot)))];
        foreach (EquipmentTypeId slot in stale)
            _userData.RemoveEquipment(slot);
        if (CurrentVehicleId == VehicleId.Undefined)
            SetCurrentVehicleId(config.Default.DefaultVehicleId);
        UpdateTotalSummary();
    }
}
