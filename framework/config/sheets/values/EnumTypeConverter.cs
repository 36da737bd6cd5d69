using System.Reflection;
using System.Runtime.Serialization;
using Engine;

namespace Core.Client.Configs.Sheets;

/// <summary>
/// Reads members of an enumeration by their name, number, or the text used in files. An empty cell gives the lowest member.
/// </summary>
public sealed class EnumTypeConverter : ITypeConverter
{
    public object? Convert(object? objToConvert, Type typeToConvertTo)
    {
        if (!typeToConvertTo.IsEnum)
            return null;
        if (objToConvert is not string { Length: > 0 } text)
            return GetLowest(typeToConvertTo, objToConvert);
        return Enum.TryParse(typeToConvertTo, text, ignoreCase: true, out object? member) ? member : ToEnum(typeToConvertTo, text);
    }

    /// <summary>Finds a member by the text used for it in files.</summary>
    public static object? ToEnum(Type enumType, string str)
    {
        foreach (object member in Enum.GetValues(enumType))
        {
            string name = enumType.GetField(member.ToString()!)?.GetCustomAttribute<EnumMemberAttribute>()?.Value
                ?? throw new InvalidDataException($"{enumType.Name}.{member} has no name for files");
            if (name == str)
                return member;
        }
        return null;
    }

    private static object GetLowest(Type type, object? input)
    {
        if (Enum.GetUnderlyingType(type) == typeof(int))
            return Enum.GetValues(type).Cast<object>().MinBy(member => (int)member)!;
        Log.Error($"{input}");
        var error = new InvalidCastException($"{type.Name} is no enumeration of 32-bit numbers");
        Log.Exception(error);
        throw error;
    }
}
