using System.ComponentModel;
using System.Diagnostics;
using System.Numerics;
using Engine;

namespace Driver;

/// <summary>The computer's own mouse. What it does passes through the window like a player's hand. Needs xdotool, so Linux.</summary>
internal static class RealMouse
{
    /// <summary>Clicks at a place of the screen, without holding the button for any time. False if it isn't possible.</summary>
    public static bool Click(Vector2 place) => Do("click", place);

    /// <param name="action">What xdotool shall do with the left button: click, mousedown or mouseup.</param>
    /// <param name="place">Where on the screen, or beyond its edges.</param>
    public static bool Do(string action, Vector2 place)
    {
        var (left, top, width, height) = Screen.Viewport;
        int x = (int)(left + place.X / Screen.Width * width), y = (int)(top + (1 - place.Y / Screen.Height) * height);
        try
        {
            string moveAndPress = $"mousemove --window %1 {x} {y} {action} 1";
            using Process click = Process.Start("xdotool", $"search --onlyvisible --name ^{Device.Title}$ {moveAndPress}");
            click.WaitForExit();
            return click.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }
}
