using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Text;
using Core.Client.Json;
using Engine;

namespace Core.Client.Configs.Sheets;

/// <summary>Turns the tables of the design spreadsheets into the texts that the config storages load.</summary>
public static class ConfigParser
{
    private static readonly ConcurrentDictionary<string, Func<ISheetParser>> CustomParsers = new()
    {
        [nameof(LegacyMultipleConfigParser)] = static () => new LegacyMultipleConfigParser(),
    };

    /// <summary>Filled when the first sheet is read, because searching the whole program takes long.</summary>
    private static Lazy<Dictionary<string, Type>> _recordTypes = new([]);

    /// <summary>The converters from text to a value, in the order in which they are tried when the wanted type is unknown.</summary>
    public static IReadOnlyList<(ITypeConverter Converter, Type Type)> TypeParsers { get; } =
    [
        (new ListTypeConverter<int>(), typeof(List<int>)),
        (new ListTypeConverter<float>(), typeof(List<float>)),
        (new ListTypeConverter<string>(), typeof(List<string>)),
        (new Vector2Converter(), typeof(Vector2)),
        (new Vector3Converter(), typeof(Vector3)),
        (new EnumTypeConverter(), typeof(Enum)),
        (new FloatTypeConverter(), typeof(float)),
        (new BoolTypeConverter(), typeof(bool)),
        (new StringTypeConverter(), typeof(string)),
        (new BaseTypeConverter(), typeof(object)),
        (new BaseTypeConverter(), typeof(int)),
    ];

    /// <summary>Finds all classes of a program marked with <see cref="JsonTypeAttribute"/>, so that sheets can refer to them.</summary>
    public static void UseRecords(Assembly assembly) => _recordTypes = new(() =>
    {
        var types = new Dictionary<string, Type>();
        foreach (Type type in assembly.GetTypes())
        {
            if (type.GetCustomAttribute<JsonTypeAttribute>() is { } tag)
                types.TryAdd(RecordFields.Plain(tag.TypeName), type);
        }
        return types;
    });

    /// <summary>Makes a parser available by its name. Others can't be used.</summary>
    public static void AddParser<T>() where T : ISheetParser, new() => CustomParsers[typeof(T).Name] = static () => new T();

    public static string? Parse(
        IEnumerable<SheetItem> sheets, string? sheetName, string configTypeName,
        ParserType parserType, ParseMode parseMode, string? customParserName) =>
        FindParser(parserType, customParserName)?.SheetsToJsonString(sheets, configTypeName, sheetName, null);

    /// <summary>Writes the result to a file. Texts get one file for each language, with the language's code in place of {0}.</summary>
    public static void Parse(
        IEnumerable<SheetItem> sheets, string? sheetName, string configTypeName, string configFilePath,
        ParserType parserType, ParseMode parseMode, string? customParserName)
    {
        if (FindParser(parserType, customParserName) is not { } parser)
            return;
        if (parser is LocalizationParser)
        {
            foreach (string code in configTypeName.Split(';', StringSplitOptions.RemoveEmptyEntries))
            {
                string path = configFilePath.Replace("{0}", code);
                if (parser.SheetsToJsonString(sheets, code, sheetName, null) is not { } texts)
                    continue;
                SaveToFile(texts, path);
                Log.Info($"!!! {code} -> {path}");
            }
            return;
        }
        string? previous = parseMode == ParseMode.AppendToExistingConfig ? LoadFromFile(configFilePath) : null;
        if (parser.SheetsToJsonString(sheets, configTypeName, sheetName, previous) is { } config)
            SaveToFile(config, configFilePath);
    }

    public static ISheetParser? GetParser(ParserType parserType, string? customParserName) => parserType switch
    {
        ParserType.SingleItem => new SingleConfigParser(),
        ParserType.MultipleItems => new MultipleConfigParser(),
        ParserType.ReverseMultiple => new ReverseMultipleParser(),
        ParserType.Localization => new LocalizationParser(),
        ParserType.MultipleLists => new MultipleListsConfigParser(),
        ParserType.Custom => CreateParserByClassName(customParserName ?? ""),
        _ => null,
    };

    public static ISheetParser? CreateParserByClassName(string parserName)
    {
        if (CustomParsers.TryGetValue(parserName, out Func<ISheetParser>? make))
            return make();
        Log.Error("config parser :: cannot find custom class " + parserName);
        return null;
    }

    public static Type? GetTargetType(string typeName)
    {
        if (_recordTypes.Value.TryGetValue(typeName, out Type? type))
            return type;
        Log.Error($"Type {typeName} not found in current assembly ");
        return null;
    }

    /// <summary>Fills a field from the text of a cell. An empty cell leaves the field as it is; an unreadable one empties it.</summary>
    public static void AutoParsePropertyOf(object target, FieldInfo field, string? value)
    {
        if (string.IsNullOrEmpty(value))
            return;
        object? result = Convert(value, field.FieldType);
        field.SetValue(target, result ?? (field.FieldType.IsValueType ? Activator.CreateInstance(field.FieldType) : null));
    }

    /// <summary>Converts a text to a value. If that isn't possible, the mistake is recorded with its cell.</summary>
    public static object? Convert(string? value, Type type)
    {
        object? result = GetConverter(type).Convert(value, type);
        if (result == null)
            SheetCursor.Wrong(value, type);
        return result;
    }

    public static ITypeConverter GetConverter(Type type)
    {
        foreach ((ITypeConverter converter, Type known) in TypeParsers)
        {
            if (known == type)
                return converter;
        }
        if (type.IsEnum)
            return new EnumTypeConverter();
        Log.Error($"no converter for type = {type.Name}");
        return new BaseTypeConverter();
    }

    public static void SaveToFile(string config, string configFilePath) => Files.WriteNow(configFilePath, config);

    public static string LoadFromFile(string configFilePath) => File.ReadAllText(configFilePath, Encoding.UTF8);

    private static ISheetParser? FindParser(ParserType parserType, string? customParserName)
    {
        ISheetParser? parser = GetParser(parserType, customParserName);
        if (parser == null)
            Log.Error($"parser {parserType} not found");
        return parser;
    }
}
