namespace Core.Client.Configs.Sheets;

/// <summary>Keeps the text unchanged, spaces included.</summary>
public sealed class StringTypeConverter : BaseTypeConverter
{
    protected override bool IsFor(Type type) => type == typeof(string);

    protected override object? Read(object value, Type type) => value.ToString();
}
