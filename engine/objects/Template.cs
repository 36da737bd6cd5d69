namespace Engine;

/// <summary>
/// What a designer would lay out in an editor is a function that builds the object tree and fills its fields.
/// While it runs nothing is created; when the whole tree stands, all of it is, in the order it was added.
/// A template built inside another belongs to the outer one.
/// </summary>
public static class Template
{
    private static List<Component>? _pending;

    public static T Make<T>(Func<T> build)
    {
        if (_pending != null)
            return build();

        List<Component> pending = _pending = [];
        T result;
        try
        {
            result = build();
        }
        finally
        {
            _pending = null;
        }
        foreach (Component component in pending)
            component.Create();
        return result;
    }

    public static void Make(Action build) => Make(() =>
    {
        build();
        return true;
    });

    internal static void Created(Component component)
    {
        if (_pending != null)
            _pending.Add(component);
        else
            component.Create();
    }
}
