using System.Reflection;
using Core.Util;

namespace Core.Client.Context;

/// <summary>Fills the fields marked with <see cref="FromContextAttribute"/>.</summary>
public static class ContextFields
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, (FieldInfo Field, bool IsGlobal)[]> Marked = [];

    /// <summary>Fills the marked fields of an object that isn't an element itself, such as a part of the kart or of a window.</summary>
    public static void Fill(this IClientContext context, object owner)
    {
        foreach ((FieldInfo field, bool isGlobal) in GetMarked(owner.GetType()))
            field.SetValue(owner, Find(context, field.FieldType, isGlobal) ?? throw new InvalidOperationException(
                $"{owner.GetType().Name} needs {field.FieldType.Name}, which neither {context.GetType().Name} nor the global context has"));
    }

    private static object? Find(IClientContext context, Type type, bool isGlobal)
    {
        if (!isGlobal && context.Get(type) is { } own)
            return own;
        IClientContext? global = context.Application.GlobalContext;
        return isGlobal || global != context ? global?.Get(type) : null;
    }

    private static (FieldInfo Field, bool IsGlobal)[] GetMarked(Type type)
    {
        if (!Marked.TryGetValue(type, out (FieldInfo Field, bool IsGlobal)[]? fields))
        {
            fields = [.. type.GetHierarchy(exceptObjectType: true)
                .SelectMany(declaring => declaring.GetFields(OwnFields))
                .Select(field => (field, field.GetCustomAttribute<FromContextAttribute>()))
                .Where(marked => marked.Item2 != null)
                .Select(marked => (marked.field, marked.Item2!.IsGlobal))];
            Marked.Add(type, fields);
        }
        return fields;
    }
}
