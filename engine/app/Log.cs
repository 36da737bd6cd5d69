namespace Engine;

public enum LogKind
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}

/// <summary>The engine's log. Any thread may write; listeners are called on the writing thread.</summary>
public static class Log
{
    /// <summary>A message was written. Passes its text, its stack trace (only for exceptions) and its kind.</summary>
    public static event Action<string, string, LogKind>? Written;

    public static bool ToConsole { get; set; }

    public static void Info(string text) => Write(text, "", LogKind.Log);

    public static void Warning(string text) => Write(text, "", LogKind.Warning);

    public static void Error(string text) => Write(text, "", LogKind.Error);

    public static void Exception(Exception error) =>
        Exception(error, $"{error.GetType().Name}: {error.Message}");

    /// <summary>Logs an error with a text that tells what was being done.</summary>
    public static void Exception(Exception error, string text) => Write(text, error.ToString(), LogKind.Exception);

    private static void Write(string text, string stack, LogKind kind)
    {
        if (ToConsole)
            Console.Error.WriteLine(stack.Length > 0 ? $"[{kind}] {stack}" : $"[{kind}] {text}");
        Written?.Invoke(text, stack, kind);
    }
}
