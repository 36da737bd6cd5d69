namespace Core.Client.Context;

/// <summary>
/// Marks a field that is filled automatically with the element of its type: from the owner's context, or else from the global
/// one.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FromContextAttribute : Attribute
{
    /// <summary>Takes the element of the global context even if the owner's context has one too.</summary>
    public bool IsGlobal { get; init; }
}
