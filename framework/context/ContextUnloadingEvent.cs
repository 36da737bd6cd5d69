namespace Core.Client.Context;

public sealed class ContextUnloadingEvent(IClientContext context) : Event
{
    public IClientContext Context { get; } = context;
}
