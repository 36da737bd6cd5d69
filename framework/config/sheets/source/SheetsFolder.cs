namespace Core.Client.Configs.Sheets;

/// <summary>Reads spreadsheets from folders of tab-separated files. Tabs and line breaks within a cell are written as \t and \n.</summary>
public sealed class SheetsFolder(string root) : ISheetsSource
{
    public const string Extension = ".tsv";

    public IReadOnlyList<string> GetTabs(string spreadsheetId) =>
        [.. Directory.GetFiles(Path.Combine(root, spreadsheetId), "*" + Extension)
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Order(StringComparer.Ordinal)];

    public List<List<string>> GetValues(string spreadsheetId, string tab) =>
        Read(File.ReadAllText(Path.Combine(root, spreadsheetId, tab + Extension)));

    public void Dispose()
    {
    }

    public static List<List<string>> Read(string text) =>
        [.. text.ReplaceLineEndings("\n").TrimEnd('\n').Split('\n')
            .Select(line => line.TrimEnd('\t').Split('\t').Select(Unescape).ToList())
            .Select(Cut)];

    public static string Write(List<List<string>> table) =>
        string.Concat(table.Select(row => string.Join('\t', row.Select(Escape)).TrimEnd('\t') + "\n"));

    private static List<string> Cut(List<string> row) => row is [""] ? [] : row;

    private static string Escape(string cell) => cell.Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n");

    private static string Unescape(string cell) =>
        !cell.Contains('\\') ? cell : cell.Replace("\\\\", "\0").Replace("\\t", "\t").Replace("\\n", "\n").Replace("\0", "\\");
}
