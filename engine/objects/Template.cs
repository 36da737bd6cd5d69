namespace Engine;

/// <summary>
/// Builds an object with its children and components. The components are only created when everything has been built and all
/// fields are set, in the order in which they were added. Templates can be used inside each other.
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
