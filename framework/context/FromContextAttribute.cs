namespace Core.Client.Context;

/// <summary>
/// A field that is filled with the element of its type before the owner is set up: the owner's context is asked first, then
/// the global one.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FromContextAttribute : Attribute
{
    /// <summary>For the few elements that both contexts have: the one of the global context.</summary>
    public bool IsGlobal { get; init; }
}
