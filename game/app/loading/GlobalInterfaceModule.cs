using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Keeps the full-screen flash at hand: it is open all the time and answers whoever asks for it.</summary>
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
