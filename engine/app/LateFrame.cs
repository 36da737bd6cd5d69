using Engine.Drawing;
using Engine.UI;
using Raylib_cs;

namespace Engine;

/// <summary>
/// A frame that is finished and shown during the next one. Each step of drawing has to wait until the one before has been drawn;
/// meanwhile the main thread can already calculate the next frame. Saves time only where the processor does the drawing.
/// </summary>
internal static unsafe class LateFrame
{
    private static readonly Action PaintWorld = () => WorldCamera.Current!.Paint(Swap), ShowWorld = () => _camera!.World.Show();

    /// <summary>The camera of a frame that isn't finished yet.</summary>
    private static WorldCamera? _camera;
    private static bool _isFinished;

    /// <summary>Begins a frame, and shows the one before.</summary>
    public static void Draw()
    {
        Finish();
        GameWindow.Attempt(PaintWorld);
        Swap();
        GameWindow.Attempt(CanvasRenderer.Collect);
        _camera = WorldCamera.Current;
        // Otherwise done by the library when it shows a frame.
        Raylib.PollInputEvents();
    }

    /// <summary>Shows the frame that was begun last, if it hasn't been shown yet.</summary>
    public static void Show()
    {
        Finish();
        Swap();
    }

    private static void Finish()
    {
        // The world may have been unloaded since.
        if (_camera is { World.IsPainted: true })
        {
            Raylib.BeginDrawing();
            GameWindow.Clear();
            GameWindow.Attempt(ShowWorld);
            GameWindow.Attempt(CanvasRenderer.Show);
            Rlgl.DrawRenderBatchActive();
            Gl.Flush();
            _isFinished = true;
        }
        _camera = null;
    }

    private static void Swap()
    {
        if (_isFinished)
            Raylib.SwapScreenBuffer();
        _isFinished = false;
    }
}
