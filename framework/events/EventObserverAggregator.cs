/*
 * Delivers an event to a list of observers that the handlers themselves may change. While a
 * delivery runs, additions and removals are collected in two side lists, and the end of the
 * outermost delivery applies them.
 */
using Engine;

namespace Core;

/// <summary>
/// The observers of one event, in the order of their subscription. Observers added or removed during a delivery only count from
/// the next one on.
/// </summary>
public sealed class EventObserverAggregator : IEventObserverAggregator
{
    private readonly List<IEventObserver> _activeObservers = [];
    private readonly List<IEventObserver> _observersToAdd = [];
    private readonly List<IEventObserver> _observersForRecycle = [];
    /// <summary>
    /// The depth of nested deliveries: a handler may launch the same event again, so a flag would
    /// not be enough.
    /// </summary>
    private int _callCounter;

    public void Add(IEventObserver observer) => (_callCounter > 0 ? _observersToAdd : _activeObservers).Add(observer);

    public void Remove(IEventObserver observer)
    {
        if (_callCounter == 0)
        {
            _activeObservers.Remove(observer);
            return;
        }
        _observersToAdd.Remove(observer);
        if (!_observersForRecycle.Contains(observer))
            _observersForRecycle.Add(observer);
    }

    public void Invoke(IEvent e)
    {
        _callCounter++;
        for (int i = 0, count = _activeObservers.Count; i < count; i++)
        {
            IEventObserver observer = _activeObservers[i];
            try
            {
                if (!observer.OnEvent(e))
                    Remove(observer);
            }
            catch (Exception error)
            {
                // An observer that throws stays subscribed, and the loop goes on with the next
                // one.
                Log.Exception(error, $"exception with {observer.GetType()} {error.Message}");
            }
        }
        if (--_callCounter == 0)
            ApplyChanges();
    }

    private void ApplyChanges()
    {
        // Removals go first: an observer that resubscribed during the delivery is in both lists
        // and must lose its old place, not the new one.
        foreach (IEventObserver observer in _observersForRecycle)
            _activeObservers.Remove(observer);
        _observersForRecycle.Clear();
        _activeObservers.AddRange(_observersToAdd);
        _observersToAdd.Clear();
    }
}
