namespace Engine;

/// <summary>The player's ear: the switch that silences all sounds at once.</summary>
public static class AudioListener
{
    private static bool _isPaused;

    internal static event Action? Changed;

    /// <summary>
    /// Silences every source that does not ignore it. Effects are cut off and those started meanwhile are not replayed;
    /// loops go on when it ends.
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
