/*
 * Shows the amount of one inventory item and, where a label is given for it, the energy timer.
 * Setup fills in the modules, reads the maximum, registers the anchor and draws without animation.
 * From then on OnUpdated polls the amount and passes changes to ReDraw, which writes the number or
 * starts a count.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>The counter of a currency. Icons of new units fly to it.</summary>
public sealed class LobbyResourcesItemWidget : Component
{
    private const float CountTime = 1;

    [FromContext] private readonly CurrencyModule _currencyModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    private readonly Restartable _cts = new();
    private IClientContext? _context;
    /// <summary>
    /// The amount last passed to ReDraw, which is ahead of the label while a count runs.
    /// </summary>
    private int _lastValue = -1;
    /// <summary>
    /// 0 means no maximum, and the label shows the bare number; with 30 it reads like 12/30. Read
    /// in Setup only.
    /// </summary>
    private int _maxValue;

    public InventoryItemId InventoryItemId { get; set; }

    public CurrencyTargetWidget AnchorTarget { get; set; } = null!;

    public Label LabelValue { get; set; } = null!;

    /// <summary>Shows the time until the next unit; only for energy.</summary>
    public Label? LabelTimer { get; set; }

    /// <summary>The parent of the timer, hidden together with it.</summary>
    public UIObject? ObjectTimer { get; set; }

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        _context = context;
        _maxValue = _inventoryModule.GetMax(InventoryItemId);
        _currencyModule.RegisterTargetAnchor(InventoryItemId, AnchorTarget);
        ReDraw(_inventoryModule.GetItem(InventoryItemId), false);
    }

    /// <summary>Shows a number. A change by 1 is shown at once, a larger one counts up or down.</summary>
    public void ReDraw(int value, bool animated)
    {
        // Restarting the token ends an earlier count, which would otherwise go on writing to the
        // same label.
        CancellationToken token = _cts.Restart(Life);
        if (animated && Math.Abs(value - _lastValue) != 1)
            Animate(_lastValue, value, token).Forget();
        else
            UpdateLabel(value);
        // Set after the comparison above, which needs the previous amount: 10 to 11 is written at
        // once, 10 to 15 counts.
        _lastValue = value;
        UpdateTimer();
    }

    protected override void OnUpdated()
    {
        if (_context == null)
            return;
        int value = _inventoryModule.GetItem(InventoryItemId);
        if (value != _lastValue)
            ReDraw(value, true);
        // The time runs on while the amount stays the same, so the timer can't wait for a redraw.
        UpdateTimer();
    }

    protected override void OnDisabled()
    {
        _cts.Cancel();
        _currencyModule?.DeregisterTargetAnchor(AnchorTarget);
    }

    private void UpdateLabel(int value) =>
        LabelValue.Text = _maxValue == 0 ? TextTools.ConvertToScores(value) : $"{TextTools.ConvertToScores(value)}/{_maxValue}";

    private Task Animate(int fromValue, int toValue, CancellationToken token)
    {
        // Doubled braces come out as single ones: a maximum of 30 gives the mask {0}/30, which
        // matches the form in UpdateLabel.
        string mask = _maxValue == 0 ? "{0}" : $"{{0}}/{_maxValue}";
        return LabelValue.DOCounterScore(fromValue, toValue, CountTime, mask).Ease(Ease.Linear).Real().ToTask(token);
    }

    private void UpdateTimer()
    {
        // Counters without a timer stop here. The rest reads the energy whatever InventoryItemId
        // is, so the label belongs on the energy counter alone.
        if (LabelTimer == null)
            return;
        bool isMax = _inventoryModule.Energy.IsMax();
        LabelTimer.Text = isMax ? "" : _inventoryModule.Energy.GetCurrencyChangedTimeString();
        if (ObjectTimer != null)
            ObjectTimer.IsActive = !isMax;
    }
}
