/*
 * Parses JSON text into records by key and looks them up under one lock. InitializeAsync parses
 * first, then Apply swaps the whole collection in and runs OnConfigsInitialized; if that throws,
 * Apply goes back to the former collection. Failures are logged and come back as false. The
 * storage starts with an empty collection, so lookups also work before the first load.
 */
using System.Reflection;
using Core.Client.Json;
using Core.Util;
using Engine;
using Newtonsoft.Json;

namespace Core.Client.Configs;

/// <summary>Holds a config file with records by id.</summary>
public class DictionaryConfigStorage<TKey, TValue> : IConfigProvider<TKey, TValue>, IConfigStorage where TKey : notnull
{
    private readonly Lock _sync = new();
    /// <summary>
    /// Null until SetKeyInConfigs has run, and afterwards too if TValue has no public field marked
    /// with ConfigIdAttribute.
    /// </summary>
    private FieldInfo? _configIdFieldInfo;
    private CollectionModel<TKey, TValue> _configCollection = new();

    public string Identifier { get; private set; } = "";

    public int Version { get; private set; }

    /// <summary>The records in the order of the file.</summary>
    public IReadOnlyDictionary<TKey, TValue> Data
    {
        get
        {
            // The lock covers only picking up the reference. A caller that keeps it still sees the
            // former records after a reload, because Apply swaps in another collection.
            lock (_sync)
                return _configCollection.Data;
        }
    }

    protected virtual JsonSerializerSettings SerializerSettings => DefaultJsonSerializerSettings.AutoSettings;

    public async Task<bool> InitializeAsync(string? configData, int version, string identifier)
    {
        if (string.IsNullOrEmpty(configData))
        {
            Log.Error($"dictionary config storage {GetType().FullName} :: invalid config data, its empty");
            return false;
        }

        try
        {
            // The lock isn't held while parsing, so lookups go on with the former records. If two
            // loads overlap, the last to reach Apply wins.
            var collection = await MainThread.Offload(() => Parse(configData));
            lock (_sync)
                Apply(collection, version, identifier);
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"dictionary config storage {GetType().FullName} :: error during parsing configs \n exception {exception.Message}"
                + $"\n json = {configData}");
            return false;
        }
    }

    public TValue? GetConfig(TKey configId)
    {
        lock (_sync)
            return _configCollection.Data.TryGetValue(configId, out var config) ? config : default;
    }

    public TValue? GetDefaultConfig()
    {
        lock (_sync)
            return _configCollection.GetDefaultConfig();
    }

    public TValue? GetConfig(Func<TValue, bool> condition)
    {
        lock (_sync)
            return _configCollection.Data.Values.FirstOrDefault(condition);
    }

    public void ForEachConfig(Action<TValue> action)
    {
        // Other threads wait until the whole loop is done. The action may look up records, since a
        // thread can enter its own lock again, but must not add or clear any, which would break
        // the enumeration.
        lock (_sync)
            foreach (var config in _configCollection.Data.Values)
                action(config);
    }

    /// <summary>A copy of a record; changing it doesn't change the record.</summary>
    public TValue? GetCopyOfConfig(TKey configId)
    {
        var copy = ObjectDeepCopy.Clone(GetConfig(configId));
        if (copy != null)
            _configIdFieldInfo?.SetValue(copy, configId);
        return copy;
    }

    public void Clear()
    {
        lock (_sync)
            _configCollection.Data.Clear();
    }

    public void Replace(TKey key, TValue value)
    {
        // An existing key keeps its place, a new one goes to the end. OnConfigsInitialized isn't
        // run, so the value must already carry its key.
        lock (_sync)
            _configCollection.Data[key] = value;
    }

    public string Dump()
    {
        lock (_sync)
        {
            try
            {
                return JsonConvert.SerializeObject(_configCollection, Formatting.Indented, SerializerSettings);
            }
            catch (Exception exception)
            {
                Log.Error($"collection config storage {GetType().FullName} :: error during dump configs \n exception {exception.Message}");
                return "";
            }
        }
    }

    /// <summary>Called after each successful read. Subclasses calculate here what they derive from the records.</summary>
    protected virtual void OnConfigsInitialized(CollectionModel<TKey, TValue> collection) => SetKeyInConfigs(collection);

    private CollectionModel<TKey, TValue> Parse(string configData)
    {
        var collection = JsonConvert.DeserializeObject<CollectionModel<TKey, TValue>>(configData, SerializerSettings);
        // The text "null" gives no collection, and {"data":{"a":null}} gives a null record; both
        // end as false in InitializeAsync. An empty data object passes.
        if (collection?.Data == null || collection.Data.Values.Any(config => config == null))
            throw new JsonSerializationException("there is nothing where records should be");
        return collection;
    }

    private void Apply(CollectionModel<TKey, TValue> collection, int version, string identifier)
    {
        var former = _configCollection;
        // Swapped before the call, so that an override which reads through this storage gets the
        // new records.
        _configCollection = collection;
        try
        {
            OnConfigsInitialized(collection);
        }
        catch
        {
            // Calculated values may be half new by now, so calculate them again from the former records.
            _configCollection = former;
            OnConfigsInitialized(former);
            throw;
        }
        // Reached only on success, so a rejected text leaves the former version and identifier.
        Version = version;
        Identifier = identifier;
    }

    private void SetKeyInConfigs(CollectionModel<TKey, TValue> collection)
    {
        _configIdFieldInfo = typeof(TValue).GetFields()
            .FirstOrDefault(field => field.IsDefined(typeof(ConfigIdAttribute)));
        if (_configIdFieldInfo == null)
            return;

        foreach (var (key, config) in collection.Data)
            _configIdFieldInfo.SetValue(config, key);
    }
}
