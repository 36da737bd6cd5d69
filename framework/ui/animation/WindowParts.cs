using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>
/// The parts of a window that animators move. They are found by the names of the window's direct children: "window", "element"
/// and "background".
/// </summary>
internal sealed class WindowParts
{
    public WindowParts(SceneObject owner)
    {
        foreach (SceneObject child in owner.Children)
        {
            if (Is(child, "window"))
                Window = (UIObject)child;
            if (Is(child, "element"))
                Elements.Add((UIObject)child);
            if (Is(child, "background") && child.Get<Graphic>() is { } background)
                (Background, ShownColor) = (background, background.Color);
        }
    }

    public UIObject? Window { get; }

    public List<UIObject> Elements { get; } = [];

    public Graphic? Background { get; }

    public Color ShownColor { get; }

    /// <summary>The same colour, fully transparent.</summary>
    public Color HiddenColor => ShownColor.WithAlpha(0);

    private static bool Is(SceneObject child, string name) => child.Name.Contains(name, StringComparison.OrdinalIgnoreCase);
}
