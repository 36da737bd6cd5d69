using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.Drawing;
using Game.Client.Round;
using Game.Client.Round.Level;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Takes the player into a round, behind the curtain.</summary>
public sealed class RoundSwitchingModule : IClientContextModule
{
    [FromContext] private readonly UIModule _uiGlobalModule = null!;
    [FromContext] private readonly GamePerformanceModule _gamePerformanceModule = null!;
    private IClientContext _context = null!;
    private bool _isSwitching;

    public bool IsSwitching => _isSwitching;

    public void Setup(IClientContext context) => _context = context;

    /// <summary>Returns at once. A request while a round is being loaded is dropped.</summary>
    /// <param name="onRefused">Called when it comes to no ride, so that its price can be paid back.</param>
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
            // The first picture of the curtain has the processors for itself.
            await Wait.NextFrame();
            ReadAhead();
            await closing;
            if (_context.IsDevelopment())
                await _context.UpdateAllBattleConfig();
            await _context.GetApplication().SwitchToRound(new RoundConfig(_context, levelId, isTutorial));
            // The round itself opens the curtain.
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Half a round is no place to stay.
            Log.Exception(error, $"round \"{levelId}\" cannot be loaded: {error.Message}");
            onRefused?.Invoke();
            _context.Get<LobbySwitchingModule>()!.LoadLobby();
        }
        finally
        {
            _isSwitching = false;
        }
    }

    /// <summary>The curtain takes a second to close: time to read what every ride shows.</summary>
    private static void ReadAhead()
    {
        string[] models = [.. RoundObstaclesRegistry.Instance.ModelNames, .. PickupLook.All.Select(look => look.ModelName), .. ModelLibrary.NamesIn("weapons")];
        MainThread.Run(() => Array.ForEach(models, name => ModelLibrary.Find(name))).Forget();
    }
}
