/*
 * Raises and enlarges an element while tilting it to both sides, then brings it back;
 * AttentionElement repeats this. Move starts the scaling and rising without waiting for them and
 * awaits only the turns, which therefore set the pace. Stop puts everything back at once.
 */
using System.Numerics;
using Core.Client.UI;
using Engine;

namespace Game.Client.UI;

/// <summary>Lets an element rise and wiggle to attract attention, then rest for a while.</summary>
public sealed class UIItemBait01Animation : AttentionElement
{
    private Vector2? _rest;

    public UIItemBait01Animation() => Sleep = 1.5f;

    public Ease Ease { get; set; } = Ease.InOutSine;

    public float Angle { get; set; } = 10;

    public float Time { get; set; } = 0.125f;

    public float Scale { get; set; } = 1.1f;

    /// <summary>How far it rises, in canvas units.</summary>
    public float Up { get; set; } = 20;

    public override void Stop()
    {
        base.Stop();
        Thing.Scale = 1;
        if (_rest is { } rest)
            Thing.Position = rest;
        _rest = null;
    }

    protected override async Task Move(CancellationToken token)
    {
        // Kept across repeats until Stop, so that a position read during a movement doesn't become
        // the resting place.
        Vector2 rest = _rest ??= Thing.Position;
        // Runs beside the two turns: at the default Time it takes 0.2375 seconds and the turns
        // 0.25, so the element is up before it starts to sink.
        Thing.ScaleTo(Scale, Time * 1.9f).Ease(Ease).Real().ToTask(token).Forget();
        Thing.MoveTo(rest + new Vector2(0, Up), Time * 1.9f).Ease(Ease).Real().ToTask(token).Forget();
        await Turn(-Angle);
        await Turn(Angle);
        Thing.ScaleTo(1, Time * 2).Ease(Ease).Real().ToTask(token).Forget();
        Thing.MoveTo(rest, Time * 1.9f).Ease(Ease).Real().ToTask(token).Forget();
        await Turn(-Angle);
        await Turn(0);

        Task Turn(float angle) => Thing.TurnTo(angle, Time).Ease(Ease).Real().ToTask(token);
    }
}
