/*
 * Maps the JSON names of a class's fields to their reflection data, so that parsers can fill
 * records from header cells. The table of a class is built once on first use, and both exact
 * lookups and the case-insensitive search work on it. Callers all get the same kept table, so none
 * may change it.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Core.Client.Json;
using Core.Util;
using Newtonsoft.Json;

namespace Core.Client.Configs.Sheets;

/// <summary>Finds the fields of record classes by the names used in files and sheets.</summary>
public static class RecordFields
{
    private static readonly ConcurrentDictionary<Type, OrderedDictionary<string, FieldInfo>> Known = [];

    public static OrderedDictionary<string, FieldInfo> Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        var fields = new OrderedDictionary<string, FieldInfo>();
        foreach (Type level in Enumerable.Reverse(type.GetHierarchy(exceptObjectType: true)))
        {
            const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (FieldInfo field in level.GetFields(Own))
            {
                // A field without a JSON name can't be reached from a sheet. If two levels use the
                // same name, the first one met stays.
                if (field.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName is { } name)
                    fields.TryAdd(Plain(name), field);
            }
        }
        return fields;
    });

    /// <summary>Finds a field by its name in a header, ignoring upper and lower case.</summary>
    public static FieldInfo? Find(Type type, string name) =>
        Of(type).FirstOrDefault(field => string.Equals(field.Key, name, StringComparison.OrdinalIgnoreCase)).Value;

    /// <summary>
    /// Headers are written without brackets, so "[hp]" becomes "hp".
    /// </summary>
    public static string Plain(string name) => name.Replace("[", "").Replace("]", "");

    public static bool IsGenericList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    public static bool IsGenericDictionary(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>);

    /// <summary>
    /// A subclass of a tagged class needs a tag of its own to count.
    /// </summary>
    public static bool IsRecord(Type type) => type.IsDefined(typeof(JsonTypeAttribute), inherit: false);
}
