namespace Benchmarks;

/// <summary>Writes a line for each thing, below headings. A column with a negative width is aligned to the left.</summary>
public sealed class Table<T>(params (string Title, int Width, Func<T, string> Write)[] columns)
{
    public string Head => Join(columns.Select(column => column.Title));

    public string Row(T thing) => Join(columns.Select(column => column.Write(thing)));

    private string Join(IEnumerable<string> cells) => string.Concat(cells.Zip(columns, (cell, column) =>
        column.Width < 0 ? cell.PadRight(-column.Width) : cell.PadLeft(column.Width))).TrimEnd();
}
