using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Lets icons of rewards fly to the counters on the screen, and credits the rewards when they arrive.</summary>
public sealed class CurrencyModule : IClientContextModule
{
    private const int MaxIcons = 10;

    [FromContext] private readonly UIModule _globalUI = null!;
    private readonly Dictionary<InventoryItemId, CurrencyTargetWidget?> _targetAnchors = [];
    private CurrencyWidget _currencyWidget = null!;

    public Task Load()
    {
        _currencyWidget = _globalUI.Show<CurrencyWidget>()!;
        return Task.CompletedTask;
    }

    public void AddAnimated(InventoryItemId itemId, int amount, Source source) =>
        _currencyWidget.AddCurrency(itemId, amount, Math.Min(amount, MaxIcons), source);

    public void AddAnimated(EquipmentItem item, Source source) => _currencyWidget.AddEquipment(item, source);

    /// <summary>Registers the counter to which an item's icons fly. The latest one counts.</summary>
    public void RegisterTargetAnchor(InventoryItemId itemId, CurrencyTargetWidget target) => _targetAnchors[itemId] = target;

    public void DeregisterTargetAnchor(CurrencyTargetWidget target)
    {
        foreach ((InventoryItemId itemId, CurrencyTargetWidget? registered) in _targetAnchors)
        {
            if (registered != target)
                continue;
            _targetAnchors[itemId] = null;
            return;
        }
    }

    public CurrencyTargetWidget? GetTargetAnchor(InventoryItemId itemId) => _targetAnchors.GetValueOrDefault(itemId);
}
