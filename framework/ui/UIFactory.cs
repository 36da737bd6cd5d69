/*
 * Builds a window under the root and hands it back hidden; UIManager keeps the result, so that
 * each class is created once.
 */
using System.Reflection;
using Core.Client.Context;
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Creates the windows of a context.</summary>
public sealed class UIFactory(IClientContext context, UIObject root)
{
    public T? Create<T>() where T : Window, new()
    {
        // The attribute isn't inherited, so a class derived from a window needs its own.
        if (typeof(T).GetCustomAttribute<WindowAttribute>() is not { } attribute)
        {
            Log.Error($"ui component :: window {typeof(T).FullName} has no window attribute");
            return null;
        }
        T window = Template.Make(() =>
        {
            var thing = new UIObject(typeof(T).Name, root) { Anchor = Anchor.Fill };
            thing.Add<TouchGuard>();
            return thing.Add<T>(window => window.Build(context, attribute.ItemType));
        });
        // Hidden before OnSetup runs, by which time Build has filled the context's fields;
        // Window.Show activates it later.
        window.Object.IsActive = false;
        window.OnSetup(context);
        return window;
    }
}
