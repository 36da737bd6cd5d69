using Core.Client.Context;
using Engine;
using Game.Client.Round;

namespace Game.Client;

/// <summary>Takes the player into a round, behind the curtain.</summary>
public sealed class RoundSwitchingModule : IClientContextModule
{
    private IClientContext _context = null!;
    private bool _isSwitching;

    public bool IsSwitching => _isSwitching;

    public void Setup(IClientContext context) => _context = context;

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    /// <summary>Returns at once. A request while a round is being loaded is dropped.</summary>
    public void LoadRound(string levelId, bool isTutorial)
    {
        if (_isSwitching)
            return;
        _isSwitching = true;
        ProcessLoad(levelId, isTutorial).Forget();
    }

    private async Task ProcessLoad(string levelId, bool isTutorial)
    {
        try
        {
            await _context.GetApplication().SwitchToRound(new RoundConfig(_context, levelId, isTutorial));
        }
        finally
        {
            _isSwitching = false;
        }
    }
}
