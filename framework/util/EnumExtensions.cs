using System.Collections.Concurrent;
using System.ComponentModel;
using System.Reflection;
using System.Runtime.Serialization;

namespace Core.Util;

/// <summary>Reads the attributes of enumeration members.</summary>
public static class EnumExtensions
{
    /// <summary>Remembers results, because this is called many times in a frame and reflection is slow.</summary>
    private static readonly ConcurrentDictionary<Enum, string> MemberDescriptions = new();

    /// <summary>All members, in ascending order of their value.</summary>
    public static T[] GetAllEnumValues<T>() where T : struct, Enum => Enum.GetValues<T>();

    public static T? GetAttributeOfType<T>(this Enum value) where T : Attribute =>
        value.GetType().GetField(value.ToString())?.GetCustomAttributes<T>(inherit: false).FirstOrDefault();

    /// <summary>The description, or the member's name when it has none.</summary>
    public static string GetDescription<T>(this T value) where T : struct, Enum =>
        value.GetAttributeOfType<DescriptionAttribute>()?.Description ?? value.ToString();

    /// <summary>The name used in JSON, or the member's name when it declares none.</summary>
    public static string GetJsonProperty<T>(this T value) where T : struct, Enum =>
        value.GetAttributeOfType<EnumMemberAttribute>()?.Value ?? value.ToString();

    /// <summary>The name used in JSON, or an empty text when the member declares none.</summary>
    public static string GetMemberDescription(this Enum value) =>
        MemberDescriptions.GetOrAdd(value, static member => member.GetAttributeOfType<EnumMemberAttribute>()?.Value ?? "");
}
