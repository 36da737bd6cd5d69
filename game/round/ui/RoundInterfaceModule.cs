using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Round.Boss;

namespace Game.Client.Round;

/// <summary>Shows the interface of a ride and removes it at the end.</summary>
public sealed class RoundInterfaceModule : IClientContextModule
{
    [FromContext] private readonly UIModule _uiModule = null!;

    private EnemiesInterfaceWidget _enemiesInterfaceWidget = null!;

    public async Task Load()
    {
        // The numbers above enemies lie behind the kart's own.
        await _uiModule.AwaitShow<EnemiesInterfaceWidget>();
        await _uiModule.AwaitShow<RoundInterfaceWidget>();
        await _uiModule.AwaitShow<RoundIncomingWidget>();
        _enemiesInterfaceWidget = _uiModule.GetWindow<EnemiesInterfaceWidget>()!;
    }

    /// <summary>Shows the health of a small boss above it.</summary>
    public void ShowTrackHud(BossBehaviour boss) => _enemiesInterfaceWidget.Track(boss);

    public void StopTrackHud(BossBehaviour boss) => _enemiesInterfaceWidget.Stop(boss);
}
