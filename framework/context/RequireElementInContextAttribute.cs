namespace Core.Client.Context;

/// <summary>Another element must be present in the same context. A missing one is logged, not refused.</summary>
/// <param name="ownerClassName">The declaring class, for the message.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = true)]
public sealed class RequireElementInContextAttribute(Type requiredType, string ownerClassName) : Attribute
{
    public Type RequiredType { get; } = requiredType;

    public string OwnerClassName { get; } = ownerClassName;
}
