using Core;

namespace Game.Client.Lobby;

/// <summary>The lobby stands and can be seen.</summary>
public sealed class LobbyLoadedEvent : Event;
