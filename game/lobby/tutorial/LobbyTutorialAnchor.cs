using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Tells the lessons where its object is, each time it appears.</summary>
public sealed class LobbyTutorialAnchor : Component
{
    public LobbyTutorialAnchorType Type { get; set; }

    protected override void OnEnabled() => new LobbyTutorialAnchorEvent(this.Rect, Type).Launch();
}
