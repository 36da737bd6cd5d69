using Core;

namespace Game.Client.Lobby;

/// <summary>The lobby has been loaded and is visible.</summary>
public sealed class LobbyLoadedEvent : Event;
