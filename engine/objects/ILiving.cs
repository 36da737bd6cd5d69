using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Something that can be destroyed while others still refer to it.</summary>
public interface ILiving
{
    bool IsDestroyed { get; }
}

public static class LivingExtensions
{
    /// <summary>Whether something is neither null nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this ILiving? thing) => thing is { IsDestroyed: false };
}
