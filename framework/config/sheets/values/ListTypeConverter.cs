namespace Core.Client.Configs.Sheets;

/// <summary>Reads a list from a single cell, separated by semicolons.</summary>
public sealed class ListTypeConverter<T> : ITypeConverter
{
    private static readonly char[] Separators = ['[', ';', ']'];

    public object? Convert(object? objToConvert, Type typeToConvertTo)
    {
        if (objToConvert == null || !typeToConvertTo.IsGenericType)
            return null;
        ITypeConverter converter = ConfigParser.GetConverter(typeof(T));
        return $"{objToConvert}".Split(Separators, StringSplitOptions.RemoveEmptyEntries)
            .Select(part => converter.Convert(part, typeof(T))).OfType<T>().ToList();
    }
}
