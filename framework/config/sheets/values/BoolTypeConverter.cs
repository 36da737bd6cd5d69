namespace Core.Client.Configs.Sheets;

/// <summary>Reads "True" and "False".</summary>
public sealed class BoolTypeConverter : BaseTypeConverter
{
    protected override bool IsFor(Type type) => type == typeof(bool);

    protected override object Read(object value, Type type) => bool.Parse($"{value}");
}
