using Core.Client.Context;

namespace Game.Client;

/// <summary>The first local context: it only loads the game.</summary>
public sealed class EntryContext(IApplication application) : ClientContext(application)
{
    private readonly LoadingModule _loadingModule = new();
}
