using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;

namespace Driver.Players;

/// <summary>What a player sees on the road ahead: dangers and pickups, with their places along and across the road.</summary>
public sealed class RoadView
{
    private const float Step = 8;
    private const float KartHalf = 1.75f;
    private const float Deadly = -60;

    /// <summary>Seconds before a danger at which the kart must already be out of its way.</summary>
    private const float EscapeTime = 0.8f;

    private static readonly int Seen = Physics.Mask(LayersConfig.Obstacle.Id, LayersConfig.ObstacleDestroyable.Id,
        LayersConfig.EnemyCommon.Id, LayersConfig.EnemySpecial.Id, LayersConfig.Collectable.Id);

    private readonly List<Thing> _things = [];
    private readonly List<BossDropMark> _marks = [];
    private readonly List<BossShotLines> _lines = [];
    private readonly HashSet<Collider> _known = [];
    private readonly Collider[] _found = new Collider[256];

    public void Look(RoundContext round, float distance)
    {
        _things.Clear();
        _known.Clear();
        LevelModule level = round.Get<LevelModule>()!;
        if (level.CurrentSector is not { Player: { } player })
            return;
        float half = player.Data.Width / 2 + 2;
        for (float ahead = 0; ahead <= distance; ahead += Step)
        {
            float time = player.TimePlusDistance(player.Data.SectorTime, ahead + Step / 2);
            Vector3 center = player.GetCombinedPosition(time);
            Quaternion rotation = player.GetCombinedRotation(time);
            int count = Physics.OverlapBox(center + Maths.Up * 2, new Vector3(half * 2, 6, Step), rotation, Seen, _found);
            for (int i = 0; i < count; i++)
            {
                if (_known.Add(_found[i]) && Judge(_found[i]) is var worth && worth != 0)
                    Note(_found[i], worth, center, rotation, ahead + Step / 2);
            }
        }
        Array.Clear(_found);
        LookAtTraps(level, distance);
        BossModule bosses = round.Get<BossModule>()!;
        LookAtSigns(level, bosses.Boss);
        LookAtSigns(level, bosses.MiniBoss);
    }

    /// <summary>Judges the way to a place across the road: higher is better.</summary>
    /// <param name="planned">The place that he steers to until he reacts.</param>
    public float Judge(float from, float planned, float to, float speed, PlayerSkill skill)
    {
        float sum = 0;
        foreach (Thing thing in _things)
        {
            float enter = SideAfter(thing.Delay + Math.Max(0, thing.Ahead - thing.Reach) / Math.Max(speed, 5));
            float leave = SideAfter(thing.Delay + Math.Max(0, thing.Ahead + thing.Reach) / Math.Max(speed, 5));
            float seconds = thing.Delay + Math.Max(0, thing.Ahead) / Math.Max(speed, 5);
            float gap = Math.Max(Math.Min(enter, leave) - thing.Side, thing.Side - Math.Max(enter, leave)) - thing.Half - KartHalf;
            // Keeps a greater distance from deadly things such as holes.
            float margin = thing.Worth <= Deadly ? Math.Max(skill.Margin, 1.2f) : skill.Margin;
            if (thing.Worth > 0 && gap < 0)
                sum += thing.Worth * skill.Greed / (0.5f + seconds);
            else if (thing.Worth < 0 && gap < margin)
                sum += thing.Worth / (1 + 2 * Math.Max(0, seconds - EscapeTime)) * (gap < 0 ? 1 : 0.4f * (1 - gap / margin));
        }
        return sum;

        float SideAfter(float seconds)
        {
            const float across = 14; // metres per second at which a kart moves sideways
            const float start = 0.1f; // seconds until it begins to do so
            float turn = Maths.MoveTowards(from, planned, across * Math.Min(seconds, skill.Reaction));
            return Maths.MoveTowards(turn, to, across * Math.Max(0, seconds - skill.Reaction - start));
        }
    }

    /// <summary>Adds mines and puddles, which aren't obstacles.</summary>
    private void LookAtTraps(LevelModule level, float distance)
    {
        foreach (SceneObject root in Scenes.Loaded.SelectMany(scene => scene.Roots))
        {
            float radius = !root.IsActive ? 0 : root.Get<ObstacleSpecialBehaviour>() switch
            {
                ObstacleMine { IsArmed: true } mine => mine.Radius,
                ObstacleWetPuddle puddle => puddle.Radius,
                _ => 0,
            };
            if (radius == 0)
                continue;
            Vector3 way = root.Transform.Position - level.PlayerData.Position;
            (Vector3 center, Quaternion rotation, _) = level.GetClosestCombinedData(root.Transform.Position);
            float ahead = Vector3.Dot(way, level.PlayerData.Rotation.Rotate(Maths.Forward));
            if (ahead > -radius - KartHalf && ahead < distance)
                _things.Add(new Thing(ahead, Quaternion.Conjugate(rotation).Rotate(root.Transform.Position - center).X, radius, -10));
        }
    }

    /// <summary>Adds the marks of boss attacks on the road: where things will land and where shots will pass.</summary>
    private void LookAtSigns(LevelModule level, BossBehaviour? boss)
    {
        const float flight = 0.6f, shotsAhead = 20, shot = 0.7f, throwWorth = -12, shotWorth = -10;
        if (!boss.Exists())
            return;
        _marks.Clear();
        boss.Object.GetInChildren(_marks);
        foreach (BossDropMark mark in _marks)
        {
            if (!mark.IsShown)
                continue;
            (Vector3 center, Quaternion rotation, _) = level.GetClosestCombinedData(mark.Transform.Position);
            float side = Quaternion.Conjugate(rotation).Rotate(mark.Transform.Position - center).X;
            float distance = Vector3.Distance(mark.Transform.Position, level.PlayerData.Position);
            _things.Add(new Thing(distance, side, mark.HalfSize.X, throwWorth, (1 - mark.Filled) * flight));
        }
        _lines.Clear();
        boss.Object.GetInChildren(_lines);
        foreach (BossShotLines lines in _lines)
        {
            for (int i = 0; i < lines.Count; i++)
            {
                if (!lines.IsDangerous(i))
                    continue;
                float half = lines.Count > 1 ? shot : lines.HalfWidth;
                _things.Add(new Thing(shotsAhead, lines.SideOf(i, 0), half, shotWorth, flight));
                // While shots are flying, crossing their line is dangerous too.
                if (lines.IsUnderFire(i))
                    _things.Add(new Thing(shotsAhead / 2, lines.SideOf(i, 0), half, shotWorth) { Reach = shotsAhead / 2 });
            }
        }
    }

    private static float Judge(Collider collider)
    {
        SceneObject thing = collider.Object;
        if (thing.Layer == LayersConfig.Collectable.Id)
            return 1;
        if (thing.GetInChildren<ObstacleAnimationRamp>() != null)
            return 0;
        // Skips the boss itself, which stays ahead, and what it has thrown: that is already added by its mark.
        if (collider.Get<BossBehaviour>() != null || thing.GetInParents<BossPhaseDropItem>() != null)
            return 0;
        if (collider.Get<EnemyBehaviour>() is { } enemy)
            return enemy.EnemyType is EnemyType.EnemyCommon ? -4 : -10;
        if (collider.Get<ObstacleHole>() != null)
            return Deadly;
        return -12;
    }

    private void Note(Collider collider, float worth, Vector3 center, Quaternion rotation, float ahead)
    {
        Transform at = collider.Transform;
        Quaternion toRoad = Quaternion.Conjugate(rotation);
        Vector3 place = toRoad.Rotate(at.TransformPoint(collider.Center) - center);
        float half = collider switch
        {
            SphereCollider ball => ball.Radius * at.WorldScale.X,
            CapsuleCollider capsule => capsule.Radius * at.WorldScale.X,
            BoxCollider box => HalfWidth(box, toRoad * at.Rotation, at.WorldScale),
            _ => 1,
        };
        _things.Add(new Thing(ahead + place.Z, place.X, half, worth));
    }

    private static float HalfWidth(BoxCollider box, Quaternion rotation, Vector3 scale)
    {
        Vector3 half = box.Size * scale / 2;
        return Math.Abs(rotation.Rotate(Maths.Right).X * half.X)
            + Math.Abs(rotation.Rotate(Maths.Up).X * half.Y)
            + Math.Abs(rotation.Rotate(Maths.Forward).X * half.Z);
    }

    /// <param name="Delay">Seconds for which it moves along with the kart before it stays in place.</param>
    public readonly record struct Thing(float Ahead, float Side, float Half, float Worth, float Delay = 0)
    {
        /// <summary>Metres before and behind its middle in which the kart touches it.</summary>
        public float Reach { get; init; } = Math.Min(Half, 2.5f) + KartHalf;
    }
}
