/*
 * Counts up the time of a phase and hands an eased progress to Move, which subclasses override to
 * act on it. Simulate does nothing until Enable has supplied a config, and each Enable restarts
 * the count.
 */
using Core.Client.Context;
using Engine;
using Game.Client.Boss;

namespace Game.Client.Round.Boss;

/// <summary>A phase that lasts the time its config says.</summary>
public abstract class BossPhaseTimed : BossPhaseBase
{
    private float _timer;
    private bool _isComplete;

    public override bool IsComplete => _isComplete;

    protected BossBehaviour Behaviour { get; private set; } = null!;

    protected BossAbilityConfig? Config { get; private set; }

    public override void Setup(IClientContext context, BossBehaviour behaviour) => Behaviour = behaviour;

    public override void Enable(BossAbilityConfig config) => (Config, _timer, _isComplete) = (config, 0, false);

    public override void Reset() => (_timer, _isComplete) = (0, false);

    public override void Simulate(float dt)
    {
        if (Config == null)
            return;
        _timer += dt;
        _isComplete = _timer >= Config.Time;
        // A finished phase passes exactly 1, so it ends on its target. With a Time of 2, half a
        // second gives about 0.15; a Time of zero finishes in the first call, before the division.
        Move(_isComplete ? 1 : Maths.Clamp01(EaseInOutSine(Maths.Clamp01(_timer / Config.Time))));
    }

    /// <param name="t">The finished part of the phase, 0 to 1.</param>
    protected virtual void Move(float t)
    {
    }
}
