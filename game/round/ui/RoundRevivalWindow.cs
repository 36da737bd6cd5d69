/*
 * Counts down while the player decides whether to revive. OnShow sets the ticks and the price and
 * starts Countdown, which runs under the token of _cts and calls Decline at its end. Revive and
 * Decline both cancel the countdown and close the window before they hand over to the live module.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Round;

/// <summary>
/// Offers to repair the wrecked kart for an advert or for gems. When the countdown ends or the player declines, the ride is over.
/// </summary>
[Window(WindowItemType.Window)]
public sealed partial class RoundRevivalWindow : Window
{
    /// <summary>
    /// With ShrinkTime this makes one second per tick, so ReviveTimer counts seconds.
    /// </summary>
    private const float GrowTime = 0.85f;
    private const float ShrinkTime = 0.15f;
    private const float LastTime = 0.25f;

    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly IncomingModule _incomingModule = null!;
    private readonly Restartable _cts = new();
    private BuyButton _buttonBuy = null!;
    private UIObject _closePlace = null!;
    private UIObject _timer = null!;
    private Label _labelTimer = null!;
    private Image _ring = null!;
    private int _totalTick;
    /// <summary>
    /// Outlives a cancelled countdown, so StartCountdown can resume here instead of at the full
    /// time.
    /// </summary>
    private int _currentTick;

    protected override void OnShow(IWindowArgs? args)
    {
        CommonConfig.RoundConfig config = Context.GetCommonConfig().RoundCommon;
        _currentTick = _totalTick = config.ReviveTimer;
        _buttonBuy.SetPrice(InventoryItemId.CurrencyGems, config.RevivePrice);
        Tween.KillAll(_closePlace);
        _closePlace.Scale = 0;
        StartCountdown();
        _incomingModule.Stop();
    }

    protected override void OnDisabled() => _cts.Cancel();

    private void StartCountdown()
    {
        // A countdown cancelled midway may have left the number enlarged.
        _timer.Scale = 1;
        Countdown(_currentTick, _cts.Restart(Life)).Forget();
    }

    private async Task Countdown(int from, CancellationToken token)
    {
        // From 5 the ticks take five seconds, and the button to decline appears after the second
        // one. After a resume at 3 the check passes at tick 2, where the scale tells whether the
        // button is already there. A timer of zero skips the loop and declines after LastTime.
        for (int i = from; i > 0; i--)
        {
            ShowTick(i, token);
            await _timer.ScaleTo(1.2f, GrowTime).Ease(Ease.OutSine).Real().ToTask(token);
            await _timer.ScaleTo(1, ShrinkTime).Ease(Ease.InSine).Real().ToTask(token);
            // The button to decline appears late, so that nobody presses it by a tap meant for steering.
            if (i < from && _closePlace.Scale == 0)
                _closePlace.ScaleTo(1, 0.5f).Ease(Ease.OutBack).Real();
        }
        _labelTimer.Text = "0";
        await Wait.RealSeconds(LastTime, token);
        Decline();
    }

    private void ShowTick(int tick, CancellationToken token)
    {
        _currentTick = tick;
        _labelTimer.Text = $"{tick}";
        // The cast avoids integer division. With five ticks in all, tick 3 takes the ring from 0.6
        // to 0.4 and tick 1 from 0.2 to 0.
        float full = tick / (float)_totalTick, rest = (tick - 1) / (float)_totalTick;
        // Not awaited, as it runs beside the two scale tweens and lasts as long as both together.
        Tween.Value(full, rest, GrowTime + ShrinkTime, amount => _ring.Amount = amount).Ease(Ease.Linear).Real().ToTask(token).Forget();
    }

    private void Decline()
    {
        // Cancelled first, so a countdown still running can't decline a second time.
        _cts.Cancel();
        DirectlyHide();
        _liveModule.ProcessResults();
    }

    private void Revive()
    {
        // Without this the countdown could run out and end the ride that is being resumed.
        _cts.Cancel();
        DirectlyHide();
        _liveModule.ReviveHero();
    }
}
