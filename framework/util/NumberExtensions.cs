namespace Core.Util;

public static class NumberExtensions
{
    private const int Counted = 5000;

    /// <summary>Texts of small numbers, because a ride's counters go through them one by one.</summary>
    private static readonly string[] Counts = [.. Enumerable.Range(0, Counted).Select(static value => $"{value}")];
    private static readonly StringPool<int> Texts = new();

    /// <summary>The number as text. Texts are kept, so that numbers shown often, such as damage, don't allocate memory.</summary>
    public static string ToText(this int value) => value is >= 0 and < Counted ? Counts[value] : Texts.Get(value);
}
