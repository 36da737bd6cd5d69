namespace Core.Client.Configs.Sheets;

/// <summary>Reads coordinates separated by spaces, with or without brackets around them.</summary>
public abstract class BaseVectorParser : ITypeConverter
{
    private static readonly char[] Separators = ['{', ' ', '}'];

    public abstract object? Convert(object? objToConvert, Type typeToConvertTo);

    protected static List<float> ParseFloatCoordinates(object objToConvert)
    {
        var converter = new FloatTypeConverter();
        return [.. $"{objToConvert}".Split(Separators, StringSplitOptions.RemoveEmptyEntries)
            .Select(part => converter.Convert(part, typeof(float))).OfType<float>()];
    }
}
