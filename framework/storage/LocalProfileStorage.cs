using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Core.Client.Storage;

/// <summary>Saves an object in the preferences of this computer, with a checksum.</summary>
public sealed class LocalProfileStorage<T>(string storageKey, string? encryptionKey) : ProfileStorage<T>(encryptionKey)
    where T : class, new()
{
    private string CheckKey => storageKey + "_checksum";

    protected override Task<(string? RawData, bool IsValid)> ProcessLoadRawData() =>
        Task.FromResult<(string?, bool)>((Preferences.GetString(storageKey), true));

    protected override Task ProcessSaveRawData(string data, bool force)
    {
        Preferences.Set(storageKey, data);
        Preferences.Set(CheckKey, GetChecksum(data));
        if (force)
            Preferences.Flush();
        return Task.CompletedTask;
    }

    /// <summary>Saves of older versions have no checksum and are accepted.</summary>
    protected override bool IsAsSaved(string rawData) =>
        !Preferences.Has(CheckKey) || Preferences.GetString(CheckKey) == GetChecksum(rawData);

    protected override Task KeepUnreadable(string rawData)
    {
        // Don't overwrite an earlier copy, which may be the one worth rescuing.
        string place = storageKey + "_broken";
        for (int i = 2; Preferences.Has(place) && Preferences.GetString(place) != rawData; i++)
            place = $"{storageKey}_broken_{i}";
        Preferences.Set(place, rawData);
        Preferences.Flush();
        return Task.CompletedTask;
    }

    private static string GetChecksum(string data) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(data)));
}
