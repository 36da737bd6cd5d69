/*
 * Calls the per-frame methods of components, keeping one list for each kind of update.
 * Component.Create adds a component after OnCreated, and reflection on its type decides which
 * lists it joins. Each pass walks its list by index, skips what isn't running, and drops destroyed
 * components only after the walk.
 */
using System.Reflection;

namespace Engine;

/// <summary>
/// Updates all components in each frame, in the order of their creation. Components without an update method are skipped.
/// </summary>
internal static class ComponentLoop
{
    private static readonly Dictionary<Type, (bool Update, bool Late, bool Fixed, bool Start)> Wants = [];
    private static readonly List<Component> Updates = [];
    private static readonly List<Component> LateUpdates = [];
    private static readonly List<Component> FixedUpdates = [];

    public static void Add(Component component)
    {
        Type type = component.GetType();
        if (!Wants.TryGetValue(type, out var wants))
        {
            wants = (Overrides(type, nameof(Component.OnUpdated)), Overrides(type, nameof(Component.OnLateUpdated)),
                Overrides(type, nameof(Component.OnFixedUpdated)), Overrides(type, nameof(Component.OnStarted)));
            Wants.Add(type, wants);
        }
        // A component that overrides only OnStarted is listed too, because Update is what calls
        // OnStarted.
        if (wants.Update || wants.Start)
            Updates.Add(component);
        if (wants.Late)
            LateUpdates.Add(component);
        if (wants.Fixed)
            FixedUpdates.Add(component);
    }

    public static void Update() => Run(Updates, static component =>
    {
        if (!component.IsStarted)
        {
            // Set before the call, so an OnStarted that throws isn't repeated; that frame's
            // OnUpdated is skipped, and the next frame goes straight to it.
            component.IsStarted = true;
            component.OnStarted();
        }
        component.OnUpdated();
    });

    public static void LateUpdate() => Run(LateUpdates, static component => component.OnLateUpdated());

    public static void FixedUpdate() => Run(FixedUpdates, static component => component.OnFixedUpdated());

    /// <summary>
    /// Wants is kept, since its answers depend only on the types.
    /// </summary>
    public static void Reset()
    {
        Updates.Clear();
        LateUpdates.Clear();
        FixedUpdates.Clear();
    }

    private static void Run(List<Component> components, Action<Component> call)
    {
        int gone = 0;
        // Components created during this loop are first updated in the next frame.
        for (int i = 0, count = components.Count; i < count; i++)
        {
            Component component = components[i];
            if (component.IsDestroyed)
            {
                gone++;
                continue;
            }
            // Switched-off components keep their place, so they resume in the same order.
            if (!component.IsRunning)
                continue;
            try
            {
                call(component);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
        // Removing during the loop would shift the indices. A component destroyed after its turn
        // isn't counted until the next pass.
        if (gone > 0)
            components.RemoveAll(static component => component.IsDestroyed);
    }

    /// <summary>
    /// GetMethod finds the most derived override, so Component as declaring type means that no
    /// subclass overrides it.
    /// </summary>
    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
