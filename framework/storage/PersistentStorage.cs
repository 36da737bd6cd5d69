using Engine;

namespace Core.Util;

/// <summary>Whole texts in the player's data folder, such as downloaded game data. Names never lead out of it.</summary>
public static class PersistentStorage
{
    private const string Extension = ".persistent";

    public static string GetPersistentPath(string relativePath) => DataFolder.File(relativePath + Extension);

    public static bool IsFileExists(string relativePath) => File.Exists(GetPersistentPath(relativePath));

    /// <returns>False after a failure, which is logged; an earlier text is then still whole.</returns>
    public static bool SaveText(string relativePath, string data)
    {
        try
        {
            string path = GetPersistentPath(relativePath);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            Files.WriteNow(path, data);
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }

    /// <returns>An empty text when there is none.</returns>
    public static string LoadText(string relativePath) =>
        IsFileExists(relativePath) ? File.ReadAllText(GetPersistentPath(relativePath)) : "";

    public static async Task<(bool IsFound, string? Text)> LoadTextAsync(string relativePath)
    {
        if (!IsFileExists(relativePath))
            return (false, null);
        string text = await MainThread.Run(() => File.ReadAllText(GetPersistentPath(relativePath)));
        return text.Length > 0 ? (true, text) : (false, null);
    }
}
