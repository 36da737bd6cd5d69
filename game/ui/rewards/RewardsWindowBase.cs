using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>
/// Hands rewards over. When they are shown they are safe already: the journal holds them until they are credited, which
/// begins when the player closes the window. A derived window calls <see cref="StayInFront{T}"/>, <see cref="Reset"/>,
/// <see cref="Setup"/> and then <see cref="AnimateBase"/>.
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

    /// <summary>Shown cards at most. The others are granted all the same.</summary>
    protected abstract int DisplayLimit { get; }

    /// <summary>Heard with each card.</summary>
    protected virtual AudioType AppearSound => AudioType.UIRewardButton;

    protected int RewardsCount => _cards.All.Count;

    /// <summary>Covers the screen and closes the window.</summary>
    protected ExtendedButton CloseButton { get; set; } = null!;

    /// <summary>Tells that the window can be closed now.</summary>
    protected UIGlowElement CloseInfo { get; set; } = null!;

    /// <summary>Where the cards stand.</summary>
    protected UIObject Container { get; set; } = null!;

    protected override void OnCreated() => CloseButton.Clicked += OnButtonClose;

    protected override void OnDisabled() => _presentation.Cancel();

    /// <summary>Ends a presentation that is still running.</summary>
    /// <returns>The token of the next one.</returns>
    protected virtual CancellationToken Reset() => _presentation.Restart(Life);

    /// <summary>In front of whatever opens meanwhile, until it is closed.</summary>
    protected void StayInFront<T>() where T : RewardsWindowBase, new() => UIModule.Up<T>(auto: true);

    protected void Setup(RewardArgs arguments)
    {
        // What another grant has pushed aside is the player's all the same.
        Commit();
        _source = arguments.Source;
        CloseButton.IsEnabled = false;
        CloseInfo.Object.IsActive = false;

        // Chests and the like become what is in them before anything is noted, so that a crash cannot draw again.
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

    /// <summary>A card has appeared.</summary>
    protected virtual void OnRewardShowed(int index, UIObject target)
    {
    }

    /// <summary>The player closes the window; nothing is credited yet.</summary>
    protected virtual void OnClose()
    {
    }

    private void CreateCards(IReadOnlyList<VehicleId> vehicles, Dictionary<InventoryItemId, int> items, List<EquipmentItem> equipment)
    {
        _cards.Clear();
        foreach (VehicleId vehicle in vehicles)
            _cards.Add(VehicleCards.CreateVehicleItemRewardWidget(vehicle, Container, Context, _look.Card));
        foreach ((InventoryItemId itemId, int count) in items)
        {
            if (count >= 1)
                _cards.Add(InventoryRegistry.CreateInventoryItemWidget(itemId, count, Container, Context, _look.Card)).DisableHint();
        }
        foreach (EquipmentItem item in equipment)
            _cards.Add(EquipmentRegistry.CreateEquipmentWidget(item, Container, Context, _look.Card));
    }

    /// <summary>Once for each grant: the button can be hit again while the window goes.</summary>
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
