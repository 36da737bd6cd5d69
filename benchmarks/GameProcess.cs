using System.Diagnostics;
using Newtonsoft.Json;

namespace Benchmarks;

/// <summary>Runs this program again with other arguments: there is one game in a process.</summary>
public static class GameProcess
{
    /// <returns>What it wrote, an object a line.</returns>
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
        return found;
    }
}
