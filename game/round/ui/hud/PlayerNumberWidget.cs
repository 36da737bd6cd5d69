using System.Numerics;
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>Lets numbers fly off the kart. They belong to the ride and stand still while it is paused.</summary>
public abstract class PlayerNumberWidget : Component
{
    private const int PreloadSize = 5;

    private Pool<PlayerNumberItem> _pool = null!;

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

    protected async Task Show(int value)
    {
        PlayerNumberItem item = _pool.Create();
        item.Set(value);
        Vector2 way = PickDirection() * Screen.Width, origin = Target.ScreenPosition;
        Vector2 from = origin + way * OffsetDistance, to = origin + way * Chance.Show.Range(MoveDistanceMin, MoveDistanceMax);
        item.Show(0, from, to, ColorA, ColorB);
        await Tween.Value(0, 1, Time, t => item.Show(t, from, to, ColorA, ColorB)).Ease(Ease.Linear).Of(item).ToTask(Life);
        _pool.Release(item);
    }
}
