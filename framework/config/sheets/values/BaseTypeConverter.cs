using System.Globalization;
using Engine;

namespace Core.Client.Configs.Sheets;

/// <summary>Converts everything that .NET itself can convert from text.</summary>
public class BaseTypeConverter : ITypeConverter
{
    public object? Convert(object? objToConvert, Type typeToConvertTo)
    {
        if (objToConvert == null || !IsFor(typeToConvertTo))
            return null;
        try
        {
            return Read(objToConvert, typeToConvertTo);
        }
        catch (Exception error)
        {
            if (objToConvert is not "")
                Log.Warning($"Can't convert object {objToConvert} to {typeToConvertTo.Name}. Details:\n{error.Message}");
            return null;
        }
    }

    protected virtual bool IsFor(Type type) => true;

    protected virtual object? Read(object value, Type type) => System.Convert.ChangeType(value, type, CultureInfo.CurrentCulture);
}
