namespace Tests.Data;

/// <summary>A record of a file, to complain about.</summary>
public readonly record struct RecordLocation(List<string> Complaints, string File, string Record)
{
    /// <summary>Notes file, record and field when something does not hold.</summary>
    public void Must(bool holds, string field, string problem)
    {
        if (!holds)
            Complaints.Add($"{File} / {Record} / {field}: {problem}");
    }

    public void MustExist(bool exists, string field, object? id) => Must(exists, field, $"there is no \"{id}\"");

    /// <summary>For fields whose default of zero would do harm.</summary>
    public void MustBePositive(params ReadOnlySpan<(string Field, double Value)> fields)
    {
        foreach (var (field, value) in fields)
            Must(value > 0, field, $"{value} is not above 0");
    }

    public void MustPair(string field, int count, string otherField, int otherCount) =>
        Must(count == otherCount, field, $"{count} entries, but {otherCount} in {otherField}");
}
