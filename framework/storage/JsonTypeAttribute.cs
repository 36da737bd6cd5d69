namespace Core.Client.Json;

/// <summary>Marks a record class and gives it the short name by which data can refer to it.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class JsonTypeAttribute(string typeName) : Attribute
{
    public string TypeName { get; } = typeName;
}
