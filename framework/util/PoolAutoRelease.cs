using Engine;

namespace Core.Util;

/// <summary>Sends a pooled object back after a fixed time of the game.</summary>
public sealed class PoolAutoRelease : Component
{
    private IPool? _pool;
    private float _timer;

    public float Seconds { get; set; } = 3;

    public void Setup(IPool pool) => _pool = pool;

    /// <summary>Without a pool only the component goes; the object stays.</summary>
    public void Release()
    {
        _timer = 0;
        if (_pool != null)
            _pool.Release(Object);
        else
            Destroy();
    }

    protected override void OnEnabled() => _timer = 0;

    protected override void OnUpdated()
    {
        _timer += Time.Delta;
        if (Seconds <= _timer)
            Release();
    }
}
