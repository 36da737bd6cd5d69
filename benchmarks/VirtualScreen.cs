using System.Diagnostics;
using Engine;

namespace Benchmarks;

/// <summary>A screen for commands that open the game's window, where there is no real one.</summary>
public static class VirtualScreen
{
    /// <summary>
    /// Makes the screen as the scripts do. If that isn't possible it must end here, or the program would start itself for ever.
    /// </summary>
    private const string Script = """
        source "$0"
        prepare_libraries
        prepare_screen
        [ -n "${DISPLAY:-}" ] || { echo "There is no screen for the game's window, and none could be made." >&2; exit 1; }
        exec "$@"
        """;

    /// <summary>Runs this program again, on a virtual screen.</summary>
    /// <returns>Its exit code.</returns>
    public static int Run(string[] arguments)
    {
        string functions = Path.Combine(Resources.Root, "..", "desktop", "prepare.sh");
        using Process process = Process.Start("bash", ["-c", Script, functions, Environment.ProcessPath!, .. arguments]);
        process.WaitForExit();
        return process.ExitCode;
    }
}
