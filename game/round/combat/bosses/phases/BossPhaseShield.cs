using Core.Client.Context;
using Game.Client.Boss;

namespace Game.Client.Round.Boss;

/// <summary>The boss raises its shield, and may wait until the shield is gone.</summary>
public sealed class BossPhaseShield : BossPhaseBase
{
    [FromContext] private readonly AudioModule _audioModule = null!;

    private BossBehaviour _behaviour = null!;
    private bool _isComplete, _isWait;

    public override bool IsComplete => _isComplete;

    public override void Setup(IClientContext context, BossBehaviour behaviour) => _behaviour = behaviour;

    public override void Enable(BossAbilityConfig config)
    {
        _isWait = config.IsWait;
        _audioModule.SimplePlay(AudioType.BossShield);
        _behaviour.Shield.AddShield(config);
    }

    /// <summary>In the first call the shield isn't active yet; it is from the end of that frame on.</summary>
    public override void Simulate(float dt) => _isComplete = !_isWait || !_behaviour.Shield.IsShield;

    public override void Reset() => _isComplete = false;
}
