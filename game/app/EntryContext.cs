using Core.Client.Context;

namespace Game.Client;

/// <summary>The first local context. It only loads the game and is then replaced by the lobby or a ride.</summary>
public sealed class EntryContext(IApplication application) : ClientContext(application)
{
    private readonly LoadingModule _loadingModule = new();
}
