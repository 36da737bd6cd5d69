namespace Core.Client.Configs.Sheets;

/// <summary>Turns the text of a cell into a value.</summary>
public interface ITypeConverter
{
    /// <summary>The converted value; null when this converter isn't for that type or the text can't be read.</summary>
    object? Convert(object? objToConvert, Type typeToConvertTo);
}
