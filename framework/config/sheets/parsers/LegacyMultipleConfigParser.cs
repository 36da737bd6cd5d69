/*
 * Builds a dictionary of records, each a set of named values instead of an object, and serializes
 * it as JSON. TableToJsonString starts from the previous text if there is one, lets GetFields
 * assign columns to fields, converts the cells of each row, and hands the row's values to Merge,
 * which lays them over an earlier record of the same name. The record classes only supply field
 * names and types. Conversion mistakes go to SheetCursor, so the cell has to be set before each
 * conversion.
 */
using System.Globalization;
using System.Reflection;
using Engine;
using Newtonsoft.Json;

namespace Core.Client.Configs.Sheets;

/// <summary>
/// Reads one record from each row, but only writes the fields that the row fills, so that later rows and sheets can change single
/// fields. Cells beyond the header contain "name:value". If the second header is "__type", each row names the class of its
/// record.
/// </summary>
public class LegacyMultipleConfigParser : TabParser
{
    private const string TypeKey = "__type";

    protected override string? HandleTable(List<List<string>> table, string typeName, string? previousConfig) =>
        TableToJsonString(table, typeName, previousConfig);

    public string? TableToJsonString(List<List<string>> table, string typeName, string? previousConfig)
    {
        if (ConfigParser.GetTargetType(typeName) is not { } type)
            return null;
        ConfigModel model = previousConfig == null
            ? new ConfigModel()
            : JsonConvert.DeserializeObject<ConfigModel>(previousConfig) ?? new ConfigModel();
        if (table.Count == 0)
            return SerializeToString(model);
        // Extend the header: columns that only some rows have can contain "name:value".
        while (table[0].Count < table.Max(row => row.Count))
            table[0].Add("");
        // In a typed table, the class given by the caller only has to exist; each row then
        // replaces both type and fields by its own.
        bool isTyped = SheetItem.Cell(table[0], 1) == TypeKey;
        List<(FieldInfo? Field, int Column)> fields = GetFields(table, type);
        for (int i = 1; i < table.Count; i++)
        {
            List<string> row = table[i];
            if (row.Count == 0 || row[0].Contains('#'))
                continue;
            var values = new OrderedDictionary<string, object?>();
            if (isTyped)
            {
                string tag = SheetItem.Cell(row, 1) ?? "";
                values[TypeKey] = tag;
                type = ConfigParser.GetTargetType(tag) ?? throw new InvalidDataException($"there are no records of type \"{tag}\"");
                fields = GetFields(table, type);
            }
            // Rows end at their last filled cell, so a row can be shorter than the header.
            foreach ((FieldInfo? field, int column) in fields.Where(field => field.Column < row.Count))
            {
                SheetCursor.At(i, column);
                // The key is the name from the attribute with any brackets, not the plain name
                // that the header was matched with.
                if (field != null)
                    Store(values, field.GetCustomAttribute<JsonPropertyAttribute>()!.PropertyName!, row[column], field.FieldType);
                else if (row[column].Length > 0)
                    StoreFree(values, row[column], type, i, column);
            }
            Merge(model.Data, row[0], values);
        }
        return SerializeToString(model);
    }

    /// <summary>Finds the field for each column. Columns without a name, except the first, can contain "name:value".</summary>
    public static List<(FieldInfo? Field, int Column)> GetFields(List<List<string>> table, Type type)
    {
        List<string> header = table[0];
        var fields = new List<(FieldInfo?, int)>();
        foreach ((string name, FieldInfo field) in RecordFields.Of(type))
        {
            for (int i = 0; i < header.Count; i++)
            {
                if (string.Equals(header[i], name, StringComparison.OrdinalIgnoreCase))
                    fields.Add((field, i));
            }
        }
        // The first column is left out because it holds the record's name. With the header "id",
        // "hp", "", "HP" and a single field hp, the result is hp at 1, hp at 3 and null at 2; the
        // value from column 3 then replaces that from column 1.
        for (int i = 1; i < header.Count; i++)
        {
            if (header[i].Length == 0)
                fields.Add((null, i));
        }
        return fields;
    }

    public static FieldInfo? GetFieldInfoByName(string name, Type parentType) => RecordFields.Find(parentType, name);

    public virtual string SerializeToString(ConfigModel model) => JsonConvert.SerializeObject(model, Formatting.Indented);

    /// <summary>
    /// A text that can't be converted adds no key, so a value from an earlier row survives the
    /// merge. Enum members are stored by name because the serializer would otherwise write their
    /// numbers.
    /// </summary>
    private static void Store(OrderedDictionary<string, object?> values, string key, string text, Type type)
    {
        if (ConfigParser.Convert(text, type) is { } value)
            values[key] = value is Enum member ? NameOf(member) : value;
    }

    private static string NameOf(Enum member) =>
        Core.Util.EnumExtensions.GetMemberDescription(member) is { Length: > 0 } name ? name : member.ToString();

    /// <summary>
    /// "hp:5" gives the parts "hp" and "5". "hp:" gives one part and "a:b:c" three, so both are
    /// logged and skipped without stopping the conversion.
    /// </summary>
    private static void StoreFree(OrderedDictionary<string, object?> values, string cell, Type type, int row, int column)
    {
        string[] parts = cell.Split(':', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length != 2)
            Log.Error(string.Format(CultureInfo.InvariantCulture, "Wrong format for dynamic type in row {0} column {1}", row, column));
        else if (GetFieldInfoByName(parts[0], type) is { } field)
            Store(values, parts[0], parts[1], field.FieldType);
        else
            Log.Error($"no field {parts[0]} in type {type.Name}");
    }

    /// <summary>
    /// Later values win and the others stay: {hp: 5, speed: 2} followed by {hp: 7} gives {hp: 7,
    /// speed: 2}. The record keeps its place in the file.
    /// </summary>
    private static void Merge(OrderedDictionary<string, OrderedDictionary<string, object?>> data,
        string key, OrderedDictionary<string, object?> values)
    {
        if (data.TryGetValue(key, out OrderedDictionary<string, object?>? earlier))
        {
            Log.Info("Override values for " + key);
            var merged = new OrderedDictionary<string, object?>();
            // The new type goes in first, so it stands at the front and the earlier type can't
            // replace it in the TryAdd below.
            if (values.TryGetValue(TypeKey, out object? type))
                merged[TypeKey] = type;
            foreach ((string name, object? value) in earlier)
                merged.TryAdd(name, value);
            foreach ((string name, object? value) in values)
                merged[name] = value;
            values = merged;
        }
        data[key] = values;
    }

    /// <summary>The content of the resulting JSON file.</summary>
    public sealed class ConfigModel
    {
        /// <summary>
        /// No row sets this; it is only carried over from the previous text.
        /// </summary>
        [JsonProperty("default_config")] public string? DefaultConfig;
        [JsonProperty("data")] public OrderedDictionary<string, OrderedDictionary<string, object?>> Data = [];
    }
}
