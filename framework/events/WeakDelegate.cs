using System.Runtime;
using System.Runtime.CompilerServices;
using Engine;

namespace Core;

/// <summary>
/// A callback that does not keep its owner alive, and is never called for an owner that is gone or destroyed.
/// </summary>
public sealed class WeakDelegate<T>
{
    private static readonly object NoOwner = new();

    // Keeps the callback exactly as long as something else keeps its owner; calling it then costs no reflection.
    private DependentHandle _ownerAndCallback;

    public WeakDelegate(Action<T> handler) => Set(handler);

    ~WeakDelegate() => _ownerAndCallback.Dispose();

    public bool IsSet => _ownerAndCallback.IsAllocated;

    public void Set(Action<T> handler)
    {
        // The hidden object that holds captured variables has no other owner: it would be gone at the next collection.
        if (handler.Target is { } target && target.GetType().IsDefined(typeof(CompilerGeneratedAttribute), false)
            && target.GetType().Name.Contains("DisplayClass"))
            throw new ArgumentException($"{handler.Method.Name} captures variables; subscribe a method of a living object");
        Clear();
        _ownerAndCallback = new DependentHandle(handler.Target ?? NoOwner, handler);
    }

    public void Clear() => _ownerAndCallback.Dispose();

    /// <returns>False when there is nobody left to call.</returns>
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
