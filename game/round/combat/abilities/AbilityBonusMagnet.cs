using Core.Client.Context;
using Engine.Drawing;
using Game.Client.Ability;
using Game.Client.Round.Effects;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>The effect of a magnet: collects everything around the kart and the gems left behind on the road.</summary>
public sealed class AbilityBonusMagnet : AbilityBonusBase
{
    private AbilityBonusMagnetConfig _config = new();
    private SectorBuffer _sectorBuffer = null!;
    private ParticlesVisual _particle = null!;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        _config = context.GetAbilityConfigStorage().GetMagnetConfig(level);
        _sectorBuffer = context.Get<LevelModule>()!.Buffer;
    }

    public void Invoke()
    {
        _particle.Restart();
        Kart.Collectables.Scan(_config.Radius, _config.IsAllCollectables == 1, false);
        _sectorBuffer.AddBonus(_config);
        foreach ((CollectableType type, int count) in _sectorBuffer.SavedCollectables)
        {
            if (type.IsExperience())
                Kart.ExperienceBuffer.Schedule(type, count);
        }
        _sectorBuffer.Reset();
        Kart.ExperienceBuffer.Collect();
    }

    protected override void OnCreated() => _particle = Object.Add<ParticlesVisual>(particle => particle.Effect = RoadEffects.Magnet);
}
