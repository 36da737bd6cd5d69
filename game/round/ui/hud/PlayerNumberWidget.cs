using System.Numerics;
using Core;
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>
/// Lets numbers fly off the kart. Changes that follow each other quickly are added up in one number. The numbers stand still in
/// pauses.
/// </summary>
public abstract class PlayerNumberWidget : Component
{
    private const int PreloadSize = 5;

    /// <summary>Seconds for which further changes are added to the number.</summary>
    private const float SumTime = 0.5f;

    private readonly EventObserver<HeroRewindEvent> _rewindObserver = new();
    private Pool<PlayerNumberItem> _pool = null!;
    private PlayerNumberItem? _newest;

    /// <summary>Creates one number.</summary>
    public Func<SceneObject?, PlayerNumberItem> Template { get; set; } = null!;

    /// <summary>The place where numbers start.</summary>
    public RectTransform Target { get; set; } = null!;

    /// <summary>Seconds for which a number is visible.</summary>
    public float Time { get; set; } = 1;

    // How far the numbers fly, as a part of the screen's width.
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

    /// <summary>The kart has been put elsewhere: the numbers would be in wrong places.</summary>
    private void OnRewind(HeroRewindEvent e)
    {
        _pool.Reset();
        _newest = null;
    }
}
