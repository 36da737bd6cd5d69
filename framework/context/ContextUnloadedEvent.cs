namespace Core.Client.Context;

public sealed class ContextUnloadedEvent(IClientContext context) : Event
{
    public IClientContext Context { get; } = context;
}
