using System.Diagnostics;
using System.Text;
using Engine;

namespace Core.Client;

/// <summary>
/// Keeps a copy of the log and writes it to a file. A long log keeps its beginning, where most problems have their cause, and its
/// end.
/// </summary>
public static class LogMonitor
{
    private const int Beginning = 50_000, Limit = 200_000; // characters
    private const string Gap = "\n[…]\n";
    private const string MessageMark = " Message: ";
    private const int LettersPerMessage = 600; // the approximate memory for a message, in characters

    private static readonly StringBuilder LogData = new();

    public static string LogPath => DataFolder.File("staticlog.txt");

    private static string[] DeviceLines =>
        [$"Version: {Device.Version}", $"OS: {Device.System}", $"Device: {Device.Model}", $"Processor: {Device.Processor}"];

    public static void Initialize()
    {
        lock (LogData)
        {
            LogData.Clear();
            foreach (string line in DeviceLines.Append($"Memory: {Device.MemoryMegabytes} Mb"))
                LogData.Append($"{line}\r\n\n");
        }
        Log.Written -= OnLogWritten;
        Log.Written += OnLogWritten;
        AppEvents.QuitRequested -= OnQuitRequested;
        AppEvents.QuitRequested += OnQuitRequested;
    }

    /// <summary>Writes the log to a file.</summary>
    /// <returns>The path of that file.</returns>
    public static string Flush()
    {
        lock (LogData)
        {
            ResetLogFile();
            WriteLogLineToStaticLog(LogData.ToString());
        }
        return LogPath;
    }

    /// <summary>Empties the file.</summary>
    public static void ResetLogFile()
    {
        Directory.CreateDirectory(DataFolder.Path);
        File.WriteAllText(LogPath, "");
    }

    /// <summary>Adds a text to the end of the file, without a line break.</summary>
    public static void WriteLogLineToStaticLog(string message) => File.AppendAllText(LogPath, message);

    /// <summary>A short description of the device, for the beginning of other reports.</summary>
    public static string GetPrefix() => string.Concat(DeviceLines.Select(line => $"{line}\n\n"));

    /// <summary>The first lines of the latest messages, the newest last.</summary>
    public static IReadOnlyList<string> GetMessages(int count)
    {
        string tail;
        lock (LogData)
        {
            int length = Math.Min(LogData.Length, count * LettersPerMessage);
            tail = LogData.ToString(LogData.Length - length, length);
        }
        return [.. tail.Split('\n').Where(line => line.Contains(MessageMark, StringComparison.Ordinal)).TakeLast(count)];
    }

    /// <summary>The program writes the log again when it has closed everything, but it could be killed before.</summary>
    private static void OnQuitRequested() => Flush();

    private static void OnLogWritten(string text, string stack, LogKind kind)
    {
        // Messages can come from any thread.
        lock (LogData)
        {
            LogData.Append($"{kind} {Clock.Now:G}{MessageMark}{text}");
            if (stack.Length > 0)
                LogData.Append($"\n Stack:{stack}\n");
            LogData.Append('\n');
            if (kind is LogKind.Error or LogKind.Assert or LogKind.Exception)
                LogData.Append($"\n{new StackTrace(fNeedFileInfo: false)}\n\n");
            // Remove a half at once, because removing takes longer than adding a line.
            if (LogData.Length > Limit)
                LogData.Remove(Beginning, Limit / 2).Insert(Beginning, Gap);
        }
    }
}
