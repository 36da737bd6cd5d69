namespace Core.Util;

/// <summary>Keeps the texts of the latest values, so that labels with changing numbers don't allocate memory in each frame.</summary>
/// <param name="write">Converts a value to text; without it the value does so itself.</param>
public sealed class StringPool<T>(Func<T, string>? write = null) where T : notnull
{
    private const int Room = 4000;

    private readonly Dictionary<T, string> _hash = new(Room);

    public string Get(T value)
    {
        if (_hash.TryGetValue(value, out string? text))
            return text;
        if (_hash.Count == Room)
            _hash.Clear();
        _hash.Add(value, text = write?.Invoke(value) ?? value.ToString() ?? "");
        return text;
    }
}
