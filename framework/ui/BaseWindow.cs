using Core.Client.Context;
using Engine;

namespace Core.Client.UI;

/// <summary>The methods that a window overrides to react when it is created, shown and hidden.</summary>
public abstract class BaseWindow : Component
{
    /// <summary>Called each time that the window is shown.</summary>
    protected virtual void OnShow(IWindowArgs? args)
    {
    }

    /// <summary>Called once, when the window has been created.</summary>
    protected internal virtual void OnSetup(IClientContext context)
    {
    }

    protected virtual Task OnHideStart() => Task.CompletedTask;

    protected virtual Task OnHideEnd() => Task.CompletedTask;

    /// <summary>Called when the opening animation is over.</summary>
    protected virtual Task OnShown() => Task.CompletedTask;
}
