using Engine;

namespace Core.Util;

/// <summary>Gives its object back to the pool after a fixed time.</summary>
public sealed class PoolAutoRelease : Component
{
    private IPool? _pool;
    private float _timer;

    public float Seconds { get; set; } = 3;

    public void Setup(IPool pool) => _pool = pool;

    /// <summary>Gives the object back. Without a pool only this component is removed.</summary>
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
