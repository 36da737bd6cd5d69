using Core;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>An element that tutorials point at has appeared.</summary>
public sealed class LobbyTutorialAnchorEvent(RectTransform transform, LobbyTutorialAnchorType type) : Event
{
    public RectTransform Transform { get; } = transform;

    public LobbyTutorialAnchorType Type { get; } = type;
}
