/*
 * Tweens an element between two uneven scales, both relative to the one it had when created.
 * Unless Sleep is set, the base repeats Move without a rest and without waiting for other
 * elements.
 */
using System.Numerics;
using Engine;

namespace Game.Client.UI;

/// <summary>Stretches an element sideways and upwards in turn, like jelly. Stands still in pauses.</summary>
public sealed class UIPulseElement : AttentionElement
{
    private float _originScale;

    public UIPulseElement() => AutoPlay = true;

    public Ease EaseA { get; set; } = Ease.InOutSine;

    public Ease EaseB { get; set; } = Ease.InOutSine;

    public Vector2 ScaleA { get; set; } = new(0.95f, 1.05f);

    public Vector2 ScaleB { get; set; } = new(1.05f, 0.95f);

    public float Time { get; set; } = 1;

    public override void Stop()
    {
        base.Stop();
        Thing.Scale = _originScale;
    }

    /// <summary>
    /// Has to run before the first Stop, which Play calls too; until then the remembered scale is
    /// 0, and Stop would shrink the element to nothing.
    /// </summary>
    protected override void OnCreated() => _originScale = Thing.Scale;

    protected override async Task Move(CancellationToken token)
    {
        await Swell(ScaleA, EaseA);
        await Swell(ScaleB, EaseB);

        // With an original scale of 0.8, the default ScaleA leads to 0.76 by 0.84.
        Task Swell(Vector2 scale, Ease ease) => Tween.To(() => Transform.LocalScale, value => Transform.LocalScale = value,
            new Vector3(scale * _originScale, 1), Time).Ease(ease).Of(Thing).ToTask(token);
    }
}
