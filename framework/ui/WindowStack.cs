namespace Core.Client.UI;

/// <summary>An open full screen or popup, with the arguments it will be shown with again.</summary>
public sealed record WindowStackItem(Window Window, IWindowArgs? Args);

/// <summary>
/// Open full screens and popups, the top one last. The smallest priority number is on top; among equals the latest.
/// </summary>
public sealed class WindowStack
{
    private readonly List<WindowStackItem> _openedWindows = [];

    public int Count => _openedWindows.Count;

    /// <returns>Whether it stands on top now.</returns>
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

    /// <summary>All entries of the window: one left behind would keep later windows from opening.</summary>
    public void Remove(Window window) => _openedWindows.RemoveAll(item => item.Window == window);

    public void Clear() => _openedWindows.Clear();

    public WindowStackItem? GetLastWindowOfType(WindowItemType type) => _openedWindows.FindLast(item => item.Window.ItemType == type);
}
