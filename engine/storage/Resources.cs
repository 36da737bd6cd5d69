namespace Engine;

/// <summary>What the game ships, by a path without extension below "resources".</summary>
public static class Resources
{
    private static readonly Dictionary<string, Func<object>> Made = [];
    private static string? _root;

    /// <summary>Beside the program, or the nearest "resources" folder above it while developing.</summary>
    public static string Root
    {
        get => _root ??= Find();
        set => _root = value;
    }

    /// <summary>The file's full path, or nothing.</summary>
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

    /// <summary>Adds a resource that a function makes: settings, registries of templates.</summary>
    public static void Add(string path, Func<object> make) => Made[path] = make;

    /// <summary>Makes such a resource anew; nothing when there is none of that path.</summary>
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
