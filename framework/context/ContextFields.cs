using System.Reflection;
using Core.Util;

namespace Core.Client.Context;

/// <summary>Fills the fields marked with <see cref="FromContextAttribute"/>.</summary>
public static class ContextFields
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, FieldInfo[]> Marked = [];

    /// <summary>For everything that is not an element itself: parts of the kart, of a sector, of a window.</summary>
    public static void Fill(this IClientContext context, object owner)
    {
        foreach (FieldInfo field in GetMarked(owner.GetType()))
            field.SetValue(owner, Find(context, field.FieldType) ?? throw new InvalidOperationException(
                $"{owner.GetType().Name} needs {field.FieldType.Name}, which neither {context.GetType().Name} nor the global context has"));
    }

    private static object? Find(IClientContext context, Type type) =>
        context.Get(type) ?? (context.Application.GlobalContext is { } global && global != context ? global.Get(type) : null);

    private static FieldInfo[] GetMarked(Type type)
    {
        if (!Marked.TryGetValue(type, out FieldInfo[]? fields))
        {
            fields = [.. type.GetHierarchy(exceptObjectType: true)
                .SelectMany(declaring => declaring.GetFields(OwnFields))
                .Where(field => field.IsDefined(typeof(FromContextAttribute)))];
            Marked.Add(type, fields);
        }
        return fields;
    }
}
