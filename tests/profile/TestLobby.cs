/*
 * Stands in for the lobby's windows and gives rewards in two steps. The Show methods lead to one
 * ShowRewards overload, which converts the items, writes them to the journal and keeps the grant
 * as open. Close then puts the open grants into the inventory, so a test can look at or interrupt
 * the state between the two. Setup has to run before the first reward, because it fetches the
 * modules that both steps use.
 */
using Core.Client.Context;
using Game.Client;
using Game.Client.UI;

namespace Tests.Profile;

/// <summary>Replaces the lobby's windows: gives rewards in the same steps as they do.</summary>
public sealed class TestLobby : ILobby
{
    private readonly List<OpenReward> _open = [];
    private InventoryModule _inventory = null!;
    private TransactionModule _journal = null!;
    private EquipmentModule _equipment = null!;

    public bool IsReady { get; set; } = true;

    public InventoryItemId ShopFocus { get; private set; }

    public ChestBoxWidget.Color Chest { get; private set; }

    public List<int> Levels { get; } = [];

    /// <summary>An item that is added to every reward which the profile records.</summary>
    public InventoryItemId? Extra { get; set; }

    public void Setup(IClientContext context)
    {
        _inventory = context.GetGlobal<InventoryModule>();
        _journal = context.GetGlobal<TransactionModule>();
        _equipment = context.GetGlobal<EquipmentModule>();
    }

    public bool IsLobbyInterfaceReadyForShowing() => IsReady;

    public void SwitchToShop(InventoryItemId itemId) => ShopFocus = itemId;

    public void ShowRewards(RewardArgs rewards)
    {
        // Vehicles are unlocked right away and don't wait for Close, since an open grant holds
        // only equipment and items.
        foreach (VehicleId vehicle in rewards.Vehicles)
            _equipment.UnlockVehicle(vehicle);
        var items = new Dictionary<InventoryItemId, int>(rewards.Items ?? new Dictionary<InventoryItemId, int>());
        ShowRewards(rewards.Source, [.. rewards.Equipment ?? []], items);
    }

    public void ShowRewards(Source source, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items)
    {
        // Both collections are copied, because the extra item and the converted equipment are
        // added below and must not reach the caller's own.
        var grant = new OpenReward(source, [.. equipment], items.Clone());
        if (Extra is { } extra && source is Source.Shop or Source.Chest or Source.RoundReward or Source.AccountLevel or Source.Patrol
            or Source.Season or Source.DailyRewards)
            grant.Items.AddRange(new Dictionary<InventoryItemId, int> { [extra] = 1 });
        // Converted before the journal entry is written, so the journal also holds the equipment
        // that came out of the items.
        grant.Equipment.AddRange(_inventory.Convert(grant.Items));
        _journal.Enqueue(grant.Equipment, grant.Items);
        _open.Add(grant);
    }

    public void ShowChest(ChestBoxWidget.Color color, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items)
    {
        Chest = color;
        ShowRewards(Source.Chest, equipment, items);
    }

    public void ShowLevelReward(int level, Dictionary<InventoryItemId, int> items)
    {
        Levels.Add(level);
        ShowRewards(Source.AccountLevel, [], items);
    }

    /// <summary>The rewards of the windows that are open; they are given when those close.</summary>
    public List<OpenReward> Open => _open;

    /// <summary>Closes all windows. Items are given in up to ten parts, one in each frame.</summary>
    public void Close(Action? frame = null)
    {
        // Goes through a copy, because the loop removes grants from the list itself.
        foreach (OpenReward grant in _open.ToArray())
        {
            // Taken off the list before anything is given, so code that runs in the frame callback
            // no longer finds it open.
            _open.Remove(grant);
            foreach (EquipmentItem item in grant.Equipment)
                _inventory.AddEquipment(item, grant.Source);
            foreach (var (id, count) in grant.Items)
            {
                // Without a callback the whole count is given at once. Small counts get fewer
                // parts, so that no part is empty, and a count of 0 gives nothing.
                int parts = frame == null ? 1 : Math.Min(count, 10);
                for (int i = 0; i < parts; i++)
                {
                    frame?.Invoke();
                    // The last part takes the remainder of the division: 25 in ten parts is nine
                    // times 2 and then 7.
                    _inventory.AddItem(id, i < parts - 1 ? count / parts : count - count / parts * (parts - 1), grant.Source);
                }
            }
        }
    }

    public sealed record OpenReward(Source Source, List<EquipmentItem> Equipment, Dictionary<InventoryItemId, int> Items);
}
