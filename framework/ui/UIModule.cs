using Core.Client.Context;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Opens and closes the windows of a context.</summary>
/// <param name="isPermanent">Whether the windows stay when scenes change. They then lie above the others.</param>
public sealed class UIModule(bool isPermanent) : IClientContextModule
{
    private IClientContext _context = null!;

    public UICreator Creator { get; private set; } = null!;

    public UIManager Manager { get; private set; } = null!;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        Creator = new UICreator(isPermanent);
        Manager = new UIManager(_context, Creator.Root);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Blocks or allows all touches. Used by windows while they open and close; there is one switch for all, so the last call
    /// decides.
    /// </summary>
    public void SwitchBlocker(bool active) => Switch(Creator.Blocker, active);

    /// <summary>Blocks or allows all touches, independently of what windows do. For sequences that must not be interrupted.</summary>
    public void SwitchManualBlocker(bool active) => Switch(Creator.ManualBlocker, active);

    public T? Show<T>(IWindowArgs? args = null) where T : Window, new() => Manager.Show<T>(args);

    public Task AwaitShow<T>(IWindowArgs? args = null) where T : Window, new() => Manager.AwaitShow<T>(args);

    public bool IsWindowOpened<T>() where T : Window => Manager.IsWindowOpened<T>();

    public bool IsWindowSpawned<T>() where T : Window => Manager.IsWindowSpawned<T>();

    public T? GetWindow<T>() where T : Window => Manager.GetWindow<T>();

    public void Preload<T>(IWindowArgs? args = null, bool withOpen = false) where T : Window, new() => Manager.Preload<T>(args, withOpen);

    public void Up<T>(bool auto = false) where T : Window, new() => Manager.Up<T>(auto);

    public void DirectlyHide<T>() where T : Window => Manager.DirectlyHide<T>();

    public void DirectlyHide(Window window) => Manager.DirectlyHide(window);

    public bool IsOnlyWindowsOpened(params Type[] types) => Manager.IsOnlyWindowsOpened(types);

    private static void Switch(UIObject blocker, bool active)
    {
        blocker.SiblingIndex = int.MaxValue;
        blocker.IsActive = active;
    }
}
