namespace Core.Client.Configs.Sheets;

/// <summary>
/// Knows which cell is being read, so that a wrong one can be named as its author sees it: by sheet, row and column letter.
/// One conversion at a time on each thread.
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

    /// <param name="row">From 0, like the column.</param>
    public static void At(int row, int column) => (_row, _column) = (row, column);

    public static void Wrong(string? text, Type wanted)
    {
        if (!string.IsNullOrEmpty(text))
            _problems?.Add($"{_sheet}, row {_row + 1}, column {Letters(_column)}: \"{text}\" is no {Describe(wanted)}");
    }

    /// <summary>Values stand under a name, or beside one, that no field has: somebody's note, or a slip of the keyboard.</summary>
    /// <param name="row">Where the name stands, from 0 like the column.</param>
    public static void Unread(string name, int row, int column) =>
        _unread?.TryAdd((row, column), $"{_sheet}, row {row + 1}, column {Letters(column)}: there is no field \"{name}\", so its values are not read");

    /// <summary>What was wrong in the conversion that has just ended, and what of the sheet it has left out.</summary>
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
