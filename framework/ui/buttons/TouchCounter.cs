using Engine;

namespace Core.Client.UI;

/// <summary>Counts the fingers on the screen, for elements that close on any touch. Counting can be switched off.</summary>
public static class TouchCounter
{
    private static bool _isEnabled;

    public static int Count => _isEnabled ? Input.TouchCount : 0;

    public static void SetEnabled(bool value) => _isEnabled = value;
}
