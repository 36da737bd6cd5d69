namespace Core.Util;

public static class NumberExtensions
{
    private const int Counted = 5000;

    /// <summary>Counters of a ride run through them one by one.</summary>
    private static readonly string[] Counts = [.. Enumerable.Range(0, Counted).Select(static value => $"{value}")];
    private static readonly StringPool<int> Texts = new();

    /// <summary>The number's digits, made once: for what is written again and again, like damage.</summary>
    public static string ToText(this int value) => value is >= 0 and < Counted ? Counts[value] : Texts.Get(value);
}
