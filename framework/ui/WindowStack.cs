namespace Core.Client.UI;

/// <summary>An open full screen or popup, with the arguments to show it again.</summary>
public sealed record WindowStackItem(Window Window, IWindowArgs? Args);

/// <summary>The open full screens and popups, the topmost last. The smallest priority number is on top; of equal ones the latest.</summary>
public sealed class WindowStack
{
    private readonly List<WindowStackItem> _openedWindows = [];

    public int Count => _openedWindows.Count;

    /// <summary>Adds a window.</summary>
    /// <returns>Whether it is on top now.</returns>
    public bool Push(WindowStackItem item)
    {
        int at = _openedWindows.Count;
        while (at > 0 && _openedWindows[at - 1].Window.WindowPriority < item.Window.WindowPriority)
            at--;
        _openedWindows.Insert(at, item);
        return at == _openedWindows.Count - 1;
    }

    public WindowStackItem Pop()
    {
        WindowStackItem top = _openedWindows[^1];
        _openedWindows.RemoveAt(_openedWindows.Count - 1);
        return top;
    }

    public WindowStackItem? Peek() => _openedWindows.LastOrDefault();

    /// <summary>The place of a window's first entry, counted from the bottom; 0 also if it isn't open.</summary>
    public int IndexOf(Window window) => Math.Max(0, _openedWindows.FindIndex(item => item.Window == window));

    /// <summary>Removes all entries of a window. One left behind would keep later windows from opening.</summary>
    public void Remove(Window window) => _openedWindows.RemoveAll(item => item.Window == window);

    public void Clear() => _openedWindows.Clear();

    public WindowStackItem? GetLastWindowOfType(WindowItemType type) => _openedWindows.FindLast(item => item.Window.ItemType == type);
}
