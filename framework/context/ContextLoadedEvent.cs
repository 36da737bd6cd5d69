namespace Core.Client.Context;

public sealed class ContextLoadedEvent(IClientContext context) : Event
{
    public IClientContext Context { get; } = context;
}
