namespace Engine;

/// <summary>Where the player's data lies: the user's data folder as the system names it, or one given at start.</summary>
public static class DataFolder
{
    /// <summary>What the system says when another program has a file: Windows, Linux, macOS. A full or read-only disk says something else.</summary>
    private static readonly int[] SharingViolations = [unchecked((int)0x80070020), 11, 35];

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
        try
        {
            return new FileStream(File("running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (SharingViolations.Contains(error.HResult))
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
