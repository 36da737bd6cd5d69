using Core;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Something that lessons point at is on the screen.</summary>
public sealed class LobbyTutorialAnchorEvent(RectTransform transform, LobbyTutorialAnchorType type) : Event
{
    public RectTransform Transform { get; } = transform;

    public LobbyTutorialAnchorType Type { get; } = type;
}
