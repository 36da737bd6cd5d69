namespace Core.Util;

public interface IObjectPoolItem
{
    /// <summary>Restores the initial state, before the object is used again.</summary>
    void Reset();
}

/// <summary>Keeps plain objects for reuse.</summary>
public sealed class ObjectPool<T> where T : class, IObjectPoolItem, new()
{
    private readonly Queue<T> _queue = [];

    public ObjectPool(int preloadSize)
    {
        for (int i = 0; i < preloadSize; i++)
            _queue.Enqueue(new T());
    }

    public T Create() => _queue.TryDequeue(out T? item) ? item : new T();

    public void Release(T item)
    {
        item.Reset();
        _queue.Enqueue(item);
    }
}
