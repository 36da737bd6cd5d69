/*
 * Looks up both cameras by type, inactive ones included, so the scene must be built before Load.
 * Either stays null if it isn't found.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;

namespace Game.Client.Lobby;

/// <summary>Finds the lobby's cameras in its scene.</summary>
public sealed class LobbyCameraModule : IClientContextModule
{
    [FromContext] private readonly UIModule _uiModule = null!;

    public LobbyHangarCamera? HangarCamera { get; private set; }

    public LobbyInterfaceCamera? InterfaceCamera { get; private set; }

    public Task Load()
    {
        HangarCamera = Scenes.Find<LobbyHangarCamera>(includeInactive: true);
        InterfaceCamera = Scenes.Find<LobbyInterfaceCamera>(includeInactive: true);
        // Until it has this canvas, the interface camera's Enable and Disable do nothing.
        if (InterfaceCamera != null)
            InterfaceCamera.Camera = _uiModule.Creator.Canvas;
        return Task.CompletedTask;
    }
}
