using System.Numerics;

namespace Engine;

/// <summary>
/// The one virtual phone screen. Touches, safe area and dots per inch are in its units, whatever the window's size;
/// the picture itself is drawn sharp at the window's own resolution and letter-boxed into it.
/// </summary>
public static class Screen
{
    public const int Width = 1080;
    public const int Height = 2400;
    public const float DotsPerInch = 400;

    /// <summary>Left, bottom, width, height. The whole screen, unless a notch is tried out.</summary>
    public static (float X, float Y, float Width, float Height) SafeArea { get; set; } = (0, 0, Width, Height);

    /// <summary>The window's size in real pixels.</summary>
    public static (int Width, int Height) Window { get; internal set; } = (540, 1200);

    /// <summary>The part of the window that shows the screen: left, top, width, height in real pixels.</summary>
    public static (int X, int Y, int Width, int Height) Viewport
    {
        get
        {
            float scale = Math.Min(Window.Width / (float)Width, Window.Height / (float)Height);
            int width = Math.Max(1, (int)MathF.Round(Width * scale)), height = Math.Max(1, (int)MathF.Round(Height * scale));
            return ((Window.Width - width) / 2, (Window.Height - height) / 2, width, height);
        }
    }

    /// <summary>Real pixels for one unit of the screen. The picture covers the whole viewport, whose sides are rounded.</summary>
    public static float PixelsPerUnit => Math.Max(Viewport.Width / (float)Width, Viewport.Height / (float)Height);

    /// <summary>From a place in the window (y down) to one on the screen (y up).</summary>
    public static Vector2 FromWindow(Vector2 pixel)
    {
        var (x, y, width, height) = Viewport;
        return new Vector2((pixel.X - x) / width * Width, (1 - (pixel.Y - y) / height) * Height);
    }
}
