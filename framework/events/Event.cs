using System.Collections.Concurrent;

namespace Core;

/// <summary>The base of every event. Launching one delivers it at once and returns when all observers have run.</summary>
public abstract class Event : IEvent
{
    private static readonly ConcurrentDictionary<Type, int> Ids = [];
    private static int _lastId;

    /// <summary>An event for the observers of exactly this class.</summary>
    protected Event() => EventId = GetEventId(GetType());

    /// <summary>An event that observers of another class receive, so that they can observe a whole group of events at once.</summary>
    protected Event(int universal) => EventId = universal;

    public int EventId { get; }

    public static int GetEventId<T>() where T : Event => IdOf<T>.Value;

    public virtual void Launch() => EventDispatcher.Instance.Dispatch(this);

    private static int GetEventId(Type type) => Ids.GetOrAdd(type, static _ => Interlocked.Increment(ref _lastId));

    private static class IdOf<T>
    {
        public static readonly int Value = GetEventId(typeof(T));
    }
}
