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
    /// A key of another form is put aside and a new one made: the progress on this computer can then no longer be read, but
    /// the cloud's copy can.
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
