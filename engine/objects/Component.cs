namespace Engine;

/// <summary>
/// A part of an object. Created once, after the whole template stands and its fields are filled, before whoever asked
/// for it gets it; for inactive objects too. Enabled and disabled follow real changes of activity in the hierarchy.
/// </summary>
public abstract class Component : ILiving
{
    private bool _isEnabled = true;
    private CancellationTokenSource? _life;

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    public string Name => Object.Name;

    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own switch.</summary>
    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            FollowActivity();
        }
    }

    /// <summary>Switched on, and its object active in the hierarchy.</summary>
    public bool IsActiveAndEnabled => _isEnabled && !IsDestroyed && Object.IsActiveInHierarchy;

    /// <summary>Ends when the component is destroyed.</summary>
    public CancellationToken Life
    {
        get
        {
            if (IsDestroyed)
                return new CancellationToken(true);
            return (_life ??= new CancellationTokenSource()).Token;
        }
    }

    internal bool IsCreated { get; private set; }

    internal bool IsRunning { get; private set; }

    internal bool IsStarted { get; set; }

    public T? Get<T>() where T : class => Object.Get<T>();

    public T Add<T>() where T : Component, new() => Object.Add<T>();

    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Halt();
        End();
        Object.Remove(this);
    }

    protected internal virtual void OnCreated()
    {
    }

    protected internal virtual void OnEnabled()
    {
    }

    /// <summary>Before its first update.</summary>
    protected internal virtual void OnStarted()
    {
    }

    protected internal virtual void OnUpdated()
    {
    }

    protected internal virtual void OnLateUpdated()
    {
    }

    protected internal virtual void OnFixedUpdated()
    {
    }

    protected internal virtual void OnDisabled()
    {
    }

    protected internal virtual void OnDestroyed()
    {
    }

    internal void Attach(SceneObject owner) => Object = owner;

    internal void Create()
    {
        if (IsCreated || IsDestroyed)
            return;
        IsCreated = true;
        Guard(static component => component.OnCreated());
        if (Object.IsDestroyed)
        {
            End();
            return;
        }
        ComponentLoop.Add(this);
        FollowActivity();
    }

    /// <summary>Brings "enabled" in line with the hierarchy.</summary>
    internal void FollowActivity()
    {
        if (!IsCreated || IsDestroyed)
            return;
        bool run = IsActiveAndEnabled;
        if (run == IsRunning)
            return;
        IsRunning = run;
        Guard(run ? static component => component.OnEnabled() : static component => component.OnDisabled());
    }

    internal void Halt()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Guard(static component => component.OnDisabled());
    }

    internal void End()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        if (IsCreated)
            Guard(static component => component.OnDestroyed());
        _life?.Cancel();
    }

    /// <summary>An error in one callback is logged and the frame goes on. Switching things on and off allocates nothing.</summary>
    private void Guard(Action<Component> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
