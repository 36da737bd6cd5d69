namespace Core.Client.Context;

/// <summary>Declares that another element must be in the same context. If it is missing, an error is logged.</summary>
/// <param name="ownerClassName">The class that needs it, for the error message.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = true)]
public sealed class RequireElementInContextAttribute(Type requiredType, string ownerClassName) : Attribute
{
    public Type RequiredType { get; } = requiredType;

    public string OwnerClassName { get; } = ownerClassName;
}
