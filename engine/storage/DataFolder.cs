namespace Engine;

/// <summary>Where the player's data lies: the user's data folder as the system names it, or one given at start.</summary>
public static class DataFolder
{
    private static string? _path;

    public static string Path
    {
        get => _path ??= Create(System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Scrapway"));
        set => _path = Create(System.IO.Path.GetFullPath(value));
    }

    /// <summary>
    /// Takes the folder for this game alone, until the result is disposed. Two games would overwrite each other's progress.
    /// Nothing when another one has it.
    /// </summary>
    public static IDisposable? Hold()
    {
        string path = File("running");
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (System.IO.File.Exists(path))
        {
            return null;
        }
    }

    /// <summary>A file below the folder. Names that would lead out of it are refused.</summary>
    public static string File(string name)
    {
        string full = System.IO.Path.GetFullPath(System.IO.Path.Combine(Path, name));
        if (System.IO.Path.IsPathRooted(name) || !full.StartsWith(Path + System.IO.Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new ArgumentException($"\"{name}\" lies outside the data folder");
        return full;
    }

    private static string Create(string path)
    {
        Directory.CreateDirectory(path);
        return path;
    }
}
