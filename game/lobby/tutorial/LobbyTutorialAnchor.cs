using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Added to elements that tutorials point at: reports their place when they appear.</summary>
public sealed class LobbyTutorialAnchor : Component
{
    public LobbyTutorialAnchorType Type { get; set; }

    protected override void OnEnabled() => new LobbyTutorialAnchorEvent(this.Rect, Type).Launch();
}
