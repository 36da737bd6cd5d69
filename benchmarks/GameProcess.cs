using System.Diagnostics;
using Newtonsoft.Json;

namespace Benchmarks;

/// <summary>Runs this program again with other arguments, because a process can only run one game.</summary>
public static partial class GameProcess
{
    /// <returns>The objects that it has written, one on each line.</returns>
    public static List<T> Run<T>(params string[] arguments)
    {
        using Process process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
        var found = new List<T>();
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith('{'))
                found.Add(JsonConvert.DeserializeObject<T>(line)!);
        }
        process.WaitForExit();
        // What the others have found is still reported, but nobody shall take it for complete.
        if (process.ExitCode != 0)
            Environment.ExitCode = 1;
        return found;
    }
}
