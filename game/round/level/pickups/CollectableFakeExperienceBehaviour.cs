/*
 * Flies a gem from where it stands to the kart within a short random time, then reports back
 * through the callback. Setup starts each flight and must run after the object has been placed,
 * because it takes the current position as the start; OnUpdated idles while no callback is set.
 */
using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>A gem that flies in from behind the kart, for each one left on the road that a magnet brings back.</summary>
public sealed class CollectableFakeExperienceBehaviour : Component
{
    private const float AnimationTimeMin = 0.3f;
    private const float AnimationTimeMax = 0.5f;

    private float _currentTime;
    private float _animationTime;
    private Vector3 _startPosition;
    private KartBehaviour _kart = null!;
    private Action<CollectableFakeExperienceBehaviour>? _callback;

    public CollectableType Type { get; private set; }

    public PickupVisual Visual { get; set; } = null!;

    /// <param name="callback">Called once, when it has arrived.</param>
    public void Setup(CollectableType type, KartBehaviour kart, Action<CollectableFakeExperienceBehaviour> callback)
    {
        Type = type;
        _kart = kart;
        _callback = callback;
        _startPosition = Transform.Position;
        _currentTime = 0;
        _animationTime = Chance.Range(AnimationTimeMin, AnimationTimeMax);
        Visual.Show(type);
        Visual.Leave();
    }

    protected override void OnUpdated()
    {
        if (_callback == null)
            return;
        _currentTime += Time.Delta;
        float t = Maths.Clamp01(_currentTime / _animationTime);
        // The kart's position is read anew each frame, so the gem still meets a moving kart: 0.2 s
        // into a 0.4 s flight it is halfway to where the kart is now.
        Transform.Position = Maths.Lerp(_startPosition, _kart.Transform.Position, t);
        if (t < 1)
            return;
        Action<CollectableFakeExperienceBehaviour> callback = _callback;
        // Cleared before the call, so that a callback that runs Setup again doesn't lose its new
        // flight.
        _callback = null;
        callback(this);
    }
}
