namespace Engine;

/// <summary>The folder with the player's data: the system's usual place for it, or one given when the program is started.</summary>
public static class DataFolder
{
    /// <summary>The error codes of Windows, Linux and macOS for a file that another program is using.</summary>
    private static readonly int[] SharingViolations = [unchecked((int)0x80070020), 11, 35];

    private static string? _path;

    public static string Path
    {
        get => _path ??= Create(System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
            Device.Title));
        set => _path = Create(System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(value)));
    }

    /// <summary>
    /// Reserves the folder for this game until the result is disposed, because two games would overwrite each other's progress.
    /// Null if another one has it.
    /// </summary>
    /// <param name="name">The file that is locked for that.</param>
    public static IDisposable? Hold(string name)
    {
        try
        {
            return new FileStream(File(name), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (SharingViolations.Contains(error.HResult))
        {
            return null;
        }
    }

    /// <summary>The path of a file in the folder. Names that lead out of it are rejected.</summary>
    public static string File(string name)
    {
        string full = System.IO.Path.GetFullPath(System.IO.Path.Combine(Path, name));
        char separator = System.IO.Path.DirectorySeparatorChar; // which a drive's own folder ends with
        if (System.IO.Path.IsPathRooted(name) || !full.StartsWith(Path.TrimEnd(separator) + separator, StringComparison.Ordinal))
            throw new ArgumentException($"\"{name}\" lies outside the data folder");
        return full;
    }

    private static string Create(string path)
    {
        Directory.CreateDirectory(path);
        return path;
    }
}
