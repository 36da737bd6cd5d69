using Core.Client.Context;
using Core.Client.UI;

namespace Game.Client.Lobby;

/// <summary>
/// The lobby with the hangar, where the player is between rounds. Its modules are set up and loaded in the order of these fields.
/// </summary>
public sealed class LobbyContext(IApplication application) : ClientContext(application)
{
    private readonly UIModule _uiModule = new(isPermanent: false);
    private readonly UIScaleModule _uiScaleModule = new(maxRatio: 0.5625f, n: 3.52f);
    private readonly LobbyCameraModule _lobbyCameraModule = new();
    private readonly HangarModule _hangarModule = new();
    private readonly LobbyLifecycleModule _lobbyLifecycleModule = new();
    private readonly LobbyTutorialModule _lobbyTutorialModule = new();
    private readonly CheatModule _cheatModule = new();
}
