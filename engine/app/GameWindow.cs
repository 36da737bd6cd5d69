using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Raylib_cs;

namespace Engine;

/// <summary>The native window: shows the frame and tells <see cref="Input"/> and <see cref="AppEvents"/> what the player does.</summary>
public static class GameWindow
{
    private static readonly Key[] Keys = Enum.GetValues<Key>().Where(key => key != Key.None).ToArray();

    /// <summary>
    /// The heights reserved for the window's title and the system's task bar, in pixels of a screen that enlarges nothing.
    /// </summary>
    private const int TitleBar = 32, TaskBar = 48;

    private static MouseButtonWatch? _button;
    private static bool _hadFocus;
    private static string _copied = "";
    private static double _frameStart;

    public static bool IsOpen { get; private set; }

    /// <summary>Whether there is or will be a window; without one, pictures needn't be loaded.</summary>
    public static bool IsAwaited { get; set; }

    /// <summary>Whether nothing has been drawn yet since the start.</summary>
    public static bool IsEmpty { get; internal set; } = true;

    /// <summary>The functions that draw a frame, from back to front.</summary>
    internal static List<Action> Layers { get; } = [CanvasRenderer.Draw];

    public static void Open(string title, int width, int height)
    {
        if (!Device.HasScreen)
            throw new InvalidOperationException("there is no screen to open a window on");
        // Without "always run" the library stops the whole program while the window is minimised, so that it could neither fall
        // silent nor quit.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        if (!WindowLibrary.Open(width, height, title))
            throw new InvalidOperationException("the window could not be opened");
        _button = new MouseButtonWatch();
        if (Gl.IsReady && Gl.IsSoftware)
            HotCode.Prepare();
        Raylib.SetExitKey(KeyboardKey.Null);
        FitMonitor(width, height);
        IsOpen = IsAwaited = true;
        Screen.Window = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    public static void Close()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        Raylib.CloseWindow();
    }

    /// <summary>Handles everything that has happened to the window since the last frame.</summary>
    public static void Poll()
    {
        if (!IsOpen)
            return;
        _frameStart = Clock.Seconds;
        // The library reads events when it draws, but a minimised window isn't drawn.
        if (AppEvents.IsAsleep)
            Raylib.PollInputEvents();
        Screen.Window = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (Raylib.WindowShouldClose())
            AppEvents.Quit();
        AppEvents.SetPaused(Raylib.IsWindowMinimized());
        // Only changes count: without a window manager nobody ever gives the focus.
        if (Raylib.IsWindowFocused() != _hadFocus)
            AppEvents.SetFocus(_hadFocus = !_hadFocus);

        PollMouse();

        foreach (Key key in Keys)
        {
            bool held = Raylib.IsKeyDown((KeyboardKey)key);
            if (held || Raylib.IsKeyReleased((KeyboardKey)key))
                Input.Hold(key, held);
            if (Raylib.IsKeyPressedRepeat((KeyboardKey)key))
                Input.Repeat(key);
        }
        for (int key = Raylib.GetKeyPressed(); key > 0; key = Raylib.GetKeyPressed())
        {
            // Pressed and released between two frames.
            if (!Raylib.IsKeyDown((KeyboardKey)key))
                Input.Press((Key)key);
        }
        for (int letter = Raylib.GetCharPressed(); letter > 0; letter = Raylib.GetCharPressed())
        {
            if (letter <= char.MaxValue)
                Input.Type((char)letter);
        }
    }

    /// <summary>The text on the system's clipboard. Without a window the program has one of its own.</summary>
    public static string Clipboard
    {
        // The library gives null if there is no text.
        get => IsOpen ? Raylib.GetClipboardText_() ?? "" : _copied;
        set
        {
            _copied = value;
            if (IsOpen)
                Raylib.SetClipboardText(value);
        }
    }

    /// <summary>Draws the frame.</summary>
    public static void Draw()
    {
        if (!IsOpen)
            return;
        Raylib.BeginDrawing();
        DrawLayers();
        Raylib.EndDrawing();
        if (!WorldCamera.IsCovered)
            WorldCamera.Current?.World.Affordable.Note(Clock.Seconds - _frameStart);
    }

    /// <summary>Draws the frame once more in the best quality and saves it as a PNG file, without the black bars beside it.</summary>
    /// <param name="isSoftware">Draws it without the graphics card. That is usually worse, but shows what players without one see.</param>
    public static unsafe bool Capture(string path, bool isSoftware = false)
    {
        if (!IsOpen)
            return false;
        Raylib.BeginDrawing();
        DrawingMode.Photograph(DrawLayers, isSoftware);
        Rlgl.DrawRenderBatchActive();
        var (x, y, width, height) = Screen.Viewport;
        Raylib_cs.Image image = Raylib.LoadImageFromScreen();
        Raylib.ImageCrop(ref image, new Rectangle(x, y, width, height));
        bool written = Raylib.ExportImage(image, path);
        Raylib.UnloadImage(image);
        Raylib.EndDrawing();
        return written;
    }

    private static void PollMouse()
    {
        // macOS gives the place in points, which on most displays are two pixels wide.
        Vector2 place = Screen.FromWindow(Raylib.GetMousePosition() * Raylib.GetRenderWidth() / Math.Max(1, Raylib.GetScreenWidth()));
        _button!.Look();
        MoveFinger(_button, place);
        Input.Wheel = Raylib.GetMouseWheelMove();
        Input.WheelPosition = place;
    }

    /// <summary>Puts a finger where the mouse is while its button is down.</summary>
    internal static void MoveFinger(MouseButtonWatch button, Vector2 place)
    {
        if (button.WasReleased)
        {
            // Where the button is released counts, even if the mouse has only just got there.
            if (!button.WasPressed)
                Input.SetTouch(Input.MouseId, place);
            Input.EndTouch(Input.MouseId, button.WasTakenAway);
        }
        if (button.IsDown || button.WasPressed)
            Input.SetTouch(Input.MouseId, place);
        // A whole click between two frames.
        if (button.WasPressed && !button.IsDown)
            Input.EndTouch(Input.MouseId);
    }

    /// <summary>Sets the picture by which task bars show the program. macOS takes that of the program's file instead.</summary>
    /// <param name="file">A PNG file, square.</param>
    public static void SetIcon(string file)
    {
        Raylib_cs.Image icon = Raylib.LoadImageFromMemory(".png", File.ReadAllBytes(file));
        Raylib.ImageFormat(ref icon, PixelFormat.UncompressedR8G8B8A8);
        Raylib.ImageResize(ref icon, 64, 64);
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    /// <summary>Makes the window smaller if it doesn't fit on the monitor.</summary>
    private static void FitMonitor(int width, int height)
    {
        // macOS gives all sizes in points, which it enlarges itself.
        float scale = OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().Y;
        int monitor = Raylib.GetCurrentMonitor(), room = Raylib.GetMonitorHeight(monitor) - (int)((TitleBar + TaskBar) * scale);
        if (room <= 0 || height <= room)
            return;
        width = width * room / height;
        Raylib.SetWindowSize(width, room);
        Vector2 corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition((int)corner.X + (Raylib.GetMonitorWidth(monitor) - width) / 2, (int)(corner.Y + TitleBar * scale));
    }

    private static void DrawLayers()
    {
        var (_, _, width, height) = Screen.Viewport;
        // The processor would need a millisecond for this, and its picture covers everything except the bars beside it.
        if (!DrawingMode.IsSoftware || (width, height) != Screen.Window)
            Raylib.ClearBackground(new Raylib_cs.Color(8, 14, 18, 255));
        foreach (Action layer in Layers)
            Attempt(layer);
    }

    /// <summary>Runs a step of drawing. If it fails, the others are still drawn.</summary>
    private static void Attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
