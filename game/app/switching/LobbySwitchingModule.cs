using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>Takes the player back to the lobby, behind the curtain.</summary>
public sealed class LobbySwitchingModule : IClientContextModule
{
    private IClientContext _context = null!;
    private bool _isSwitching;

    public bool IsSwitching => _isSwitching;

    public void Setup(IClientContext context) => _context = context;

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    /// <summary>Returns at once. A request while the lobby is being loaded only sets the time going.</summary>
    public void LoadLobby()
    {
        Time.Scale = 1;
        if (_isSwitching)
            return;
        _isSwitching = true;
        ProcessLoad().Forget();
    }

    private async Task ProcessLoad()
    {
        try
        {
            await _context.GetApplication().SwitchToLobby();
        }
        finally
        {
            _isSwitching = false;
        }
    }
}
