/*
 * Turns a name into something on the road and spawns it in the current sector or the next one.
 * Spawn tries the kinds in a fixed order, from the three fixed words through pickups, enemies and
 * bosses to obstacle masks, and the first match ends the search. SpawnCrowd knows only enemies and
 * scatters them over the lines. Without a loaded ride and a current sector, or with an unknown
 * name, both answer with a bad CommandResult instead of throwing.
 */
using System.Numerics;
using Core.Util;
using Engine;
using Game.Client;
using Game.Client.Presets;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Level;

namespace Driver;

/// <summary>Puts enemies, obstacles, pickups and bosses onto the road ahead of the kart.</summary>
public static class Spawning
{
    /// <param name="name">
    /// A mask like "X-x", a pickup like "coins_01", an enemy like "walker_desert", a boss like "boss_buggy", or "mine", "puddle",
    /// "explosion".
    /// </param>
    public static CommandResult Spawn(string name, float ahead)
    {
        if (Application.Instance?.LocalContext is not RoundContext { IsLoaded: true } round
            || round.Get<LevelModule>()!.CurrentSector is not { } sector)
        {
            return CommandResult.Bad("there is no ride");
        }
        LevelModule level = round.Get<LevelModule>()!;
        float time = sector.Player!.GetCombinedTime(level.PlayerData.SectorDistance + ahead);
        // A time above 1 lies beyond this sector, so the place moves into the next one: 1.25
        // becomes 0.25 there. If there is no other sector, both values stay as they are.
        if (time > 1 && sector.GetNextOrCurrent() is var next && next != sector)
            (sector, time) = (next, time - 1);
        (Vector3 position, Quaternion rotation) = level.GetLinePosition((sector.Lines - 1) / 2f, time, sector, true);
        float radius = sector.LineWidth / 2;
        switch (name)
        {
            case "mine":
                sector.Obstacles.SpawnMine(position, radius, 10);
                return CommandResult.Good();
            case "puddle":
                sector.Obstacles.SpawnWetPuddleSimple(position, radius, 5, 1);
                return CommandResult.Good();
            case "explosion":
                sector.Obstacles.SpawnVisualExplosion(position, radius);
                return CommandResult.Good();
        }
        foreach (CollectableType type in Enum.GetValues<CollectableType>())
        {
            if (type == CollectableType.None || type.GetJsonProperty() != name)
                continue;
            sector.Collectables.SpawnCollectable(position, type, null);
            return CommandResult.Good();
        }
        if (FindEnemy(round, name) is { } enemy)
        {
            sector.Enemies.Spawn(enemy, position)?.Rotate(rotation);
            return CommandResult.Good();
        }
        // BossModule gets only the name, so the place worked out above has no effect on a boss.
        if (name.StartsWith("boss_", StringComparison.Ordinal))
            return round.Get<BossModule>()!.Call(name) ? CommandResult.Good() : CommandResult.Bad($"there is no boss \"{name}\"");
        // What is left must be a mask, with at most one letter for each line of the sector: on
        // three lines "X-x" passes and "X-xx" is refused.
        if (name.Length > sector.Lines || name.Any(letter => !"XxRrOG-_".Contains(letter)))
            return CommandResult.Bad($"nothing is called \"{name}\"");
        sector.Obstacles.Spawn(name, time);
        return CommandResult.Good();
    }

    /// <summary>Spreads many enemies of a kind over the road around a place ahead.</summary>
    public static CommandResult SpawnCrowd(string name, float ahead, int count)
    {
        if (Application.Instance?.LocalContext is not RoundContext { IsLoaded: true } round
            || round.Get<LevelModule>()!.CurrentSector is not { } sector)
        {
            return CommandResult.Bad("there is no ride");
        }
        if (FindEnemy(round, name) is not { } enemy)
            return CommandResult.Bad($"there is no enemy \"{name}\"");
        LevelModule level = round.Get<LevelModule>()!;
        for (int i = 0; i < count; i++)
        {
            // Each enemy is placed 0.6 further ahead than the one before, so ten of them reach
            // from ahead to ahead + 5.4. Lines count from 0, so the random range lets an enemy
            // stray up to 0.2 of a line beyond the middle of the outermost lines.
            Vector3 place = level.GetNextPositionOffset(ahead + i * 0.6f, isCast: false);
            (Vector3 position, _) = level.GetLinePosition(
                Chance.Range(-0.2f, sector.Lines - 0.8f), place, level.GetClosestCombinedRotation(place), sector, true);
            sector.Enemies.Spawn(enemy, position);
        }
        return CommandResult.Good();
    }

    private static PresetEnemyConfig? FindEnemy(RoundContext round, string name) =>
        round.GetPresetsConfigStorage().GetConfig()!.PresetEnemyConfigs.Find(config => config.PresetId == name);
}
