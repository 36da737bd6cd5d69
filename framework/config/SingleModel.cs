using Newtonsoft.Json;

namespace Core.Client.Configs;

/// <summary>The JSON form of a file with one record.</summary>
public class SingleModel<T>
{
    [JsonProperty("data")] public T? Data;
}
