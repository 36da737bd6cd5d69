using Core.Client.Encryption;
using Core.Client.Json;
using Core.Util;
using Engine;
using Newtonsoft.Json;

namespace Core.Client.Storage;

/// <summary>Base of all storages for saved progress; writes their saves one after another.</summary>
public abstract class ProfileStorage
{
    private Task _lastSave = Task.CompletedTask;
    private int _runningSaves;

    /// <summary>Whether a save is being written. Further saves should wait until it is finished.</summary>
    public bool IsSaving => _runningSaves > 0;

    /// <summary>The object as unencrypted JSON.</summary>
    public abstract string ReadableJson { get; }

    /// <summary>What was written last, which can be older than the object's present state; null before the first save.</summary>
    public SavedText? Saved { get; private set; }

    /// <summary>The object's present state.</summary>
    protected abstract SavedText Present { get; }

    /// <summary>Saves several objects that belong together. Either all of them reach the disk or none.</summary>
    public static Task SaveTogether(params ProfileStorage[] storages) =>
        Write(storages, Array.ConvertAll(storages, storage => storage.Present), force: true);

    /// <summary>Writes texts. Those of one storage are written in the order of the calls.</summary>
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
            // Only the last one is flushed, which writes the texts of all of them at once.
            for (int i = 0; i < storages.Length; i++)
            {
                await storages[i].ProcessSaveRawData(records[i], force && i == storages.Length - 1);
                storages[i].Saved = texts[i];
            }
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

/// <summary>Loads and saves one object. It stays the same object for the whole run: loading fills it.</summary>
public abstract class ProfileStorage<T>(string? encryptionKey) : ProfileStorage where T : class, new()
{
    /// <summary>Ignores null in the text: a missing list would stop the game at every start.</summary>
    private static readonly JsonSerializerSettings ReadSettings = new()
    {
        NullValueHandling = NullValueHandling.Ignore, ContractResolver = PlainContractResolver.Instance,
    };

    private T _model = new();

    public T Model => _model;

    public bool IsLoaded { get; private set; }

    /// <summary>Whether the loaded data is incomplete, because a part couldn't be read or the file has been changed.</summary>
    public bool IsDamaged { get; private set; }

    public override string ReadableJson => JsonConvert.SerializeObject(_model);

    protected override SavedText Present => new(_model);

    private bool IsEncrypted => !string.IsNullOrEmpty(encryptionKey);

    /// <summary>Loads the object.</summary>
    /// <returns>False when the storage didn't answer; the object is then unchanged.</returns>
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
        (T? model, bool isWhole) = await MainThread.Offload(() => Parse(json));
        IsDamaged = rawData.Length > 0 && (!isWhole || !IsAsSaved(rawData));
        // Keep a copy of the unreadable text: the next save overwrites it, and it may contain years of progress.
        if (IsDamaged)
            await KeepUnreadable(rawData);
        ObjectDeepCopy.CloneFields(_model, model ?? new T());
        IsLoaded = true;
        return true;
    }

    /// <summary>Starts a save and returns at once. Does nothing while another save is running.</summary>
    public void Save(bool force)
    {
        if (!IsSaving)
            SaveAsync(force).Forget();
    }

    public async Task SaveAsync(bool force) => await Write([this], [Present], force);

    public Task SaveAsync(string json, bool force) => SaveAsync(new SavedText(json), force);

    public Task SaveAsync(SavedText text, bool force) => Write([this], [text], force);

    /// <summary>Replaces the saved data by that of a new object.</summary>
    public void Reset()
    {
        ObjectDeepCopy.CloneFields(_model, new T());
        SaveAsync(force: true).Forget();
    }

    /// <summary>Saves another text. The object in memory stays as it is.</summary>
    public void Reset(string data) => SaveAsync(data, force: true).Forget();

    public void UpdateModel(T model) => _model = model;

    /// <summary>Reads an unencrypted JSON text.</summary>
    /// <returns>Null if the text is empty or can't be read.</returns>
    public async Task<T?> TryParseNotEncryptedJson(string json)
    {
        if (json.Length == 0)
            return null;
        try
        {
            return await MainThread.Offload(() => JsonConvert.DeserializeObject<T>(json, ReadSettings));
        }
        catch (Exception error)
        {
            Log.Error("local profile storage :: cant load not encrypted json " + error.Message);
            return null;
        }
    }

    protected abstract Task<(string? RawData, bool IsValid)> ProcessLoadRawData();

    /// <summary>Whether the text is still the one that was saved, as far as the storage can tell.</summary>
    protected virtual bool IsAsSaved(string rawData) => true;

    /// <summary>Keeps a copy of a text that can't be read, so that it can be rescued later.</summary>
    protected abstract Task KeepUnreadable(string rawData);

    /// <summary>
    /// Reads a text. If one field has an unexpected form, for example from another version of the game, only that field is lost.
    /// </summary>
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
            return await MainThread.Offload(text.ToString);
        try
        {
            var cipher = new AES(encryptionKey!);
            return await MainThread.Offload(() => cipher.Encrypt(text.ToString()));
        }
        catch (Exception error)
        {
            Log.Error("profile storage :: failed to encrypt save " + error.Message);
            return text.ToString();
        }
    }

    private async Task<string> Decrypt(string rawData)
    {
        // Old versions saved plain JSON. It begins with a brace, which an encrypted text never does.
        if (!IsEncrypted || rawData.Length == 0 || rawData[0] == '{')
            return rawData;
        try
        {
            var cipher = new AES(encryptionKey!);
            return await MainThread.Offload(() => cipher.Decrypt(rawData));
        }
        catch (Exception error)
        {
            Log.Error("profile storage :: cant load encrypted json " + error.Message);
            return rawData;
        }
    }
}
