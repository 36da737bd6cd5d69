using System.Collections.Concurrent;
using System.ComponentModel;
using System.Reflection;
using System.Runtime.Serialization;

namespace Core.Util;

/// <summary>What the members of enumerations declare about themselves.</summary>
public static class EnumExtensions
{
    /// <summary>Asked for many times in a frame, and reflection is slow.</summary>
    private static readonly ConcurrentDictionary<Enum, string> MemberDescriptions = new();

    /// <summary>In ascending order of value.</summary>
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
