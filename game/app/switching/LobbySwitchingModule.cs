using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Leaves a ride and loads the lobby, behind the loading screen.</summary>
public sealed class LobbySwitchingModule : IClientContextModule
{
    private const int Attempts = 2;

    [FromContext] private readonly UIModule _uiGlobalModule = null!;
    private IClientContext _context = null!;
    private bool _isSwitching;

    public bool IsSwitching => _isSwitching;

    public void Setup(IClientContext context) => _context = context;

    /// <summary>Starts to load the lobby and returns at once. If it is being loaded already, this only ends a pause.</summary>
    public void LoadLobby()
    {
        Time.Scale = 1;
        if (_isSwitching)
            return;
        _isSwitching = true;
        _uiGlobalModule.SwitchBlocker(true);
        ProcessLoad().Forget();
    }

    private async Task ProcessLoad()
    {
        try
        {
            await _uiGlobalModule.AwaitShow<LoadingRoundWindow>();
            LoadingRoundWindow curtain = _uiGlobalModule.GetWindow<LoadingRoundWindow>()!;
            await curtain.Animate();
            if (!await TrySwitch())
            {
                _uiGlobalModule.Show<FailureWindow>();
                return;
            }
            // Collect the ride's garbage now; otherwise that would interrupt the player in the lobby.
            Memory.Settle();
            await Wait.Seconds(0.2f);
            await curtain.Complete();
            _uiGlobalModule.DirectlyHide<LoadingRoundWindow>();
        }
        finally
        {
            _uiGlobalModule.SwitchBlocker(false);
            _isSwitching = false;
        }
    }

    /// <summary>Tries to load the lobby, and a second time if that fails. After that the game can only be closed.</summary>
    private async Task<bool> TrySwitch()
    {
        for (int i = 0; i < Attempts; i++)
        {
            try
            {
                await _context.GetApplication().SwitchToLobby();
                return true;
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                Log.Exception(error, $"the lobby cannot be loaded: {error.Message}");
            }
        }
        return false;
    }
}
