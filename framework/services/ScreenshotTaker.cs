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
        System.IO.Directory.CreateDirectory(DataFolder.File(Directory));
        string path;
        do
            path = DataFolder.File($"{Directory}{_counter++}.png");
        while (File.Exists(path)); // Those of earlier runs stay.
        GameWindow.Capture(path);
    }
}
