using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Shows or hides the lobby's interface in front of the hangar.</summary>
public sealed class LobbyInterfaceCamera : Component
{
    public Canvas? Camera { get; set; }

    public void Enable() => Switch(true);

    public void Disable() => Switch(false);

    private void Switch(bool isOn)
    {
        if (Camera != null)
            Camera.Object.IsActive = isOn;
    }
}
