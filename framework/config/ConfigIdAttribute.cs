namespace Core.Client.Configs;

/// <summary>Marks the field of a record that receives the record's key.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ConfigIdAttribute : Attribute;
