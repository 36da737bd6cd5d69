/*
 * Routes an event by its integer EventId to the aggregator that holds the observers of that id.
 * Event.Launch and EventObserver meet here through the one shared Instance. An aggregator is
 * created at the first registration for its id and stays in the dictionary after its observers
 * have left.
 */
namespace Core;

/// <summary>Delivers all events of the program to their observers. Only for the main thread.</summary>
public sealed class EventDispatcher
{
    private readonly Dictionary<int, IEventObserverAggregator> _eventObserverAggregators = [];

    public static EventDispatcher Instance { get; } = new();

    public void Register(IEventObserver observer)
    {
        if (!_eventObserverAggregators.TryGetValue(observer.EventId, out IEventObserverAggregator? aggregator))
            _eventObserverAggregators.Add(observer.EventId, aggregator = new EventObserverAggregator());
        aggregator.Add(observer);
    }

    public void Unregister(IEventObserver observer)
    {
        if (_eventObserverAggregators.TryGetValue(observer.EventId, out IEventObserverAggregator? aggregator))
            aggregator.Remove(observer);
    }

    public void Dispatch<T>(T e) where T : Event
    {
        // Without an aggregator, nobody has ever observed this id, and the event is dropped.
        if (_eventObserverAggregators.TryGetValue(e.EventId, out IEventObserverAggregator? aggregator))
            aggregator.Invoke(e);
    }
}
