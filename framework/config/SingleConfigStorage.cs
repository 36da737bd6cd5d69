/*
 * Parses JSON text into one record, which GetConfig returns. InitializeAsync answers empty or
 * unreadable text with a log entry and false, and replaces the model only after
 * OnConfigInitialized has returned. After Reset, GetConfig gives the default of T until Replace or
 * a load brings a new model.
 */
using Core.Client.Json;
using Engine;
using Newtonsoft.Json;

namespace Core.Client.Configs;

/// <summary>Holds a config file with one record.</summary>
public class SingleConfigStorage<T> : IConfigProvider<T>, IConfigStorage
{
    private readonly Lock _sync = new();
    private SingleModel<T>? _configModel = new();

    public string Identifier { get; private set; } = "";

    public int Version { get; private set; }

    public T? GetConfig() => _configModel == null ? default : _configModel.Data;

    public virtual async Task<bool> InitializeAsync(string? configData, int version, string identifier)
    {
        if (string.IsNullOrEmpty(configData))
        {
            Log.Error($"single config storage {GetType().FullName} :: invalid config data, its empty");
            return false;
        }

        try
        {
            // The text "null" deserializes to null, so it is turned into an exception and ends in
            // the catch like broken JSON.
            var model = await MainThread.Offload(() =>
                JsonConvert.DeserializeObject<SingleModel<T>>(configData, DefaultJsonSerializerSettings.AutoSettings)
                ?? throw new JsonSerializationException("there is nothing in it"));

            lock (_sync)
            {
                // Runs before the assignments, so an override that calls GetConfig here still gets
                // the former record.
                OnConfigInitialized(model.Data);
                Version = version;
                Identifier = identifier;
                _configModel = model;
            }
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"single config storage {GetType().FullName} :: error during parsing configs \n exception {exception.Message}"
                + $"\n json = {configData}");
            return false;
        }
    }

    /// <summary>
    /// Makes a new model after Reset. OnConfigInitialized isn't called, and Version and Identifier
    /// stay.
    /// </summary>
    public void Replace(T value) => (_configModel ??= new SingleModel<T>()).Data = value;

    public void Reset()
    {
        lock (_sync)
            _configModel = null;
    }

    public string Dump()
    {
        // After Reset this gives the text "null".
        lock (_sync)
            return JsonConvert.SerializeObject(_configModel, Formatting.Indented, DefaultJsonSerializerSettings.AutoSettings);
    }

    /// <summary>Called with a new record before it replaces the former one. An exception here rejects it.</summary>
    protected virtual void OnConfigInitialized(T? config)
    {
    }
}
