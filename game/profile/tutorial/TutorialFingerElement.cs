/*
 * Runs an endless tapping animation for as long as the component is enabled. Build creates the two
 * pictures and has to come before Play, which moves them. OnEnabled starts Play with a fresh
 * token, and since the loop has no exit of its own, it ends only through that token, which
 * OnDisabled cancels.
 */
using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Tutorial;

/// <summary>An animated finger that repeatedly taps on the middle of its object.</summary>
public sealed class TutorialFingerElement : Component
{
    private static readonly Vector2 Lifted = new(46, -58);

    private readonly Restartable _animation = new();
    private Picture _hand = null!;
    private Picture _ripple = null!;

    internal void Build() => ((UIObject)Object).Content.Add(
    [
        _ripple = new Picture(Art.Surface("ripple"), 240),
        _hand = new Picture("finger", 300) { Anchor = Anchor.Center.By(0.46f, 0.9f), Angle = 48 },
    ]);

    protected override void OnEnabled() => Play(_animation.Restart(Life)).Forget();

    protected override void OnDisabled() => _animation.Cancel();

    private async Task Play(CancellationToken token)
    {
        // A cancelled run can stop anywhere, so each start puts both pictures back.
        _hand.Position = Lifted;
        _ripple.Image.Alpha = 0;
        while (true)
        {
            await _hand.MoveTo(Vector2.Zero, 0.3f).Ease(Ease.InQuad).Real().ToTask(token);
            _ripple.Scale = 0.35f;
            _ripple.Image.Alpha = 1;
            // Not awaited, so the ripple spreads while the finger lifts. Its 0.6 s end before the
            // next touch, 1.05 s later (0.1 + 0.4 + 0.25 + 0.3).
            _ripple.ScaleTo(1, 0.6f).Real().ToTask(token).Forget();
            _ripple.Image.FadeTo(0, 0.6f).Ease(Ease.InQuad).Real().ToTask(token).Forget();
            await Wait.RealSeconds(0.1f, token);
            await _hand.MoveTo(Lifted, 0.4f).Real().ToTask(token);
            await Wait.RealSeconds(0.25f, token);
        }
    }
}
