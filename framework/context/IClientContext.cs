namespace Core.Client.Context;

/// <summary>A context, as its elements use it.</summary>
public interface IClientContext
{
    bool IsLoaded { get; }

    IScheduler Scheduler { get; }

    IApplication Application { get; }

    Task Load();

    Task Unload();

    /// <summary>The first element of type <typeparamref name="T"/>; null if there is none.</summary>
    T? Get<T>() where T : class => (T?)Get(typeof(T));

    /// <inheritdoc cref="Get{T}"/>
    object? Get(Type type);

    /// <summary>Adds something that is disposed when the context ends, such as an event observer.</summary>
    void AddDisposable(IDisposable disposable);
}
