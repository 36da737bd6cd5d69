/*
 * Connects ProfileStorage to PlatformServices.CloudSave: LoadAsync fetches the text through
 * ProcessLoadRawData, and Write hands over the converted text through ProcessSaveRawData. Errors
 * of the cloud end in the log here, and only a load also reports them to its caller, as an invalid
 * result.
 */
using Core.Client.Services;
using Engine;

namespace Core.Client.Storage;

/// <summary>
/// Saves an object in the player's cloud save. Only forced saves are sent, and none before the cloud's copy has been loaded, so
/// that it can't be overwritten unseen.
/// </summary>
public sealed class RemoteProfileStorage<T>(string storageKey, long loadTimeoutMilliseconds, string? encryptionKey = null)
    : ProfileStorage<T>(encryptionKey) where T : class, new()
{
    protected override async Task<(string? RawData, bool IsValid)> ProcessLoadRawData()
    {
        try
        {
            Task<IReadOnlyDictionary<string, string>> request = PlatformServices.CloudSave.LoadAll();
            // The limit is converted to seconds, so 2500 ms gives 2.5.
            if (!await Wait.Until(() => request.IsCompleted, loadTimeoutMilliseconds / 1000f, realTime: false))
                throw new TimeoutException($"no answer from the cloud save within {loadTimeoutMilliseconds} ms");
            // A failed request counts as completed too; awaiting it throws its error into the
            // catch below.
            if ((await request).TryGetValue(storageKey, out string? data))
                return (data, true);
            Log.Info("remote profile storage :: no data at key " + storageKey);
            // No data is still a valid answer: LoadAsync then fills the model with defaults and
            // sets IsLoaded, which opens the way for saves. An invalid result leaves both
            // unchanged.
            return (null, true);
        }
        catch (Exception error)
        {
            Log.Error("remote profile storage :: " + error.Message);
            return (null, false);
        }
    }

    protected override async Task ProcessSaveRawData(string data, bool force)
    {
        if (!IsLoaded)
            Log.Error("remote profile storage :: trying to save not loaded model");
        else if (force)
            await SaveToCloud(storageKey, data);
    }

    /// <summary>
    /// Calls SaveToCloud directly, because LoadAsync gets here before it sets IsLoaded, and
    /// ProcessSaveRawData would refuse a first load's copy.
    /// </summary>
    protected override Task KeepUnreadable(string rawData) => SaveToCloud(storageKey + "_broken", rawData);

    private static async Task SaveToCloud(string key, string data)
    {
        try
        {
            await PlatformServices.CloudSave.Save(key, data);
        }
        catch (Exception error)
        {
            Log.Error("remote profile storage :: " + error.Message);
        }
    }
}
