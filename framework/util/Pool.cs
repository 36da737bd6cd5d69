using System.Numerics;
using Engine;

namespace Core.Util;

/// <summary>
/// Keeps components and their objects for reuse, for things that appear and disappear many times a second. The pool only grows.
/// </summary>
public sealed class Pool<T> : IPool where T : Component
{
    private const int AlertCounter = 128;

    private readonly Func<SceneObject?, T> _template;
    private readonly SceneObject? _root;
    private readonly Queue<T> _queue = [];
    private readonly List<T> _items = [];
    private readonly Dictionary<SceneObject, Instance> _hash = [];
    private int _counter;

    /// <param name="template">Creates one object below the given parent.</param>
    public Pool(Func<SceneObject?, T> template, int preloadSize, SceneObject? root = null)
    {
        _template = template;
        _root = root;
        for (int i = 0; i < preloadSize; i++)
            _queue.Enqueue(Instantiate());
    }

    /// <summary>All objects ever created, in the order of creation.</summary>
    public IReadOnlyList<T> Items => _items;

    public T Create()
    {
        T item = Take();
        item.Object.IsActive = true;
        return item;
    }

    public T Create(Vector3 position) => Create(position, Quaternion.Identity);

    /// <summary>Takes an object from the pool and puts it there, before it is switched on.</summary>
    public T Create(Vector3 position, Quaternion rotation)
    {
        T item = Take();
        item.Transform.SetPose(position, rotation);
        item.Object.IsActive = true;
        return item;
    }

    public T Create(Vector3 position, Quaternion rotation, SceneObject? parent)
    {
        T item = Take();
        item.Object.SetParent(parent);
        item.Transform.SetPose(position, rotation);
        item.Object.IsActive = true;
        return item;
    }

    SceneObject IPool.Create() => Create().Object;

    /// <summary>Gives an object back. Objects destroyed meanwhile are ignored.</summary>
    public void Release(T? component)
    {
        if (component.Exists())
            Release(component.Object);
    }

    public void Release(SceneObject sceneObject)
    {
        if (!_hash.TryGetValue(sceneObject, out Instance? instance))
        {
            Log.Error("the object was not created through this pool");
            return;
        }
        // An object given back twice would later have two owners.
        if (instance.IsIdle)
            return;
        _counter--;
        instance.IsIdle = true;
        sceneObject.IsActive = false;
        Tween.KillBelow(sceneObject);
        _queue.Enqueue(instance.Component);
    }

    /// <summary>Takes all objects back.</summary>
    public void Reset()
    {
        foreach (T item in _items)
            Release(item);
    }

    /// <summary>Destroys the unused objects. Those in use stay.</summary>
    public void Destroy()
    {
        while (_queue.TryDequeue(out T? item))
            item.Object.Destroy();
    }

    private T Take()
    {
        T item = TakeIdle() ?? Instantiate();
        if (++_counter == AlertCounter)
            Log.Error($"pool size exceeded {AlertCounter} - [{item.Name}]");
        _hash[item.Object].IsIdle = false;
        return item;
    }

    private T? TakeIdle()
    {
        while (_queue.TryDequeue(out T? item))
        {
            // An unused object can have been destroyed together with its parent, for example with a sector.
            if (item.Exists())
                return item;
        }
        return null;
    }

    private T Instantiate()
    {
        T item = Template.Make(() => _template(_root));
        item.Object.IsActive = false;
        _hash.Add(item.Object, new Instance(item));
        _items.Add(item);
        item.Get<PoolAutoRelease>()?.Setup(this);
        return item;
    }

    /// <summary>An object of the pool, in use or not.</summary>
    private sealed class Instance(T component)
    {
        public T Component { get; } = component;

        public bool IsIdle { get; set; } = true;
    }
}
