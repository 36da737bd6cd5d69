using Engine;
using Newtonsoft.Json;

namespace Core.Client.Configs.Sheets;

/// <summary>
/// Reads texts: one language in each column, one text in each row. If there are several tabs, each text's key begins with the
/// title of its tab.
/// </summary>
public sealed class LocalizationParser : ISheetParser
{
    /// <param name="configTypeName">The code of the language.</param>
    public string SheetsToJsonString(IEnumerable<SheetItem> sheets, string configTypeName, string? targetSheetName, string? previousConfig)
    {
        List<SheetItem> tabs = [.. sheets];
        var languages = new OrderedDictionary<string, OrderedDictionary<string, string>>();
        foreach (SheetItem tab in tabs)
            Read(tab, tabs.Count == 1 ? "" : tab.SheetTitle + "_", languages);
        if (languages.TryGetValue(configTypeName, out OrderedDictionary<string, string>? texts))
            return JsonConvert.SerializeObject(new LocalizationModel { Data = texts }, Formatting.Indented);
        Log.Error("no language for type " + configTypeName);
        return "";
    }

    private static void Read(SheetItem tab, string prefix, OrderedDictionary<string, OrderedDictionary<string, string>> languages)
    {
        if (tab.SheetData is not { Count: > 0 } table)
            return;
        List<string> header = table[0];
        foreach (string code in header.Skip(1))
            languages.TryAdd(code, []);
        for (int i = 1; i < table.Count; i++)
        {
            List<string> row = table[i];
            for (int column = 1; column < row.Count && column < header.Count; column++)
            {
                string code = header[column].ToLowerInvariant();
                languages.TryAdd(code, []);
                if (!languages[code].TryAdd($"[{prefix}{row[0]}]", row[column]))
                    throw new InvalidDataException($"{tab.SheetTitle}, row {i + 1}: the text \"{row[0]}\" stands there twice");
            }
        }
    }

    /// <summary>The content of the resulting JSON file.</summary>
    public sealed class LocalizationModel
    {
        [JsonProperty("data")] public OrderedDictionary<string, string> Data = [];
    }
}
