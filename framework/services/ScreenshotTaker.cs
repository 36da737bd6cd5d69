using Engine;

namespace Core.Client.Tools;

/// <summary>Pictures that developers take of a ride, numbered from the start of the run.</summary>
public static class ScreenshotTaker
{
    private const string Directory = "Screenshots/Capture/";

    private static int _counter;

    /// <summary>Without a window there is nothing to see.</summary>
    public static void TakeScreenshot()
    {
        string path = DataFolder.File($"{Directory}{_counter}.png");
        System.IO.Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (GameWindow.Capture(path))
            _counter++;
    }
}
