using Engine;

namespace Core.Client.UI;

/// <summary>Fingers on the screen, for those who close on any touch. It can be made blind.</summary>
public static class TouchCounter
{
    private static bool _isEnabled;

    public static int Count => _isEnabled ? Input.TouchCount : 0;

    public static void SetEnabled(bool value) => _isEnabled = value;
}
