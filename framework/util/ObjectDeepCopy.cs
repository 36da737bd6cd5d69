using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Core.Util;

/// <summary>Copies records, either with everything they refer to or only their own fields.</summary>
public static class ObjectDeepCopy
{
    private const BindingFlags AllFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> FieldsWithReferences = [];

    /// <summary>
    /// A complete copy that shares nothing changeable with its source. If two fields refer to the same object, the copies do so
    /// too.
    /// </summary>
    public static T? Clone<T>(T? source) => (T?)Copy(source, new Dictionary<object, object>(ReferenceEqualityComparer.Instance));

    /// <summary>Copies all public fields, or only the given ones. Objects that they refer to are shared.</summary>
    public static void CloneFields<T>(T destination, T source, IEnumerable<FieldInfo>? fields = null) where T : class
    {
        foreach (FieldInfo field in fields ?? typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(destination, field.GetValue(source));
    }

    private static object? Copy(object? source, Dictionary<object, object> copies)
    {
        if (source == null || IsShared(source))
            return source;
        if (copies.TryGetValue(source, out object? copy))
            return copy;

        copy = CloneShallow(source);
        if (!source.GetType().IsValueType)
            copies.Add(source, copy);
        if (copy is Array array)
        {
            if (NeedsCopying(array.GetType().GetElementType()!))
                CopyItems(array, copies);
            return copy;
        }
        foreach (FieldInfo field in GetFields(source.GetType()))
            field.SetValue(copy, Copy(field.GetValue(copy), copies));
        return copy;
    }

    private static void CopyItems(Array array, Dictionary<object, object> copies)
    {
        if (array.Rank != 1)
            throw new NotSupportedException("only arrays of one dimension are copied");
        for (int i = 0; i < array.Length; i++)
            array.SetValue(Copy(array.GetValue(i), copies), i);
    }

    /// <summary>Whether a value needs no copy because it can't change, such as a text or a type.</summary>
    private static bool IsShared(object value) =>
        value is string or MemberInfo or Delegate or IEqualityComparer || value.GetType().IsPrimitive || value is Enum
        || value.GetType().GetInterfaces().Any(type => type.IsGenericType
            && (type.GetGenericTypeDefinition() == typeof(IEqualityComparer<>) || type.GetGenericTypeDefinition() == typeof(IComparer<>)));

    private static bool NeedsCopying(Type type) => !type.IsPrimitive && !type.IsEnum && type != typeof(string)
        && (!type.IsValueType || GetFields(type).Length > 0);

    private static FieldInfo[] GetFields(Type type) => FieldsWithReferences.GetOrAdd(type, static type => type
        .GetHierarchy(exceptObjectType: true)
        .SelectMany(level => level.GetFields(AllFields))
        .Where(field => NeedsCopying(field.FieldType))
        .ToArray());

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "MemberwiseClone")]
    private static extern object CloneShallow(object source);
}
