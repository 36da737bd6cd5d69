namespace Core.Client.Configs.Sheets;

/// <summary>
/// Remembers which cell is being read, so that a mistake can be reported with its sheet, row and column letter. Each thread
/// converts one sheet at a time.
/// </summary>
public static class SheetCursor
{
    [ThreadStatic] private static List<string>? _problems;
    [ThreadStatic] private static OrderedDictionary<(int, int), string>? _unread;
    [ThreadStatic] private static string? _sheet;
    [ThreadStatic] private static int _row;
    [ThreadStatic] private static int _column;

    public static void Begin(string sheet)
    {
        _problems = [];
        _unread = [];
        _sheet = sheet;
    }

    /// <summary>Sets the cell that is being read.</summary>
    /// <param name="row">Counted from 0, like the column.</param>
    public static void At(int row, int column) => (_row, _column) = (row, column);

    public static void Wrong(string? text, Type wanted)
    {
        if (!string.IsNullOrEmpty(text))
            _problems?.Add($"{_sheet}, row {_row + 1}, column {Letters(_column)}: \"{text}\" is no {Describe(wanted)}");
    }

    /// <summary>Records that there are values under a name that no field has: a note or a spelling mistake.</summary>
    /// <param name="row">The row of the name, counted from 0 like the column.</param>
    public static void Unread(string name, int row, int column) =>
        _unread?.TryAdd((row, column),
            $"{_sheet}, row {row + 1}, column {Letters(column)}: there is no field \"{name}\", so its values are not read");

    /// <summary>Ends a conversion. Returns its mistakes and the parts of the sheet that were ignored.</summary>
    public static (IReadOnlyList<string> Problems, IReadOnlyList<string> Unread) End()
    {
        IReadOnlyList<string> problems = _problems ?? [], unread = _unread == null ? [] : [.. _unread.Values];
        (_problems, _unread) = (null, null);
        return (problems, unread);
    }

    private static string Letters(int column) => column < 26 ? $"{(char)('A' + column)}" : Letters(column / 26 - 1) + Letters(column % 26);

    private static string Describe(Type type) => type switch
    {
        _ when type == typeof(int) => "whole number",
        _ when type == typeof(float) => "number",
        _ when type == typeof(bool) => "True or False",
        _ => type.Name,
    };
}
