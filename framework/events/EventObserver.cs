namespace Core;

/// <summary>
/// A subscription to an event. It doesn't keep the handler's owner in memory, so subscribe methods of objects that live
/// elsewhere. Dispose it to end it.
/// </summary>
public sealed class EventObserver<T> : IEventObserver, IDisposable where T : Event
{
    private readonly int _eventId = Event.GetEventId<T>();
    private WeakDelegate<T>? _eventHandler;

    public EventObserver()
    {
    }

    public EventObserver(Action<T> handler) => Subscribe(handler);

    public int EventId => _eventId;

    public bool IsSubscribed => _eventHandler != null;

    /// <summary>Replaces the handler. It is then called after all other observers.</summary>
    public void Subscribe(Action<T> handler)
    {
        Unsubscribe();
        _eventHandler = new WeakDelegate<T>(handler);
        EventDispatcher.Instance.Register(this);
    }

    public void Unsubscribe()
    {
        if (_eventHandler == null)
            return;
        EventDispatcher.Instance.Unregister(this);
        _eventHandler.Clear();
        _eventHandler = null;
    }

    public void Dispose() => Unsubscribe();

    public bool OnEvent(IEvent e) => _eventHandler != null && _eventHandler.Invoke((T)e);
}
