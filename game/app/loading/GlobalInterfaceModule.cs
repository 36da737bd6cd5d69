using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Opens the window that shows full-screen flashes, which then waits for <see cref="GlobalBlinkEvent"/>.</summary>
public sealed class GlobalInterfaceModule : IClientContextModule
{
    [FromContext] private readonly UIModule _uiModule = null!;

    public Task Load()
    {
        _uiModule.Show<BlinkWindow>();
        return Task.CompletedTask;
    }
}
