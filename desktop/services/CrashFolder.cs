/*
 * Start subscribes to the unhandled exceptions of the process and writes each one, after the log
 * prefix, into a text file named by the UTC second.
 */
using Core.Client;
using Engine;
using Game.Client;

namespace Desktop.Services;

/// <summary>Writes errors that end the program into files.</summary>
public sealed class CrashFolder(ServiceConditions conditions) : ICrashReporter
{
    public Task<string> CheckDependencies() => conditions.CheckDependencies();

    public void Start() => AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
    {
        string path = DataFolder.File($"crashes/{Clock.UtcNow:yyyyMMdd-HHmmss}.txt");
        // WriteAllText does not create missing folders.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, $"{LogMonitor.GetPrefix()}{crash.ExceptionObject}");
    };
}
