using Core.Client.Encryption;
using Core.Client.Json;
using Core.Util;
using Engine;
using Newtonsoft.Json;

namespace Core.Client.Storage;

/// <summary>The order in which saves go out.</summary>
public abstract class ProfileStorage
{
    private Task _lastSave = Task.CompletedTask;
    private int _runningSaves;

    /// <summary>From the start of a save until it is written. Owners defer their own saves meanwhile.</summary>
    public bool IsSaving => _runningSaves > 0;

    /// <summary>The model as JSON, never encrypted.</summary>
    public abstract string ReadableJson { get; }

    /// <summary>The model as it is at this moment.</summary>
    protected abstract SavedText Present { get; }

    /// <summary>
    /// Saves local models that belong together, as they are at this moment. They reach the disk in one write, or none
    /// of them does.
    /// </summary>
    public static Task SaveTogether(params ProfileStorage[] storages) =>
        Write(storages, Array.ConvertAll(storages, storage => storage.Present), force: true);

    /// <summary>Texts of one storage are written in the order in which they were handed over.</summary>
    protected static async Task Write(ProfileStorage[] storages, SavedText[] texts, bool force)
    {
        Task earlier = Task.WhenAll(storages.Select(storage => storage._lastSave));
        var written = new TaskCompletionSource();
        foreach (ProfileStorage storage in storages)
        {
            storage._lastSave = written.Task;
            storage._runningSaves++;
        }
        try
        {
            await earlier;
            string[] records = await Task.WhenAll(storages.Select((storage, i) => storage.Encrypt(texts[i])));
            // Only the last one flushes, and that writes what all of them have set.
            for (int i = 0; i < storages.Length; i++)
                await storages[i].ProcessSaveRawData(records[i], force && i == storages.Length - 1);
        }
        finally
        {
            foreach (ProfileStorage storage in storages)
                storage._runningSaves--;
            written.SetResult();
        }
    }

    protected abstract Task<string> Encrypt(SavedText text);

    protected abstract Task ProcessSaveRawData(string data, bool force);
}

/// <summary>
/// Keeps one model and moves it between memory and a store. The model is the same object for the whole run: loading
/// fills it.
/// </summary>
public abstract class ProfileStorage<T>(string? encryptionKey) : ProfileStorage where T : class, new()
{
    /// <summary>Null where a list should be would stop the game at every start.</summary>
    private static readonly JsonSerializerSettings ReadSettings = new()
    {
        NullValueHandling = NullValueHandling.Ignore, ContractResolver = PlainContractResolver.Instance,
    };

    private T _model = new();

    public T Model => _model;

    public bool IsLoaded { get; private set; }

    /// <summary>What was loaded is not all that had been saved: a part could not be read, or the disk has changed it.</summary>
    public bool IsDamaged { get; private set; }

    public override string ReadableJson => JsonConvert.SerializeObject(_model);

    protected override SavedText Present => new(_model);

    private bool IsEncrypted => !string.IsNullOrEmpty(encryptionKey);

    /// <returns>False when the store gave no answer; the model is then as before.</returns>
    public async Task<bool> LoadAsync()
    {
        (string? rawData, bool isValid) = await ProcessLoadRawData();
        if (!isValid)
        {
            Log.Error("data is not valid");
            return false;
        }
        rawData ??= "";
        string json = await Decrypt(rawData);
        (T? model, bool isWhole) = await MainThread.Run(() => Parse(json));
        IsDamaged = rawData.Length > 0 && (!isWhole || !IsAsSaved(rawData));
        // The next save takes the place of what could not be read, and that may be years of progress.
        if (IsDamaged)
            await KeepUnreadable(rawData);
        ObjectDeepCopy.CloneFields(_model, model ?? new T());
        IsLoaded = true;
        return true;
    }

    /// <summary>Starts a save and returns at once. While one is running, the request is dropped.</summary>
    public void Save(bool force)
    {
        if (!IsSaving)
            SaveAsync(force).Forget();
    }

    public async Task SaveAsync(bool force) => await Write([this], [Present], force);

    public Task SaveAsync(string json, bool force) => Write([this], [new SavedText(json)], force);

    /// <summary>Back to a new model, in memory and in the store.</summary>
    public void Reset()
    {
        ObjectDeepCopy.CloneFields(_model, new T());
        SaveAsync(force: true).Forget();
    }

    /// <summary>Puts another text into the store. The model in memory stays.</summary>
    public void Reset(string data) => SaveAsync(data, force: true).Forget();

    public void UpdateModel(T model) => _model = model;

    /// <returns>Nothing for an empty text or one that cannot be read.</returns>
    public async Task<T?> TryParseNotEncryptedJson(string json)
    {
        if (json.Length == 0)
            return null;
        try
        {
            return await MainThread.Run(() => JsonConvert.DeserializeObject<T>(json, ReadSettings));
        }
        catch (Exception error)
        {
            Log.Error("local profile storage :: cant load not encrypted json " + error.Message);
            return null;
        }
    }

    protected abstract Task<(string? RawData, bool IsValid)> ProcessLoadRawData();

    /// <summary>False when the store knows that the text has changed since it was saved.</summary>
    protected virtual bool IsAsSaved(string rawData) => true;

    /// <summary>Puts a text that cannot be read aside, where it can still be rescued.</summary>
    protected abstract Task KeepUnreadable(string rawData);

    /// <summary>A field of another form than expected, from another version of the game, costs that field and not the rest.</summary>
    private static (T? Model, bool IsWhole) Parse(string json)
    {
        if (json.Length == 0)
            return (null, true);
        bool isWhole = true;
        var settings = new JsonSerializerSettings
        {
            NullValueHandling = NullValueHandling.Ignore,
            ContractResolver = PlainContractResolver.Instance,
            Error = (_, problem) =>
            {
                if (problem.ErrorContext.Error is JsonReaderException { Path: "" } || problem.CurrentObject == null)
                    return;
                if (isWhole)
                    Log.Error("local profile storage :: cant load not encrypted json " + problem.ErrorContext.Error.Message);
                isWhole = false;
                problem.ErrorContext.Handled = true;
            },
        };
        try
        {
            return (JsonConvert.DeserializeObject<T>(json, settings), isWhole);
        }
        catch (Exception error)
        {
            Log.Error("local profile storage :: cant load not encrypted json " + error.Message);
            return (null, false);
        }
    }

    protected override async Task<string> Encrypt(SavedText text)
    {
        if (!IsEncrypted)
            return await MainThread.Run(text.ToString);
        try
        {
            var cipher = new AES(encryptionKey!);
            return await MainThread.Run(() => cipher.Encrypt(text.ToString()));
        }
        catch (Exception error)
        {
            Log.Error("profile storage :: failed to encrypt save " + error.Message);
            return text.ToString();
        }
    }

    private async Task<string> Decrypt(string rawData)
    {
        // What an older version stored as plain JSON begins with a brace, which no cipher text does.
        if (!IsEncrypted || rawData.Length == 0 || rawData[0] == '{')
            return rawData;
        try
        {
            var cipher = new AES(encryptionKey!);
            return await MainThread.Run(() => cipher.Decrypt(rawData));
        }
        catch (Exception error)
        {
            Log.Error("profile storage :: cant load encrypted json " + error.Message);
            return rawData;
        }
    }
}
