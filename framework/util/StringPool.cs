namespace Core.Util;

/// <summary>Keeps the texts of values, for labels that show changing numbers every frame.</summary>
public sealed class StringPool<T> where T : notnull
{
    private readonly Dictionary<T, string> _hash = [];

    public string Get(T value)
    {
        if (!_hash.TryGetValue(value, out string? text))
            _hash.Add(value, text = value.ToString() ?? "");
        return text;
    }
}
