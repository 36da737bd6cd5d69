using Core.Client.Context;
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>
/// Shows and hides the windows of a context. There is one window of each class, created when first needed. Full screens and
/// popups form a stack; widgets are shown and hidden independently.
/// </summary>
public sealed class UIManager(IClientContext context, UIObject root)
{
    private readonly UIFactory _factory = new(context, root);
    private readonly WindowStack _windowStack = new();
    private readonly Dictionary<Type, Window> _windows = [];
    private readonly Dictionary<Type, Action> _pendingWindowsShow = [];
    private readonly List<Type> _autoUpWindows = [];
    private Window? _activeWindow;

    /// <summary>
    /// How often windows have been shown. A change tells open hints that another window covers them now, so that they close.
    /// </summary>
    public int ShowCount { get; private set; }

    /// <summary>
    /// The window of this class, created if necessary. Null once the context has ended, because nothing would remove the window
    /// any more.
    /// </summary>
    public T? CacheWindow<T>() where T : Window, new()
    {
        if (!root.Exists())
            return null;
        if (_windows.TryGetValue(typeof(T), out Window? cached))
            return cached as T;
        T? window = _factory.Create<T>();
        if (window != null)
            _windows.Add(typeof(T), window);
        return window;
    }

    public bool IsWindowSpawned<T>() where T : Window => _windows.ContainsKey(typeof(T));

    public bool IsWindowOpened<T>() where T : Window => IsWindowOpened(typeof(T));

    public bool IsWindowOpened(Type type) => _windows.TryGetValue(type, out Window? window) && window.IsShowing();

    public T? GetWindow<T>() where T : Window => GetWindow(typeof(T)) as T;

    public Window? GetWindow(Type type)
    {
        if (_windows.TryGetValue(type, out Window? window))
            return window;
        Log.Error("window not spawned: " + type.FullName);
        return null;
    }

    public T? Show<T>(IWindowArgs? args = null) where T : Window, new()
    {
        if (FindOrReport<T>() is not { } window)
            return null;
        Raise(window);
        _pendingWindowsShow.Remove(typeof(T));
        ShowCount++;
        switch (window.ItemType)
        {
            case WindowItemType.Widget:
                window.ShowWindow(args);
                break;
            case WindowItemType.Popup:
                ShowPopup(window, args);
                break;
            case WindowItemType.Window:
                ShowWindow(window, args);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(T), window.ItemType, "no such kind of window");
        }
        ReUp();
        return window;
    }

    public void ShowWindow(Window window, IWindowArgs? args)
    {
        Window? previous = _windowStack.Peek()?.Window;
        if (!_windowStack.Push(new WindowStackItem(window, args)))
        {
            window.Disable();
            return;
        }
        foreach (Window? below in new[] { _activeWindow, previous == _activeWindow ? null : previous })
        {
            if (below.Exists() && below != window)
                below.HideWindow();
        }
        _activeWindow = window;
        Present(window, args);
    }

    public void ShowPopup(Window popup, IWindowArgs? args)
    {
        Window? previous = _windowStack.Peek()?.Window;
        if (!_windowStack.Push(new WindowStackItem(popup, args)))
        {
            popup.Disable();
            return;
        }
        if (previous is { ItemType: WindowItemType.Popup } && previous.WindowPriority > popup.WindowPriority)
            previous.HideWindow();
        Present(popup, args);
    }

    /// <summary>Brings a window in front of all others.</summary>
    /// <param name="auto">Whether it returns to the front whenever another window is shown, for as long as it is open.</param>
    public void Up<T>(bool auto = false) where T : Window, new()
    {
        if (FindOrReport<T>() is not { } window)
            return;
        Raise(window);
        if (!auto)
            return;
        _autoUpWindows.Remove(typeof(T));
        _autoUpWindows.Add(typeof(T));
    }

    public void ReUp()
    {
        _autoUpWindows.RemoveAll(type => !IsWindowOpened(type));
        foreach (Type type in _autoUpWindows)
            Raise(_windows[type]);
    }

    /// <summary>Creates a window in advance, so that showing it later is fast.</summary>
    /// <param name="withOpen">Also shows it once invisibly, so that its content is created too.</param>
    public void Preload<T>(IWindowArgs? args = null, bool withOpen = false) where T : Window, new()
    {
        if (IsWindowSpawned<T>() || CacheWindow<T>() is not { } window)
            return;
        if (withOpen)
            window.ShowWindow(args, isHeard: false);
        window.HideWindow();
    }

    /// <summary>Closes the topmost window of the stack and shows the one below it again.</summary>
    public void Hide()
    {
        if (_windowStack.Count == 0)
            return;
        Window top = _windowStack.Pop().Window;
        top.HideWindow();
        if (top == _activeWindow)
            _activeWindow = null;
        if (_windowStack.Peek() is { } below)
        {
            below.Window.ShowWindow(below.Args);
            if (below.Window.ItemType != WindowItemType.Popup)
            {
                _activeWindow = below.Window;
            }
            else if (_activeWindow == null && _windowStack.GetLastWindowOfType(WindowItemType.Window) is { } screen)
            {
                _activeWindow = screen.Window;
                screen.Window.ShowWindow(screen.Args);
            }
        }
        new WindowEvent(WindowEvent.ActionType.Hided, top).Launch();
    }

    public void DirectlyHide<T>() where T : Window => DirectlyHide(typeof(T));

    public void DirectlyHide(Window window) => DirectlyHide(window.GetType());

    /// <summary>Closes a window wherever it is in the stack, without showing another one instead.</summary>
    public void DirectlyHide(Type type)
    {
        if (!_windows.TryGetValue(type, out Window? window))
        {
            Log.Info("(not an error) Cant close window, case it not spawned: " + type.FullName);
            return;
        }
        _windowStack.Remove(window);
        window.HideWindow();
        new WindowEvent(WindowEvent.ActionType.Hided, window).Launch();
    }

    public void HideAllWindow()
    {
        foreach (Window window in _windows.Values.Where(window => window.IsShowing()).ToList())
            window.HideWindow();
        ResetData();
    }

    public void ResetData()
    {
        _windowStack.Clear();
        _activeWindow = null;
    }

    public void DestroyWindow<T>() where T : Window
    {
        if (_windows.Remove(typeof(T), out Window? window))
            window.Object.Destroy();
    }

    public void DestroyAllWindows()
    {
        foreach (Window window in _windows.Values)
            window.Object.Destroy();
        _windows.Clear();
        ResetData();
    }

    /// <summary>Shows a window and waits until its opening animation is over.</summary>
    public async Task AwaitShow<T>(IWindowArgs? args = null) where T : Window, new()
    {
        if (Show<T>(args) is { } window)
            await Wait.Until(() => window.CurrentState == Window.State.Shown);
    }

    public async Task AwaitUntilHide<T>() where T : Window
    {
        if (GetWindow<T>() is { } window)
            await Wait.Until(() => window.CurrentState == Window.State.Closed);
    }

    public async Task AwaitDirectlyHide<T>() where T : Window
    {
        if (GetWindow<T>() is not { } window)
            return;
        DirectlyHide(window);
        await Wait.Until(() => window.CurrentState == Window.State.Closed);
    }

    /// <summary>Schedules a window for <see cref="ShowPendingWindows"/>, unless it is already on top.</summary>
    public void AddWindowPendingShow<T>(IWindowArgs? args = null) where T : Window, new()
    {
        if (_windowStack.Peek()?.Window is T)
            return;
        Log.Info("ui component :: add pending window " + typeof(T).Name);
        _pendingWindowsShow[typeof(T)] = () => Show<T>(args);
    }

    public void ShowPendingWindows()
    {
        foreach (Type type in _pendingWindowsShow.Keys.ToList())
        {
            // Showing one window may have shown others of this list.
            if (_pendingWindowsShow.TryGetValue(type, out Action? show))
                show();
        }
        _pendingWindowsShow.Clear();
    }

    public bool IsOnlyWindowsOpened(params Type[] types) =>
        _windows.All(entry => !entry.Value.IsShowing() || types.Contains(entry.Key));

    /// <summary>Lists classes of windows for a message.</summary>
    public static string DebugTypes(params Type[] types) => string.Concat(types.Select(type => type.FullName + ";"));

    private static void Raise(Window window) => window.Object.SiblingIndex = int.MaxValue;

    private static void Present(Window window, IWindowArgs? args)
    {
        window.ShowWindow(args);
        new WindowEvent(WindowEvent.ActionType.Showed, window).Launch();
    }

    private T? FindOrReport<T>() where T : Window, new()
    {
        T? window = CacheWindow<T>();
        if (window == null && root.Exists())
            Log.Error($"template for ui with type {typeof(T).Name} not found");
        return window;
    }
}
