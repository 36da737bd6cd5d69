namespace Core.Util;

public static class TypeExtensions
{
    /// <summary>The type and its base classes, the most derived one first.</summary>
    public static List<Type> GetHierarchy(this Type type, bool exceptObjectType)
    {
        var hierarchy = new List<Type>();
        for (Type? at = type; at != null && !(exceptObjectType && at == typeof(object)); at = at.BaseType)
            hierarchy.Add(at);
        return hierarchy;
    }
}
