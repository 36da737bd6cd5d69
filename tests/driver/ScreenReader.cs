using System.Numerics;
using Engine;
using Engine.UI;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>Finds elements on the screen as a player would: by their name or their text.</summary>
public static class ScreenReader
{
    /// <summary>Lists all texts and buttons on the screen by window, from back to front.</summary>
    public static JObject See()
    {
        var windows = new JObject();
        foreach (UIObject window in Windows())
        {
            var things = new JArray();
            foreach (UIObject thing in Things(window))
                things.Add(Describe(thing));
            windows[windows.ContainsKey(window.Name) ? $"{window.Name} ({windows.Count})" : window.Name] = things;
        }
        return new JObject { ["windows"] = windows };
    }

    public static IEnumerable<string> OpenWindows() => Windows().Select(window => window.Name);

    public static bool IsOpen(string name) => Window(name) != null;

    public static UIObject? Window(string name) => Windows().FirstOrDefault(window => window.Name == name);

    /// <summary>The topmost element with this name or text that can be pressed, or at least seen.</summary>
    public static UIObject? Find(string name) =>
        Windows().Reverse()
            .SelectMany(window => Things(window).Reverse())
            .FirstOrDefault(thing => thing.CatchesTouches && (thing.Name == name || Text(thing) == name));

    /// <summary>Whether an element shows this text.</summary>
    public static bool Says(UIObject thing, string text) =>
        thing.IsActiveInHierarchy
        && (thing.Get<Label>()?.Text == text || thing.Children.OfType<UIObject>().Any(child => Says(child, text)));

    /// <summary>All buttons of a window that can be pressed now.</summary>
    public static IEnumerable<UIObject> Pressable(string window) =>
        Windows().Where(open => open.Name == window)
            .SelectMany(Things)
            .Where(thing => thing.Get<Button>() is { CanBePressed: true } && Cover(thing) == null);

    /// <summary>What covers an element and would receive the touch; null if nothing does.</summary>
    public static string? Cover(UIObject thing)
    {
        Vector2 place = thing.Rect.ScreenCenter;
        if (place.X < 0 || place.Y < 0 || place.X > Screen.Width || place.Y > Screen.Height)
            return "the edge of the screen";
        UIObject? top = Pointers.Find(place);
        if (TouchGuard.IsDeaf(top, place))
            return "the touch guard";
        for (SceneObject? at = top; at != null; at = at.Parent)
        {
            if (at == thing)
                return null;
        }
        return top == null ? "a mask" : $"\"{Path(top)}\"";
    }

    private static IEnumerable<UIObject> Windows()
    {
        IEnumerable<SceneObject> roots = Scenes.Loaded.Append(Scenes.Persistent).SelectMany(scene => scene.Roots);
        foreach (SceneObject canvas in roots.Where(root => root.Get<Canvas>() != null))
        {
            // The game's windows have a common parent below the canvas.
            SceneObject root = canvas.Children.FirstOrDefault(child => child.Name == "root") ?? canvas;
            foreach (UIObject window in root.Children.OfType<UIObject>().Where(window => window.IsActiveInHierarchy))
                yield return window;
        }
    }

    private static IEnumerable<UIObject> Things(UIObject within)
    {
        if (!within.IsActiveInHierarchy || within.Scale == 0)
            yield break;
        bool isControl = within.Get<Button>() != null || within.Get<TextInput>() != null
            || within.Get<Slider>() is { IsInteractable: true };
        if (isControl || within.Get<Label>() is { Text.Length: > 0 })
            yield return within;
        foreach (UIObject child in within.Children.OfType<UIObject>())
        {
            // A button is listed once, with the text on it.
            foreach (UIObject thing in Things(child).Where(thing => !isControl || thing.CatchesTouches))
                yield return thing;
        }
    }

    private static JObject Describe(UIObject thing)
    {
        Box box = thing.Rect.ScreenBox;
        var facts = new JObject { ["name"] = thing.Name };
        if (Text(thing) is { Length: > 0 } text)
            facts["text"] = text;
        if (thing.Get<Button>() is { } button)
            facts["pressable"] = button.CanBePressed && Cover(thing) == null;
        facts["place"] = new JArray(MathF.Round(box.X), MathF.Round(box.Y), MathF.Round(box.Width), MathF.Round(box.Height));
        return facts;
    }

    private static string? Text(UIObject thing) =>
        thing.Get<TextInput>() is { } input ? input.Text : thing.GetInChildren<Label>()?.Text;

    private static string Path(SceneObject thing) => thing.Parent is { } parent ? $"{Path(parent)}/{thing.Name}" : thing.Name;
}
