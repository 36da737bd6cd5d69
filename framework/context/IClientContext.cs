namespace Core.Client.Context;

/// <summary>A context as its elements see it.</summary>
public interface IClientContext
{
    bool IsLoaded { get; }

    IScheduler Scheduler { get; }

    IApplication Application { get; }

    Task Load();

    Task Unload();

    /// <summary>The first element that is a <typeparamref name="T"/>, or nothing.</summary>
    T? Get<T>() where T : class => (T?)Get(typeof(T));

    /// <inheritdoc cref="Get{T}"/>
    object? Get(Type type);

    /// <summary>Something that ends with the context: update handles, event observers.</summary>
    void AddDisposable(IDisposable disposable);
}
