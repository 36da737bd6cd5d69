namespace Core.Util;

public static class NumberExtensions
{
    private static readonly StringPool<int> Texts = new();

    /// <summary>The number's digits, made once: for what is written again and again, like damage.</summary>
    public static string ToText(this int value) => Texts.Get(value);
}
