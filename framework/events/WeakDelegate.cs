using System.Runtime;
using System.Runtime.CompilerServices;
using Engine;

namespace Core;

/// <summary>A callback that doesn't keep its owner in memory and isn't called once the owner has been destroyed.</summary>
public sealed class WeakDelegate<T>
{
    private static readonly object NoOwner = new();

    // Keeps the callback in memory exactly as long as its owner, so that it can be called without reflection.
    private DependentHandle _ownerAndCallback;

    public WeakDelegate(Action<T> handler) => Set(handler);

    ~WeakDelegate() => _ownerAndCallback.Dispose();

    public bool IsSet => _ownerAndCallback.IsAllocated;

    public void Set(Action<T> handler)
    {
        // A lambda's captured variables live in a hidden object that nothing else refers to: it would be gone after the next
        // garbage collection.
        if (handler.Target is { } target && target.GetType().IsDefined(typeof(CompilerGeneratedAttribute), false)
            && target.GetType().Name.Contains("DisplayClass"))
            throw new ArgumentException($"{handler.Method.Name} captures variables; subscribe a method of a living object");
        Clear();
        _ownerAndCallback = new DependentHandle(handler.Target ?? NoOwner, handler);
    }

    public void Clear() => _ownerAndCallback.Dispose();

    /// <summary>Calls the callback.</summary>
    /// <returns>False when its owner no longer exists.</returns>
    public bool Invoke(T message)
    {
        if (!IsSet)
            return false;
        (object? owner, object? callback) = _ownerAndCallback.TargetAndDependent;
        if (owner is null or ILiving { IsDestroyed: true })
        {
            Clear();
            return false;
        }
        ((Action<T>)callback!)(message);
        return true;
    }
}
