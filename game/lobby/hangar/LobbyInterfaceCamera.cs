using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Shows the lobby's interface, or leaves the hangar to itself.</summary>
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
