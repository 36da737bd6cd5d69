using Core.Client.Context;
using Engine;

namespace Core.Client.UI;

/// <summary>The moments of a window's life that its class can fill.</summary>
public abstract class BaseWindow : Component
{
    /// <summary>At every show, with its arguments.</summary>
    protected abstract void OnShow(IWindowArgs? args);

    /// <summary>Once, after the window has been made.</summary>
    protected virtual void OnSetup(IClientContext context)
    {
    }

    protected virtual Task OnHideStart() => Task.CompletedTask;

    protected virtual Task OnHideEnd() => Task.CompletedTask;

    /// <summary>When the way in is over.</summary>
    protected virtual Task OnShown() => Task.CompletedTask;
}
