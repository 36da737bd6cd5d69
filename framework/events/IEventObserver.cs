namespace Core;

public interface IEventObserver
{
    /// <summary>The event id it listens to.</summary>
    int EventId { get; }

    /// <returns>True to stay registered, false to be dropped.</returns>
    bool OnEvent(IEvent e);
}
