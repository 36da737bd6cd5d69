using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Opens the window that shows full-screen flashes, which then waits for <see cref="GlobalBlinkEvent"/>.</summary>
public sealed class GlobalInterfaceModule : IClientContextModule
{
    private IClientContext _context = null!;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.Get<UIModule>()!.Show<BlinkWindow>();
        return Task.CompletedTask;
    }
}
