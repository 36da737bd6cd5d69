using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// The whole picture of the window when there is no graphics card: the world, enlarged, with the interface in front of it. The
/// window library only has to show it.
/// </summary>
internal static unsafe class SoftwareScreen
{
    private static readonly SoftwareRenderer Renderer = new();
    private static readonly SharedWork Rows = new(DrawRows);
    private static readonly Vector3 Empty = new Vector3(8, 14, 18) / 255;

    [ThreadStatic] private static PaintedRows? _rows;

    private static Action<PaintedRows>? _front;
    private static StreamedPicture? _picture;
    private static bool _hasWorld;

    /// <summary>Draws the world behind the interface.</summary>
    public static void Draw(World3D world, Vector2 size)
    {
        _hasWorld = false; // should there be no memory for it
        Renderer.Draw(world, size);
        _hasWorld = !WorldCamera.IsCovered;
    }

    /// <summary>Finishes the picture and puts it into the window.</summary>
    /// <param name="front">Draws what is in front of the world. Several cores call it, each for other rows.</param>
    public static void Show(int x, int y, int width, int height, Action<PaintedRows> front)
    {
        if (width < Pixels.Count || height < 1)
            return;
        if (_picture?.Width != width || _picture.Height != height)
        {
            _picture?.Release();
            // Without memory for a new one, the next frame must not draw into the released one.
            _picture = null;
            _picture = new StreamedPicture(width, height);
        }
        _front = front;
        Rows.Run((height + PaintedRows.Most - 1) / PaintedRows.Most);
        _picture.Show(x, y);
        _hasWorld = false;
    }

    private static void DrawRows(int piece)
    {
        PaintedRows rows = _rows ??= new PaintedRows();
        int first = piece * PaintedRows.Most;
        rows.Begin(_picture!.Width, _picture.Height, first, Math.Min(first + PaintedRows.Most, _picture.Height));
        if (_hasWorld)
            Renderer.Picture.CopyTo(rows, _picture.Width, _picture.Height);
        else
            rows.Fill(Empty);
        _front!(rows);
        rows.CopyTo(_picture.Pixels);
    }
}
