using System.Numerics;
using Core;
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>Lets numbers fly off the kart; what comes quickly one after the other adds up in one. They belong to the ride and stand still while it is paused.</summary>
public abstract class PlayerNumberWidget : Component
{
    private const int PreloadSize = 5;

    /// <summary>Seconds in which a number still grows.</summary>
    private const float SumTime = 0.5f;

    private readonly EventObserver<HeroRewindEvent> _rewindObserver = new();
    private Pool<PlayerNumberItem> _pool = null!;
    private PlayerNumberItem? _newest;

    /// <summary>Makes one number.</summary>
    public Func<SceneObject?, PlayerNumberItem> Template { get; set; } = null!;

    /// <summary>Where they start.</summary>
    public RectTransform Target { get; set; } = null!;

    /// <summary>Seconds that a number lives.</summary>
    public float Time { get; set; } = 1;

    // Ways in parts of the screen's width.
    public float MoveDistanceMin { get; set; } = 0.4f;

    public float MoveDistanceMax { get; set; } = 0.55f;

    public float OffsetDistance { get; set; } = 0.1f;

    public Color ColorA { get; set; } = Color.White;

    public Color ColorB { get; set; } = Color.White;

    protected abstract Vector2 PickDirection();

    protected override void OnCreated() => _pool = new Pool<PlayerNumberItem>(Template, PreloadSize, Object);

    protected override void OnEnabled() => _rewindObserver.Subscribe(OnRewind);

    protected override void OnDisabled() => _rewindObserver.Unsubscribe();

    protected void Show(int value)
    {
        if (_newest is { Age: < SumTime })
        {
            _newest.Add(value);
            return;
        }
        Vector2 way = PickDirection() * Screen.Width, origin = Target.ScreenPosition;
        _newest = _pool.Create();
        _newest.Fly(_pool, value, Time,
            (origin + way * OffsetDistance, origin + way * Chance.Show.Range(MoveDistanceMin, MoveDistanceMax)), (ColorA, ColorB));
    }

    /// <summary>The kart stands elsewhere now, and the ride waits: they would hang over the road.</summary>
    private void OnRewind(HeroRewindEvent e)
    {
        _pool.Reset();
        _newest = null;
    }
}
