namespace Engine;

/// <summary>
/// Events of the program as a whole: losing the focus, pausing, quitting. Scripts raise them through the same methods as the
/// window does.
/// </summary>
public static class AppEvents
{
    public static event Action<bool>? FocusChanged;

    public static event Action<bool>? PauseChanged;

    /// <summary>The player wants to quit. The program keeps running until everything has been unloaded and saved.</summary>
    public static event Action? QuitRequested;

    /// <summary>Whether the window has the focus. True at the start, because some systems never report it.</summary>
    public static bool HasFocus { get; private set; } = true;

    public static bool IsPaused { get; private set; }

    public static bool IsQuitting { get; private set; }

    /// <summary>
    /// Whether the game stands still and is silent, because the window is minimised. Not while quitting, so that it can still
    /// save.
    /// </summary>
    public static bool IsAsleep => IsPaused && !IsQuitting;

    /// <summary>Whether the program must still wait for flows given to <see cref="HoldEnd"/> before it ends.</summary>
    public static bool IsEndHeld => Held.Exists(static task => !task.IsCompleted);

    private static List<Task> Held { get; } = [];

    public static void SetFocus(bool focused)
    {
        // A program that is quitting can't get the focus back.
        if (HasFocus == focused || IsQuitting && focused)
            return;
        HasFocus = focused;
        Tell(FocusChanged, listener => listener(focused));
    }

    /// <summary>Pauses or resumes the program; called when the window is minimised or restored.</summary>
    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        Tell(PauseChanged, listener => listener(paused));
    }

    public static void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        // The focus goes first, because progress is saved and reminders are scheduled when it does.
        SetFocus(false);
        Tell(QuitRequested, static listener => listener());
    }

    /// <summary>Makes a quitting program wait for this flow, for example of saving.</summary>
    public static void HoldEnd(Task flow)
    {
        Held.Add(flow);
        flow.Forget();
    }

    /// <summary>Calls all listeners, even if one fails, so that each can save.</summary>
    private static void Tell<T>(T? listeners, Action<T> tell) where T : Delegate
    {
        foreach (T listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                tell(listener);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    internal static void Reset()
    {
        Held.Clear();
        FocusChanged = null;
        PauseChanged = null;
        QuitRequested = null;
        HasFocus = true;
        IsPaused = IsQuitting = false;
    }
}
