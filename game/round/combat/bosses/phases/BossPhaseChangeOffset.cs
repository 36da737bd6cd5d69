using Engine;
using Game.Client.Boss;

namespace Game.Client.Round.Boss;

/// <summary>The boss comes nearer to the kart or moves further ahead.</summary>
public sealed class BossPhaseChangeOffset : BossPhaseTimed
{
    private float _initOffset, _endOffset;

    public override void Enable(BossAbilityConfig config)
    {
        base.Enable(config);
        (_initOffset, _endOffset) = (Behaviour.Phase.HeroOffset, Chance.Range(config.DistanceMin, config.DistanceMax));
    }

    protected override void Move(float t) => Behaviour.Phase.SetHeroOffset(Maths.Lerp(_initOffset, _endOffset, t));
}
