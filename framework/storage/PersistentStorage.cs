using Engine;

namespace Core.Util;

/// <summary>
/// Saves whole texts, such as downloaded game data, in the player's data folder. Paths that lead out of that folder are rejected.
/// </summary>
public static class PersistentStorage
{
    private const string Extension = ".persistent";

    public static string GetPersistentPath(string relativePath) => DataFolder.File(relativePath + Extension);

    public static bool IsFileExists(string relativePath) => File.Exists(GetPersistentPath(relativePath));

    /// <summary>Saves a text.</summary>
    /// <returns>False if that failed; the error is logged, and an earlier text is still complete.</returns>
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

    /// <summary>Reads a text.</summary>
    /// <returns>An empty text if there is none.</returns>
    public static string LoadText(string relativePath) =>
        IsFileExists(relativePath) ? File.ReadAllText(GetPersistentPath(relativePath)) : "";

    public static async Task<(bool IsFound, string? Text)> LoadTextAsync(string relativePath)
    {
        if (!IsFileExists(relativePath))
            return (false, null);
        string text = await MainThread.Offload(() => File.ReadAllText(GetPersistentPath(relativePath)));
        return text.Length > 0 ? (true, text) : (false, null);
    }
}
