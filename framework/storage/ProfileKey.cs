using System.Security.Cryptography;
using Engine;

namespace Core.Client.Storage;

/// <summary>
/// The key of the player's saved progress: made at the first start, in a file that only its owner can read.
/// </summary>
public static class ProfileKey
{
    private const string FileName = "profile.key";
    private const int Length = 32;

    /// <summary>
    /// A key of another form would leave every later save unencrypted, so the game does not start with one.
    /// </summary>
    public static string Load()
    {
        string path = DataFolder.File(FileName);
        if (!File.Exists(path))
            Files.WriteNow(path, RandomNumberGenerator.GetHexString(Length), ownerOnly: true);
        string key = File.ReadAllText(path);
        return key.Length == Length && key.All(char.IsAscii)
            ? key
            : throw new InvalidDataException($"{path} does not hold a key of {Length} letters; put the right one back, or take the file away to begin anew");
    }
}
