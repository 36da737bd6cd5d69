using Engine;
using Newtonsoft.Json;

namespace Core.Client.Configs.Sheets;

/// <summary>Base of parsers that read a single tab. The tab is found by its title, ignoring upper and lower case.</summary>
public abstract class TabParser(string logName = "multiple parser") : ISheetParser
{
    public string? SheetsToJsonString(IEnumerable<SheetItem> sheets, string configTypeName, string? sheetName, string? previousConfig)
    {
        if (sheetName == null)
        {
            Log.Error($"{logName} :: sheetName is null");
            return null;
        }
        foreach (SheetItem sheet in sheets)
        {
            if (!string.Equals(sheet.SheetTitle, sheetName, StringComparison.OrdinalIgnoreCase))
                continue;
            List<List<string>> table = sheet.SheetData ?? throw new InvalidDataException($"there is no tab \"{sheetName}\"");
            return HandleTable(table, configTypeName, previousConfig);
        }
        Log.Error($"{logName} :: {sheetName} not found");
        return null;
    }

    protected abstract string? HandleTable(List<List<string>> table, string typeName, string? previousConfig);

    protected static Type RequireType(string typeName) =>
        ConfigParser.GetTargetType(typeName) ?? throw new InvalidDataException($"there are no records of type \"{typeName}\"");

    protected static string Write<T>(T data) => JsonConvert.SerializeObject(new ConfigModel<T>(data), Formatting.Indented);

    /// <summary>The content of the resulting JSON file.</summary>
    private sealed class ConfigModel<T>(T data)
    {
        [JsonProperty("data")] public readonly T Data = data;
    }
}
