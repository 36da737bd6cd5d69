namespace Tests.Data;

/// <summary>A record of a data file, with methods to complain about its fields.</summary>
public readonly record struct RecordLocation(List<string> Complaints, string File, string Record)
{
    /// <summary>Complains about a field if a condition isn't true.</summary>
    public void Must(bool holds, string field, string problem)
    {
        if (!holds)
            Complaints.Add($"{File} / {Record} / {field}: {problem}");
    }

    public void MustExist(bool exists, string field, object? id) => Must(exists, field, $"there is no \"{id}\"");

    /// <summary>Complains about fields that are 0 or less.</summary>
    public void MustBePositive(params ReadOnlySpan<(string Field, double Value)> fields)
    {
        foreach (var (field, value) in fields)
            Must(value > 0, field, $"{value} is not above 0");
    }

    public void MustPair(string field, int count, string otherField, int otherCount) =>
        Must(count == otherCount, field, $"{count} entries, but {otherCount} in {otherField}");

    /// <summary>Complains about items that don't have one number each, and about numbers that give nothing.</summary>
    public void MustGive(string items, int count, string field, List<int> numbers)
    {
        MustPair(items, count, field, numbers.Count);
        Must(numbers.TrueForAll(number => number > 0), field, "gives nothing");
    }
}
