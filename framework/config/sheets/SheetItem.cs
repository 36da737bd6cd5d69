namespace Core.Client.Configs.Sheets;

/// <summary>One tab of a spreadsheet: rows of cells as the spreadsheet shows them. Empty cells at a row's end are left out.</summary>
public readonly record struct SheetItem(string SheetTitle, List<List<string>>? SheetData)
{
    /// <summary>The cell of a column; null when the row is shorter.</summary>
    public static string? Cell(List<string> row, int column) => column >= 0 && column < row.Count ? row[column] : null;
}
