using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Presets;
using Game.Client.Round;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;

namespace Benchmarks.Weapons;

/// <summary>A row of enemies that stand behind each other on the road and never move or die.</summary>
public sealed class TargetCrowd
{
    public const int Count = 3;
    public const float Spacing = 1.3f;

    private readonly List<EnemyBehaviour> _enemies = [];
    private readonly LevelModule _level;

    public TargetCrowd(RoundContext round)
    {
        _level = round.Get<LevelModule>()!;
        round.Get<EnemyModule>()!.KillAllAround(Vector3.Zero, false, false, float.MaxValue);
        PresetEnemyConfig walker = round.GetPresetsConfigStorage().GetEnemyConfig("walker_desert");
        walker.HealthMin = 50_000_000;
        walker.HealthMax = 50_000_001;
        walker.ReactionDistance = 0;
        walker.DamageMin = 0;
        walker.DamageMax = 1;
        for (int i = 0; i < Count; i++)
            _enemies.Add(_level.CurrentSector!.Enemies.Spawn(walker, _level.GetNextPositionOffset(40 + i, true))!);
    }

    /// <summary>Metres from the kart to the first enemy.</summary>
    public float Ahead { get; set; }

    /// <summary>The radius of each enemy's body.</summary>
    public float Radius => ((CapsuleCollider)_enemies[0].Collider).Radius * _enemies[0].Transform.LocalScale.X;

    public IEnumerable<Vector3> Places => _enemies.Select(enemy => enemy.Transform.Position);

    /// <summary>Puts all enemies back in their places; to be called before each frame.</summary>
    public void Hold()
    {
        for (int i = 0; i < Count; i++)
        {
            _enemies[i].Rigidbody.Velocity = Vector3.Zero;
            _enemies[i].Transform.Position = _level.GetNextPositionOffset(Ahead + i * Spacing, true);
        }
    }
}
