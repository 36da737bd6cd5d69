/*
 * Show opens a window of its own, wraps the text to its width and redraws the centred lines until
 * the player closes it, clicks or presses a key. It works only while the game's window is not
 * open, and returns false if it could not show anything.
 */
using Raylib_cs;

namespace Engine;

/// <summary>A small window with one sentence: why the game cannot start.</summary>
public static class ErrorWindow
{
    private const int Width = 640, Height = 260, Margin = 48, Size = 28, LineHeight = 40;

    /// <summary>Shows the window until it is closed, clicked or answered with a key. False if there is no screen.</summary>
    public static bool Show(string title, string text)
    {
        if (GameWindow.IsOpen || !Device.HasScreen)
            return false;
        if (!WindowLibrary.Open(Width, Height, title))
            return false;
        Raylib.SetTargetFPS(30);
        // Loaded at twice the drawn size and scaled down with the filter below, which keeps the
        // letters smooth.
        Raylib_cs.Font font = Raylib.LoadFontEx(UI.Font.Locate("Roboto-ExtraBold"), Size * 2, null, 0);
        Raylib.SetTextureFilter(font.Texture, TextureFilter.Bilinear);
        List<string> lines = Wrap(font, text);
        var button = new MouseButtonWatch();
        while (!Raylib.WindowShouldClose() && !button.WasPressed && Raylib.GetKeyPressed() == 0)
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(new Raylib_cs.Color(27, 50, 61, 255));
            for (int i = 0; i < lines.Count; i++)
            {
                float width = Raylib.MeasureTextEx(font, lines[i], Size, 0).X;
                // Centres the block of lines: two lines take 80 of the 260 pixels, so they start
                // at 90 and 130.
                float top = (Height - lines.Count * LineHeight) / 2 + i * LineHeight;
                Raylib.DrawTextEx(font, lines[i], new((Width - width) / 2, top), Size, 0, new Raylib_cs.Color(255, 246, 226, 255));
            }
            Raylib.EndDrawing();
            // Comes after EndDrawing, which is where Raylib polls the input.
            button.Look();
        }
        // The font's texture belongs to the window's graphics context, so it must be unloaded
        // before the window closes.
        Raylib.UnloadFont(font);
        Raylib.CloseWindow();
        return true;
    }

    private static List<string> Wrap(Raylib_cs.Font font, string text)
    {
        var lines = new List<string> { "" };
        foreach (string word in text.Split(' '))
        {
            string longer = lines[^1].Length == 0 ? word : $"{lines[^1]} {word}";
            // An empty line takes any word, even one wider than the 544 pixels between the
            // margins, since a new line would not help it.
            if (lines[^1].Length == 0 || Raylib.MeasureTextEx(font, longer, Size, 0).X <= Width - 2 * Margin)
                lines[^1] = longer;
            else
                lines.Add(word);
        }
        return lines;
    }
}
