using Engine;

namespace Core.Client.Tools;

/// <summary>Takes numbered screenshots for developers.</summary>
public static class ScreenshotTaker
{
    private const string Directory = "Screenshots/Capture/";

    private static int _counter;

    /// <summary>Saves a screenshot; does nothing when the game runs without a window.</summary>
    public static void TakeScreenshot()
    {
        string path = DataFolder.File($"{Directory}{_counter}.png");
        System.IO.Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (GameWindow.Capture(path))
            _counter++;
    }
}
