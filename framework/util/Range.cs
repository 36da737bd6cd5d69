namespace Core.Util;

/// <summary>The lowest and the highest value of something.</summary>
public readonly record struct Range<T>(T Min, T Max) where T : struct
{
    public static Range<T> Default() => default;

    public override string ToString() => $"[{Min}...{Max}]";
}
