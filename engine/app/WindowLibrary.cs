using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Opens windows with the native library, and listens to what it reports.</summary>
internal static unsafe class WindowLibrary
{
    private static bool _isOpening;

    /// <returns>Whether there is a window now.</returns>
    public static bool Open(int width, int height, string title)
    {
        Listen();
        _isOpening = true;
        Raylib.InitWindow(width, height, title);
        _isOpening = false;
        return Raylib.IsWindowReady();
    }

    /// <summary>Lets only errors reach the terminal.</summary>
    public static void Listen()
    {
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (_isOpening && Obstacle(text) is { } obstacle)
        {
            // The library would go on without a window and crash.
            Console.Error.WriteLine(obstacle);
            Environment.Exit(1);
        }
        if (level >= (int)TraceLogLevel.Error)
            Console.Error.WriteLine(text);
    }

    /// <summary>Why no window can be opened; null if this message is about something else.</summary>
    private static string? Obstacle(string text) => text.Split(' ') is ["GLFW:", "Error:", var number, ..] ? number switch
    {
        "65542" or "65543" or "65545" => "The game needs OpenGL 3.3, which this computer's graphics driver doesn't offer.",
        "65550" => "The game needs a screen, but can't reach one.",
        _ => null,
    } : null;
}
