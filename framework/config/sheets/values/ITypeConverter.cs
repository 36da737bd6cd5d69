namespace Core.Client.Configs.Sheets;

/// <summary>Turns the text of a cell into a value.</summary>
public interface ITypeConverter
{
    /// <summary>Nothing when that type is not its business, or the text cannot be read.</summary>
    object? Convert(object? objToConvert, Type typeToConvertTo);
}
