using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.Drawing;
using Game.Client.Round;
using Game.Client.Round.Level;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Loads a round, behind the loading screen.</summary>
public sealed class RoundSwitchingModule : IClientContextModule
{
    [FromContext] private readonly UIModule _uiGlobalModule = null!;
    [FromContext] private readonly GamePerformanceModule _gamePerformanceModule = null!;
    [FromContext] private readonly LobbySwitchingModule _lobbySwitchingModule = null!;
    private IClientContext _context = null!;
    private bool _isSwitching;

    public bool IsSwitching => _isSwitching;

    public void Setup(IClientContext context) => _context = context;

    /// <summary>Starts to load a round and returns at once. Ignored while another one is being loaded.</summary>
    /// <param name="onRefused">Called when the round can't be loaded, so that its price can be paid back.</param>
    public void LoadRound(string levelId, bool isTutorial, Action? onRefused = null)
    {
        if (_isSwitching)
        {
            onRefused?.Invoke();
            return;
        }
        _isSwitching = true;
        _uiGlobalModule.SwitchBlocker(true);
        ProcessLoad(levelId, isTutorial, onRefused).Forget();
    }

    private async Task ProcessLoad(string levelId, bool isTutorial, Action? onRefused)
    {
        try
        {
            _gamePerformanceModule.OnRoundLoadingStart();
            await _uiGlobalModule.AwaitShow<LoadingRoundWindow>();
            Task closing = _uiGlobalModule.GetWindow<LoadingRoundWindow>()!.Animate();
            // Let the loading screen be drawn once before anything else uses the processor.
            await Wait.NextFrame();
            ReadAhead();
            await closing;
            if (_context.IsDevelopment())
                await _context.UpdateAllBattleConfig();
            await _context.GetApplication().SwitchToRound(new RoundConfig(_context, levelId, isTutorial));
            // The round itself removes the loading screen when it is ready.
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // An incomplete round can't be played, so return to the lobby.
            Log.Exception(error, $"round \"{levelId}\" cannot be loaded: {error.Message}");
            onRefused?.Invoke();
            _lobbySwitchingModule.LoadLobby();
        }
        finally
        {
            _isSwitching = false;
        }
    }

    /// <summary>Reads the files that every ride needs, during the second in which the loading screen closes.</summary>
    private static void ReadAhead()
    {
        string[] models =
        [
            .. RoundObstaclesRegistry.Instance.ModelNames,
            .. PickupLook.All.Select(look => look.ModelName),
            .. ModelLibrary.NamesIn("weapons"),
        ];
        MainThread.Offload(() => Array.ForEach(models, name => ModelLibrary.Find(name))).Forget();
    }
}
