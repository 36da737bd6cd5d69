namespace Engine;

/// <summary>
/// Base of everything that gives an object a behaviour or a look. A component is created when its whole template has been built,
/// also on inactive objects. The methods below are called when it is created, switched on or off, updated and destroyed.
/// </summary>
public abstract class Component : ILiving
{
    private bool _isEnabled = true;
    private CancellationTokenSource? _life;

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    public string Name => Object.Name;

    public bool IsDestroyed { get; private set; }

    /// <summary>Whether the component itself is switched on.</summary>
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

    /// <summary>Whether the component is switched on and its object is active.</summary>
    public bool IsActiveAndEnabled => _isEnabled && !IsDestroyed && Object.IsActiveInHierarchy;

    /// <summary>A token that is cancelled when the component is destroyed.</summary>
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

    /// <summary>Called once, before the first update.</summary>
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

    /// <summary>Calls OnEnabled or OnDisabled if the activity has changed.</summary>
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

    /// <summary>Calls a method. An exception is logged, and the frame goes on.</summary>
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
