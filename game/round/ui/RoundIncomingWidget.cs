/*
 * Shows one announcement at a time, started by the incoming events while the window is enabled. A
 * handler dresses the band and calls Show, which clears the old announcement with Stop, writes the
 * text and starts Run. Run fades in, pulses, waits, fades out and ends with Stop. Stop therefore
 * sets both the state at rest and the values from which the next Run animates. Cancelling _cts is
 * what ends a Run early.
 */
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A band across the screen that announces a boss or a harder road. It stands still while the ride is paused.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundIncomingWidget : Window
{
    private const string KeyEnemies = "[round_enemies_incoming_message]";
    private const string KeyBoss = "[round_boss_incoming_message]";
    private const string KeyBossDefeat = "[round_boss_death_message]";

    /// <summary>
    /// Counts only the pulsing part: a boss message lasts 0.4 + 5 + 0.3 = 5.7 seconds in all, a
    /// defeat 2.7.
    /// </summary>
    private const float WaitTime = 5;
    private const float WaitTimeSmall = 2;
    private const float FadeMin = 0.05f;
    private const float FadeMax = 0.6f;
    private const float PulseDuration = 0.33f;
    private const float ShowDuration = 0.4f;
    private const float HideDuration = 0.3f;

    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private readonly EventObserver<IncomingEvent> _eventObserver = new();
    private readonly EventObserver<IncomingBossEvent> _eventBossObserver = new();
    private readonly Restartable _cts = new();
    private Band _message = null!;
    private Picture _sign = null!;
    private CanvasGroup _canvasGroup = null!;
    private CanvasGroup _curtain = null!;
    private Image _imageMask = null!;

    /// <summary>
    /// A blank message returns before Stop, so it leaves a running announcement alone.
    /// </summary>
    public void Show(string message, float time, bool isAudio)
    {
        if (string.IsNullOrWhiteSpace(message))
            return;
        Stop();
        Write(message);
        Run(time, isAudio, _cts.Restart(Life)).Forget();
    }

    /// <summary>
    /// Cancels and kills the tweens before setting values, as a tween still running would overwrite
    /// them. The sign starts at 1.5 and shrinks to 1, while the band grows from 0.
    /// </summary>
    public void Stop()
    {
        _cts.Cancel();
        Tween.KillAll(_message);
        Tween.KillAll(_imageMask);
        _canvasGroup.Alpha = 0;
        _sign.Scale = 1.5f;
        _message.Scale = 0;
        _imageMask.Alpha = FadeMin;
        _canvasGroup.Object.IsActive = false;
    }

    protected override void OnShow(IWindowArgs? args) => Stop();

    protected override void OnEnabled()
    {
        _eventObserver.Subscribe(OnIncoming);
        _eventBossObserver.Subscribe(OnIncomingBoss);
    }

    protected override void OnDisabled()
    {
        _eventObserver.Unsubscribe();
        _eventBossObserver.Unsubscribe();
        // Only cancels; the parts keep their look until OnShow or the next Show calls Stop.
        _cts.Cancel();
    }

    /// <summary>Hidden while a window covers the paused ride.</summary>
    protected override void OnUpdated() =>
        _curtain.Alpha = UIModule.IsWindowOpened<RoundLevelUpWindow>() || UIModule.IsWindowOpened<RoundLotteryWindow>()
            || UIModule.IsWindowOpened<RoundPauseWindow>() ? 0 : 1;

    private void OnIncoming(IncomingEvent e)
    {
        Dress(BandKind.Alarm, "warning");
        Show(_localizationModule.Translate(KeyEnemies), WaitTime, true);
    }

    /// <summary>
    /// MiniBoss and MiniBossDefeat match neither branch, so they show nothing and leave a present
    /// announcement running. Only the arrival has a sound.
    /// </summary>
    private void OnIncomingBoss(IncomingBossEvent e)
    {
        if (e.Message == IncomingBossEvent.Type.Boss)
        {
            Dress(BandKind.Boss, "skull");
            Show(_localizationModule.Translate(KeyBoss), WaitTime, true);
        }
        else if (e.Message == IncomingBossEvent.Type.BossDefeat)
        {
            Dress(BandKind.Won, "trophy");
            Show(_localizationModule.Translate(KeyBossDefeat), WaitTimeSmall, false);
        }
    }

    private async Task Run(float time, bool isAudio, CancellationToken token)
    {
        if (isAudio)
            AudioEvent.Play(AudioType.RoundIncoming);
        _canvasGroup.Object.IsActive = true;

        // Neither scaling is awaited. Both take as long as the fade below, so the band has reached
        // its full size when the pulse starts from there.
        _message.ScaleTo(1, ShowDuration).Ease(Ease.OutBack);
        _sign.ScaleTo(1, ShowDuration).Ease(Ease.InBack);
        await _canvasGroup.FadeTo(1, ShowDuration).Ease(Ease.InOutSine).ToTask(token);

        // Half the duration each way, 0.165 seconds, makes one beat of 0.33. These loops have no
        // end and no token, so only the KillAll calls in Stop finish them.
        _message.ScaleTo(1.1f, PulseDuration / 2).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        _imageMask.FadeTo(FadeMax, PulseDuration / 2).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        await Wait.Seconds(time, token);
        await _canvasGroup.FadeTo(0, HideDuration).Ease(Ease.InOutSine).ToTask(token);
        Stop();
    }
}
