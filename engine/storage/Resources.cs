namespace Engine;

/// <summary>The files that belong to the game, by their paths below "resources" without extension.</summary>
public static class Resources
{
    private static readonly Dictionary<string, Func<object>> Made = [];
    private static string? _root;

    /// <summary>The folder "resources": beside the program, or during development the nearest one above it.</summary>
    public static string Root
    {
        get => _root ??= Find();
        set => _root = value;
    }

    /// <summary>The full path of a file; null if it doesn't exist.</summary>
    public static string? Locate(string path, params ReadOnlySpan<string> extensions)
    {
        foreach (string extension in extensions)
        {
            string full = Path.Combine(Root, path + extension);
            if (File.Exists(full))
                return full;
        }
        return null;
    }

    public static string? ReadText(string path) =>
        Locate(path, ".json", ".txt", "") is { } file ? File.ReadAllText(file) : null;

    /// <summary>Registers a resource that is created by a function instead of read from a file.</summary>
    public static void Add(string path, Func<object> make) => Made[path] = make;

    /// <summary>Creates a registered resource; null if there is none with this path.</summary>
    public static object? Load(string path) => Made.GetValueOrDefault(path)?.Invoke();

    private static string Find()
    {
        for (string? at = AppContext.BaseDirectory; at != null; at = Path.GetDirectoryName(at))
        {
            string candidate = Path.Combine(at, "resources");
            if (Directory.Exists(Path.Combine(candidate, "Sounds")))
                return candidate;
        }
        return Path.Combine(AppContext.BaseDirectory, "resources");
    }
}
