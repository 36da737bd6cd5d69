namespace Engine;

/// <summary>Switches all sounds off at once.</summary>
public static class AudioListener
{
    private static bool _isPaused;

    internal static event Action? Changed;

    /// <summary>
    /// Whether all sounds are silent, except for sources that ignore this. Loops continue afterwards; short effects don't.
    /// </summary>
    public static bool IsPaused
    {
        get => _isPaused;
        set
        {
            if (_isPaused == value)
                return;
            _isPaused = value;
            Changed?.Invoke();
            if (value)
                AudioClip.CutEffects();
        }
    }

    internal static void Reset()
    {
        _isPaused = false;
        Changed = null;
    }
}
