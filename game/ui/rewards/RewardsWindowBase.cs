using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>
/// Base of windows that give rewards. The rewards are saved as owed before they are shown, and credited when the player closes
/// the window. Subclasses call <see cref="StayInFront{T}"/>, <see cref="Reset"/>, <see cref="Setup"/> and then <see
/// cref="AnimateBase"/>.
/// </summary>
public abstract partial class RewardsWindowBase : Window
{
    [FromContext] private readonly CurrencyModule _currencyModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly TransactionModule _transactionModule = null!;
    private readonly Restartable _presentation = new();
    private readonly RewardCards _cards = new(appearTime: 0.2f);
    private Source _source;
    private bool _isCommitted = true;

    /// <summary>The most cards that are shown. Further rewards are given without a card.</summary>
    protected abstract int DisplayLimit { get; }

    /// <summary>The sound when a card appears.</summary>
    protected virtual AudioType AppearSound => AudioType.UIRewardButton;

    protected int RewardsCount => _cards.All.Count;

    /// <summary>The button that covers the screen and closes the window.</summary>
    protected ExtendedButton CloseButton { get; set; } = null!;

    /// <summary>Shows that the window can be closed.</summary>
    protected UIGlowElement CloseInfo { get; set; } = null!;

    /// <summary>The parent of the cards.</summary>
    protected UIObject Container { get; set; } = null!;

    protected override void OnDisabled() => _presentation.Cancel();

    /// <summary>Stops the present animation.</summary>
    /// <returns>The token for the next one.</returns>
    protected virtual CancellationToken Reset() => _presentation.Restart(Life);

    /// <summary>Keeps this window in front of others that open while it is shown.</summary>
    protected void StayInFront<T>() where T : RewardsWindowBase, new() => UIModule.Up<T>(auto: true);

    protected void Setup(RewardArgs arguments)
    {
        // If the window was still showing other rewards, give those to the player first.
        Commit();
        _source = arguments.Source;
        CloseButton.IsEnabled = false;
        CloseInfo.Object.IsActive = false;

        // Opens chests and chooses random items before anything is saved, so that a crash can't lead to another result.
        var items = new Dictionary<InventoryItemId, int>(arguments.Items ?? new Dictionary<InventoryItemId, int>());
        List<EquipmentItem> equipment = [.. arguments.Equipment ?? [], .. _inventoryModule.Convert(items)];
        _transactionModule.Enqueue(equipment, items);
        _isCommitted = false;
        foreach (VehicleId vehicle in arguments.Vehicles)
        {
            _equipmentModule.UnlockVehicle(vehicle);
            _equipmentModule.SetCurrentVehicleId(vehicle);
        }
        CreateCards(arguments.Vehicles, items, equipment);
    }

    protected async Task AnimateBase(CancellationToken token)
    {
        await Wait.RealSeconds(0.2f, token);
        await ShowRewards(token);
        await Wait.RealSeconds(0.2f, token);
        CloseButton.IsEnabled = true;
        CloseInfo.Object.IsActive = true;
        CloseInfo.Play();
    }

    protected async Task ShowRewards(CancellationToken token)
    {
        for (int i = 0; i < _cards.All.Count; i++)
            _cards.All[i].Object.IsActive = i < DisplayLimit;
        for (int i = 0; i < _cards.All.Count; i++)
        {
            WidgetAnimated widget = _cards.All[i];
            if (!widget.Object.IsActiveInHierarchy)
                continue;
            AudioEvent.Play(AppearSound);
            widget.Show(token).Forget();
            await Wait.RealSeconds(0.1f, token);
            OnRewardShowed(i, (UIObject)widget.Object);
        }
    }

    /// <summary>Called when a card has appeared.</summary>
    protected virtual void OnRewardShowed(int index, UIObject target)
    {
    }

    /// <summary>Called when the player closes the window, before anything is credited.</summary>
    protected virtual void OnClose()
    {
    }

    private void CreateCards(IReadOnlyList<VehicleId> vehicles, Dictionary<InventoryItemId, int> items, List<EquipmentItem> equipment)
    {
        _cards.Clear();
        float width = SetCardWidth(vehicles.Count + items.Values.Count(count => count >= 1) + equipment.Count);
        foreach (VehicleId vehicle in vehicles)
            _cards.Add(VehicleCards.CreateVehicleItemRewardWidget(vehicle, Container, Context, width));
        foreach ((InventoryItemId itemId, int count) in items)
        {
            if (count >= 1)
                _cards.Add(InventoryRegistry.CreateInventoryItemWidget(itemId, count, Container, Context, width)).DisableHint();
        }
        foreach (EquipmentItem item in equipment)
            _cards.Add(EquipmentRegistry.CreateEquipmentWidget(item, Container, Context, width));
    }

    /// <summary>Gives the rewards, only once, because the button can be pressed again while the window closes.</summary>
    private void Commit()
    {
        if (_isCommitted)
            return;
        _isCommitted = true;
        _cards.Commit(_currencyModule, _source);
    }

    private void OnButtonClose()
    {
        OnClose();
        Commit();
        DirectlyHide();
    }
}
