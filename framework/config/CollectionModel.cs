using Newtonsoft.Json;

namespace Core.Client.Configs;

/// <summary>The JSON form of a file with records by id. They keep the order of the file.</summary>
public class CollectionModel<TKey, TValue> where TKey : notnull
{
    [JsonProperty("default_id")] public TKey? DefaultConfigId;
    [JsonProperty("data")] public OrderedDictionary<TKey, TValue> Data = [];

    public TValue? GetDefaultConfig() =>
        DefaultConfigId != null && Data.TryGetValue(DefaultConfigId, out var config) ? config : default;
}
