using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Something that can be destroyed while others still hold it.</summary>
public interface ILiving
{
    bool IsDestroyed { get; }
}

public static class LivingExtensions
{
    /// <summary>A destroyed thing counts as missing.</summary>
    public static bool Exists([NotNullWhen(true)] this ILiving? thing) => thing is { IsDestroyed: false };
}
