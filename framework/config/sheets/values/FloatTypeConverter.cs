using System.Globalization;

namespace Core.Client.Configs.Sheets;

/// <summary>Reads numbers with a decimal point or comma.</summary>
public sealed class FloatTypeConverter : BaseTypeConverter
{
    protected override bool IsFor(Type type) => type == typeof(float);

    protected override object Read(object value, Type type) =>
        float.Parse($"{value}".Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture);
}
