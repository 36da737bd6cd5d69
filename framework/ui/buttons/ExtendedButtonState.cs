/*
 * Turns the disable and enable events into one flag that ExtendedButton polls on each update.
 */
using Engine;

namespace Core.Client.UI;

/// <summary>Remembers whether all buttons are locked.</summary>
public static class ExtendedButtonState
{
    private static readonly Stopwatch DisableTimer = new();
    private static readonly EventObserver<ExtendedButtonEnableEvent> EnableObserver = new(OnEnableEvent);
    private static readonly EventObserver<ExtendedButtonDisableEvent> DisableObserver = new(OnDisableEvent);
    private static int _disabledMaxTime;

    /// <summary>
    /// The lock also expires without an enable event: a MaxTime of 1.5 gives 1500, so buttons work
    /// again from 1501 ms.
    /// </summary>
    public static bool Enabled => !DisableTimer.IsRunning || DisableTimer.ElapsedMilliseconds > _disabledMaxTime;

    private static void OnDisableEvent(ExtendedButtonDisableEvent e)
    {
        _disabledMaxTime = (int)(e.MaxTime * 1000);
        DisableTimer.Restart();
    }

    private static void OnEnableEvent(ExtendedButtonEnableEvent e) => DisableTimer.Reset();
}
