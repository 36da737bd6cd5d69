using Core.Client.Context;

namespace Game.Client.Lobby;

/// <summary>The hangar between the rounds.</summary>
public sealed class LobbyContext(IApplication application) : ClientContext(application);
