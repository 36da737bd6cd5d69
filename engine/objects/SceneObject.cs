using System.Numerics;

namespace Engine;

/// <summary>An object in a scene, with a position, components and child objects.</summary>
public class SceneObject : ILiving
{
    private readonly List<Component> _components = [];
    private bool _isActive = true;

    /// <summary>Creates an object. Without a parent it belongs to the scene that was loaded first.</summary>
    public SceneObject(string name, SceneObject? parent = null) : this(name, parent, parent == null ? Scenes.Current : null)
    {
    }

    public SceneObject(string name, Scene scene) : this(name, null, scene)
    {
    }

    private SceneObject(string name, SceneObject? parent, Scene? scene)
    {
        Name = name;
        Transform = MakeTransform();
        if (parent is { IsDestroyed: true })
        {
            // The parent has been destroyed already, so destroy the new object too: nothing else would remove it.
            Parent = parent;
            IsDestroyed = true;
            return;
        }
        IsActiveInHierarchy = true;
        if (parent != null)
        {
            Parent = parent;
            parent.ChildList.Add(this);
            Layer = parent.Layer;
            IsActiveInHierarchy = parent.IsActiveInHierarchy;
            parent.OnChildrenChanged();
        }
        else
        {
            Scene = scene;
            scene?.RootList.Add(this);
        }
        Count++;
    }

    /// <summary>The number of existing objects.</summary>
    public static int Count { get; private set; }

    public string Name { get; set; }

    public Transform Transform { get; }

    /// <summary>The index of the physics layer. New children get the same one.</summary>
    public int Layer { get; set; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => ChildList;

    public IReadOnlyList<Component> Components => _components;

    public bool IsDestroyed { get; private set; }

    /// <summary>Whether the object itself is switched on.</summary>
    public bool IsActive
    {
        get => _isActive;
        set
        {
            if (_isActive == value || IsDestroyed)
                return;
            _isActive = value;
            RefreshActivity();
            Parent?.OnChildrenChanged();
        }
    }

    public bool IsActiveInHierarchy { get; private set; }

    public Scene? Scene
    {
        get => Parent == null ? field : Parent.Scene;
        private set;
    }

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
                return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.OnChildrenChanged();
        }
    }

    internal List<SceneObject> ChildList { get; } = [];

    internal List<Component> ComponentList => _components;

    private List<SceneObject>? Siblings => Parent?.ChildList ?? Scene?.RootList;

    /// <summary>
    /// Adds a component and creates it at once, except inside a template. Fields that it needs for that are set in <paramref
    /// name="fill"/>.
    /// </summary>
    public T Add<T>(Action<T>? fill = null) where T : Component, new()
    {
        var component = new T();
        component.Attach(this);
        _components.Add(component);
        fill?.Invoke(component);
        Template.Created(component);
        return component;
    }

    /// <summary>The first component of a type on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    /// <summary>The first component of a type on this object or its nearest ancestor that has one.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (SceneObject? at = this; at != null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>
    /// Fills the list with all components of a type on this object and below it. Inactive objects are skipped unless requested.
    /// </summary>
    public void GetInChildren<T>(List<T> results, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActiveInHierarchy)
            return;
        foreach (Component component in _components)
        {
            if (component is T found)
                results.Add(found);
        }
        foreach (SceneObject child in ChildList)
            child.GetInChildren(results, includeInactive);
    }

    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActiveInHierarchy)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (SceneObject child in ChildList)
        {
            if (child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first object with this name anywhere below this one.</summary>
    public SceneObject? Find(string name)
    {
        foreach (SceneObject child in ChildList)
        {
            if (child.Name == name)
                return child;
            if (child.Find(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Moves the object to another parent; without one, to the top level of the current scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (parent == Parent || IsDestroyed)
            return;
        if (parent is { IsDestroyed: true })
        {
            Destroy();
            return;
        }
        (Vector3 position, Quaternion rotation) = (Transform.Position, Transform.Rotation);
        Siblings?.Remove(this);
        Parent?.OnChildrenChanged();
        Parent = parent;
        if (parent != null)
        {
            Scene = null;
            parent.ChildList.Add(this);
        }
        else
        {
            Scene = Scenes.Current;
            Scene?.RootList.Add(this);
        }
        Transform.MarkMoved();
        if (keepWorldPose)
            Transform.SetPose(position, rotation);
        OnParentChanged();
        parent?.OnChildrenChanged();
        RefreshActivity();
    }

    /// <summary>Keeps the object when scenes are unloaded.</summary>
    public void KeepForever()
    {
        if (Parent != null)
            throw new InvalidOperationException($"{Name} has a parent; only a root can outlive its scene");
        Siblings?.Remove(this);
        Scene = Scenes.Persistent;
        Scene.RootList.Add(this);
    }

    /// <summary>Destroys the object at once, with its children and components.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        StopAll();
        Siblings?.Remove(this);
        SceneObject? parent = Parent;
        EndAll();
        parent?.OnChildrenChanged();
    }

    public override string ToString() => Name;

    internal void Remove(Component component) => _components.Remove(component);

    protected virtual Transform MakeTransform() => new(this);

    /// <summary>Called when a child was added, removed, moved in the order, or switched on or off.</summary>
    protected virtual void OnChildrenChanged()
    {
    }

    protected virtual void OnParentChanged()
    {
    }

    private void StopAll()
    {
        for (int i = 0; i < _components.Count; i++)
            _components[i].Halt();
        for (int i = 0; i < ChildList.Count; i++)
            ChildList[i].StopAll();
    }

    private void EndAll()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        IsActiveInHierarchy = false;
        Count--;
        for (int i = 0; i < _components.Count; i++)
            _components[i].End();
        for (int i = 0; i < ChildList.Count; i++)
            ChildList[i].EndAll();
    }

    private void RefreshActivity()
    {
        bool active = _isActive && (Parent?.IsActiveInHierarchy ?? true);
        if (active == IsActiveInHierarchy)
            return;
        IsActiveInHierarchy = active;
        for (int i = 0; i < _components.Count; i++)
            _components[i].FollowActivity();
        for (int i = 0; i < ChildList.Count; i++)
            ChildList[i].RefreshActivity();
    }
}
