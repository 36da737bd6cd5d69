/*
 * Carries out a magnet pickup in Invoke: the kart scans for collectables with the level's radius,
 * the sector buffer takes the bonus, and the experience it has saved goes to the kart's
 * ExperienceBuffer. Setup has to read the level's config before.
 */
using Core.Client.Context;
using Engine.Drawing;
using Game.Client.Ability;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>The effect of a magnet: collects everything around the kart and the gems left behind on the road.</summary>
public sealed class AbilityBonusMagnet : AbilityBonusBase
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    private AbilityBonusMagnetConfig _config = new();
    private ParticlesVisual _particle = null!;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        _config = context.GetAbilityConfigStorage().GetMagnetConfig(level);
    }

    public void Invoke()
    {
        SectorBuffer buffer = _levelModule.Buffer;
        _particle.Restart();
        // The config holds a flag as a number; only 1 counts as true.
        Kart.Collectables.Scan(_config.Radius, _config.IsAllCollectables == 1, false);
        buffer.AddBonus(_config);
        // Only experience is scheduled here, other types are passed over. The buffer's Reset has
        // to wait until this loop has read SavedCollectables.
        foreach ((CollectableType type, int count) in buffer.SavedCollectables)
        {
            if (type.IsExperience())
                Kart.ExperienceBuffer.Schedule(type, count);
        }
        buffer.Reset();
        Kart.ExperienceBuffer.Collect();
    }

    protected override void OnCreated() => _particle = Object.Add<ParticlesVisual>(particle => particle.Effect = KartEffects.Magnet);
}
