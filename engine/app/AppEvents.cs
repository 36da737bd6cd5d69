namespace Engine;

/// <summary>What happens to the program as a whole. Scripts raise the same events through the same methods.</summary>
public static class AppEvents
{
    public static event Action<bool>? FocusChanged;

    public static event Action<bool>? PauseChanged;

    /// <summary>The player wants to leave. The loop goes on until everything is unloaded and written.</summary>
    public static event Action? QuitRequested;

    /// <summary>Starts as focused, also where no window manager tells.</summary>
    public static bool HasFocus { get; private set; } = true;

    public static bool IsPaused { get; private set; }

    public static bool IsQuitting { get; private set; }

    /// <summary>Nothing moves and nothing is heard while the window is minimised, except that a quitting program still unloads and saves.</summary>
    public static bool IsAsleep => IsPaused && !IsQuitting;

    /// <summary>Whether the program must still wait for flows given to <see cref="HoldEnd"/> before it ends.</summary>
    public static bool IsEndHeld => Held.Exists(static task => !task.IsCompleted);

    private static List<Task> Held { get; } = [];

    public static void SetFocus(bool focused)
    {
        // Nobody comes back to a program that is ending.
        if (HasFocus == focused || IsQuitting && focused)
            return;
        HasFocus = focused;
        Tell(FocusChanged, listener => listener(focused));
    }

    /// <summary>A minimised window is a paused program.</summary>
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

    /// <summary>One listener that fails must not keep the others from saving.</summary>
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
