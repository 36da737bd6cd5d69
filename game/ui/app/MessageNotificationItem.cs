/*
 * Plays the life of one message on a toast: it moves in, waits and fades. Show starts it, and
 * Reset ends it at any point and hides the toast. The widget reads IsShown to learn when it may
 * close.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>One short message. Several of these are reused in turn.</summary>
public sealed class MessageNotificationItem : Component
{
    private const float MoveTime = 0.3f;

    private readonly Restartable _cts = new();

    public CanvasGroup Canvas { get; set; } = null!;

    public bool IsShown { get; private set; }

    /// <summary>
    /// The component has to sit on a Toast, or this cast throws.
    /// </summary>
    private Toast Toast => (Toast)Object;

    public void Show(string text, RectTransform from, RectTransform to, float time)
    {
        // The item may still be showing an older message. Reset comes first because it also clears
        // IsShown.
        Reset();
        IsShown = true;
        Toast.Text = text;
        Animate(from, to, time, _cts.Restart(Life)).Forget();
    }

    public void Reset()
    {
        _cts.Cancel();
        IsShown = false;
        Canvas.Alpha = 0;
        Toast.Scale = 0;
    }

    protected override void OnDisabled() => Reset();

    private async Task Animate(RectTransform from, RectTransform to, float time, CancellationToken token)
    {
        Toast.Rect.ScreenPosition = from.ScreenPosition;
        // Fading in and moving aren't awaited, so they run along with the scaling below, which
        // takes the same 0.3 seconds. With a time of 3, the whole takes about 3.6 seconds.
        Canvas.FadeTo(1, MoveTime).Ease(Ease.OutSine).Real().ToTask(token).Forget();
        Toast.MoveToScreen(to.ScreenPosition, MoveTime).Ease(Ease.OutSine).Real().ToTask(token).Forget();
        await Toast.ScaleTo(1, MoveTime).Ease(Ease.OutBack).Real().ToTask(token);
        await Wait.RealSeconds(time, token);
        await Canvas.FadeTo(0, MoveTime).Ease(Ease.OutSine).Real().ToTask(token);
        Reset();
    }
}
