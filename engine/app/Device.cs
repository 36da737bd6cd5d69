using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Describes the program and the computer that it runs on, for logs and reports.</summary>
public static class Device
{
    /// <summary>The game's title.</summary>
    public static string Title { get; } = typeof(Device).Assembly.GetCustomAttribute<AssemblyProductAttribute>()!.Product;

    /// <summary>The program's version, for example 1.0.1.</summary>
    public static string Version { get; } = typeof(Device).Assembly.GetName().Version?.ToString(3) ?? "";

    public static string System { get; } = RuntimeInformation.OSDescription;

    public static string Model { get; } = RuntimeInformation.RuntimeIdentifier;

    public static string Processor { get; } = ReadProcessor();

    public static int MemoryMegabytes { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Whether there is a screen. Without one, opening a window would crash the native library.</summary>
    public static bool HasScreen { get; } = !OperatingSystem.IsLinux()
        || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))
        || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"));

    private static string ReadProcessor()
    {
        const string linuxList = "/proc/cpuinfo";
        string? model = File.Exists(linuxList)
            ? File.ReadLines(linuxList).FirstOrDefault(line => line.StartsWith("model name", StringComparison.Ordinal))?.Split(": ")[^1]
            : Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER");
        return model ?? RuntimeInformation.ProcessArchitecture.ToString();
    }
}
