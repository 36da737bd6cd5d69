using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Takes the player back to the lobby, behind the curtain.</summary>
public sealed class LobbySwitchingModule : IClientContextModule
{
    private const int Attempts = 2;

    [FromContext] private readonly UIModule _uiGlobalModule = null!;
    private IClientContext _context = null!;
    private bool _isSwitching;

    public bool IsSwitching => _isSwitching;

    public void Setup(IClientContext context) => _context = context;

    /// <summary>Returns at once. A request while the lobby is being loaded only sets the time going.</summary>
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
            // What the ride has left behind would otherwise be cleared away under the player's finger.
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

    /// <summary>What failed once may have been bad luck; after that only leaving helps.</summary>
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
