namespace Core;

public interface IEventObserver
{
    /// <summary>The id of the observed event.</summary>
    int EventId { get; }

    /// <summary>Handles an event.</summary>
    /// <returns>False to end the subscription.</returns>
    bool OnEvent(IEvent e);
}
