using System.Numerics;

namespace Engine;

/// <summary>
/// The virtual phone screen, 1080 × 2400 units, whatever the window's size. Touches and positions are in its units. The picture
/// is drawn at the window's own resolution, with black bars if the shapes differ.
/// </summary>
public static class Screen
{
    public const int Width = 1080;
    public const int Height = 2400;
    public const float DotsPerInch = 400;

    /// <summary>The part of the screen without notches and round corners: left, bottom, width, height.</summary>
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

    /// <summary>Converts a pixel of the window (y down) to a position on the screen (y up).</summary>
    public static Vector2 FromWindow(Vector2 pixel)
    {
        var (x, y, width, height) = Viewport;
        return new Vector2((pixel.X - x) / width * Width, (1 - (pixel.Y - y) / height) * Height);
    }
}
