using System.Security.Cryptography;
using Engine;

namespace Core.Client.Storage;

/// <summary>
/// The encryption key of the player's saved progress. It is created at the first start, in a file that only its owner can read.
/// </summary>
public static class ProfileKey
{
    private const string FileName = "profile.key";
    private const int Length = 32;

    /// <summary>
    /// Reads the key. An invalid one is renamed and replaced: progress saved on this computer can then no longer be read, but the
    /// copy in the cloud can.
    /// </summary>
    public static string Load()
    {
        string path = DataFolder.File(FileName);
        if (File.Exists(path))
        {
            string known = File.ReadAllText(path);
            if (known.Length == Length && known.All(char.IsAscii))
                return known;
            Log.Error($"{path} does not hold a key of {Length} letters; it is put aside");
            File.Move(path, path + ".broken", overwrite: true);
        }
        string key = RandomNumberGenerator.GetHexString(Length);
        Files.WriteNow(path, key, ownerOnly: true);
        return key;
    }
}
