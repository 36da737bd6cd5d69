using Core.Util;
using Engine;

namespace Game.Client.Round.Weapon;

/// <summary>The marks on the road below the guns' targets, one for each gun.</summary>
public sealed class TargetMarkersBehaviour : Component
{
    private const int PreloadSize = 10;

    private readonly Dictionary<object, TargetMarker> _bindings = [];
    private Pool<TargetMarker> _pool = null!;
    private KartBehaviour? _kartBehaviour;
    private bool _lastKartState = true;

    public void Setup(KartBehaviour kart)
    {
        _kartBehaviour = kart;
        _lastKartState = true;
    }

    public void UpdateMarker(object? owner, ITarget target)
    {
        if (owner == null)
            return;
        if (!_bindings.TryGetValue(owner, out TargetMarker? marker))
            _bindings.Add(owner, marker = _pool.Create());
        marker.Target = target;
    }

    /// <summary>Hides the marks of a target that no longer exists. The guns keep their marks for the next one.</summary>
    public void ReleaseMarker(ITarget target)
    {
        foreach (TargetMarker marker in _bindings.Values)
        {
            if (marker.Target == target)
                marker.Target = null;
        }
    }

    /// <summary>Removes the mark of a gun that no longer exists.</summary>
    public void ReleaseOwner(object owner)
    {
        if (_bindings.Remove(owner, out TargetMarker? marker))
            Release(marker);
    }

    protected override void OnCreated() =>
        _pool = new Pool<TargetMarker>(parent => new SceneObject("target_marker", parent).Add<TargetMarker>(), PreloadSize);

    protected override void OnLateUpdated()
    {
        if (!_kartBehaviour.Exists() || _kartBehaviour.Hero.IsAlive == _lastKartState)
            return;
        _lastKartState = !_lastKartState;
        if (_lastKartState)
            return;
        foreach (TargetMarker marker in _bindings.Values)
            Release(marker);
        _bindings.Clear();
    }

    private void Release(TargetMarker marker)
    {
        marker.Target = null;
        _pool.Release(marker);
    }
}
