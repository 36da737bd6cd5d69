using Core.Client.Configs;
using Core.Client.Context;

namespace Game.Client;

/// <summary>Brings the game from its start to the lobby, or to the tutorial ride.</summary>
public sealed class LoadingModule : IClientContextModule
{
    private IClientContext _context = null!;

    public void Setup(IClientContext context) => _context = context;

    public async Task Load() => await _context.GetApplication().SwitchToLobby();

    public async Task Unload() => await Engine.Wait.NextFrame();
}
