/*
 * Fills a sector with experience pickups and one group of enemies, but only if its config marks it
 * as a tutorial. Setup has to run before Enable, as it stores the sector, context and settings
 * that the spawn methods read. Enable places the pickups at once, then starts the enemy spawn and
 * returns a finished task.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Presets;

namespace Game.Client.Round.Level;

/// <summary>Gems and a few enemies on the first road of a new player.</summary>
public sealed class SectorTutorial : SectorElement
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    private SectorBehaviour _behaviour = null!;
    private IClientContext _context = null!;
    private CommonConfig.TutorialConfig _tutorialConfig = null!;

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
        _behaviour = behaviour;
        _context = context;
        _tutorialConfig = context.GetCommonConfig().Tutorial;
    }

    public override Task Enable(bool isLoading)
    {
        if (_behaviour.Config.IsTutorial)
        {
            SpawnTutorialExperiences();
            // Not awaited, so the task from Enable is complete even if the enemies are still being
            // spawned.
            SpawnEnemies().Forget();
        }
        return Task.CompletedTask;
    }

    public void SpawnTutorialExperiences()
    {
        float[] chances =
        [
            _tutorialConfig.RoundChunkExperienceChanceCommon, _tutorialConfig.RoundChunkExperienceChanceRare,
            _tutorialConfig.RoundChunkExperienceChanceEpic,
        ];
        for (int i = 0; i < _tutorialConfig.RoundChunkExperienceCount; i++)
        {
            // With 3 lines the pick runs from 0 to 2.5, fractions included, so it isn't bound to
            // whole lines.
            float line = Chance.Range(0, _behaviour.Lines - 0.5f), time = Chance.Range(0f, 1f);
            (Vector3 position, _) = _levelModule.GetLinePosition(line, time, _behaviour, true);
            _behaviour.Collectables.SpawnExperience(position, null, chances);
        }
    }

    public async Task SpawnEnemies()
    {
        if (_tutorialConfig.RoundChunkEnemyCount <= 0 || string.IsNullOrEmpty(_tutorialConfig.RoundChunkEnemyPreset))
            return;
        PresetEnemyConfig preset = _context.GetPresetsConfigStorage().GetEnemyConfig(_tutorialConfig.RoundChunkEnemyPreset);
        await _behaviour.Enemies.ProcessSpawn(
            new Dictionary<PresetEnemyConfig, int> { [preset] = _tutorialConfig.RoundChunkEnemyCount }, isLoading: true);
    }
}
