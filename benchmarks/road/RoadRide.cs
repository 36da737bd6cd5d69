/*
 * Plays seeded rides with a scripted, headless player and prints a JSON line per ride that tells
 * how much there was to see on the road. Play sets up the player and starts a ride; Watch then
 * advances the game in steps of 15 frames and calls Look after a step if the ride is running. The
 * horde and boss observers write to fields that Look uses and updates, so an announcement shapes
 * what the next looks record. The public properties are the result that gets serialized, while the
 * private fields only serve the measuring.
 */
using System.Numerics;
using Core;
using Core.Client.Context;
using Driver;
using Engine;
using Game.Client;
using Game.Client.Level;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Newtonsoft.Json;

namespace Benchmarks.Road;

/// <summary>How full the road of one ride was, by what its player saw four times a second.</summary>
public sealed class RoadRide
{
    private const int FramesBetween = 15, FramesASecond = 60, MostSeconds = 900;
    /// <summary>
    /// Distances from the kart. Enemies are counted within Near, but the road passes for empty only
    /// if nothing is seen within the wider Bare.
    /// </summary>
    private const float Near = 50, Bare = 60;

    /// <summary>Seconds after the announcement of a horde in which the player must have met it.</summary>
    private const float HordeTime = 9;

    private readonly EventObserver<IncomingEvent> _hordes;
    private readonly EventObserver<IncomingBossEvent> _bosses;
    /// <summary>
    /// Set when a boss is announced, and kept by Look only while a boss is alive whose trigger has
    /// not fired. During this time the road does not count as empty.
    /// </summary>
    private bool _isAlarm;
    /// <summary>
    /// Falls below zero until the first horde is announced, which keeps Look from touching the last
    /// entry of Hordes while that list is empty.
    /// </summary>
    private float _untilHordeEnds;

    private RoadRide()
    {
        _hordes = new EventObserver<IncomingEvent>(OnHorde);
        _bosses = new EventObserver<IncomingBossEvent>(OnBoss);
    }

    /// <summary>The number of enemies seen near the kart at each look, boss fights excluded.</summary>
    public List<int> Enemies { get; init; } = [];

    /// <summary>The longest time in which nothing was to be seen, and how far the kart had come then.</summary>
    public float Emptiness { get; set; }
    public double EmptyAt { get; set; }

    /// <summary>For each announced horde, the most enemies seen near the kart.</summary>
    public List<int> Hordes { get; init; } = [];

    /// <summary>The most enemies that were alive at the same time.</summary>
    public int Alive { get; set; }

    public int Kills { get; set; }
    public int Coins { get; set; }
    public int Gems { get; set; }
    public int KartLevel { get; set; }

    public static void Play(string level, string skill, string day, int count)
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-road").FullName;
        using (var player = new Player(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true))
        {
            player.Must("until context lobby");
            player.Must($"gear {day}");
            for (int seed = 1; seed <= count; seed++)
            {
                player.Must($"seed {seed}");
                player.Must($"ride {level}");
                player.Must($"play {skill}");
                var ride = new RoadRide();
                ride.Watch(player);
                Console.WriteLine(JsonConvert.SerializeObject(ride));
                player.Must("play off");
                player.Must("lobby");
            }
        }
        Directory.Delete(folder, recursive: true);
    }

    private void Watch(Player player)
    {
        float empty = 0;
        // At most 900 * 60 / 15 = 3600 steps. Steps in which the ride is not running count too, so
        // a ride that stands still cannot hold up the loop.
        for (int i = 0; i < MostSeconds * FramesASecond / FramesBetween; i++)
        {
            player.Must($"frames {FramesBetween}");
            if (Ride.Phase is "won" or "dead" or "results" or "loading")
                break;
            // A pause neither lengthens nor ends an empty stretch, and the time of a horde stands
            // still too.
            if (Ride.Phase != "running")
                continue;
            // Look has to run before _isAlarm is read, because it may clear the alarm. A bare step
            // adds 15 / 60 = 0.25 seconds, so eight in a row make 2 seconds.
            empty = Look() || _isAlarm ? 0 : empty + (float)FramesBetween / FramesASecond;
            // Of two equally long stretches the first stays. The path is overwritten while the
            // stretch grows, so it ends up as the place of the last bare look.
            if (empty > Emptiness)
                (Emptiness, EmptyAt) = (empty, Application.Instance!.LocalContext.Get<ScoreModule>()!.Path);
        }
        _hordes.Unsubscribe();
        _bosses.Unsubscribe();
    }

    /// <returns>Whether anything can be seen.</returns>
    private bool Look()
    {
        IClientContext round = Application.Instance!.LocalContext;
        IReadOnlyList<EnemyBehaviour> enemies = round.Get<EnemyModule>()!.Enemies;
        BossModule bosses = round.Get<BossModule>()!;
        ScoreModule score = round.Get<ScoreModule>()!;
        int near = enemies.Count(enemy => !enemy.IsDead && IsSeen(enemy.Position, Near));
        BossBehaviour? boss = bosses.IsBossAlive ? bosses.Boss : null;
        if (boss == null)
            Enemies.Add(near);
        Alive = Math.Max(Alive, enemies.Count(enemy => !enemy.IsDead));
        // The time is taken off before the test, so 9 seconds give 35 looks: the 36th brings it to
        // 0. A horde announced meanwhile gets its own entry and the full time, and the earlier
        // entry is final.
        _untilHordeEnds -= (float)FramesBetween / FramesASecond;
        if (_untilHordeEnds > 0)
            Hordes[^1] = Math.Max(Hordes[^1], near);
        (Kills, Coins, KartLevel) = (score.Kills, score.Coins, round.Get<ExperienceModule>()!.Level);
        Gems = round.Get<StatisticModule>()!.Collects.Where(taken => taken.Key.IsExperience()).Sum(taken => taken.Value);
        _isAlarm &= boss is { Trigger.IsTriggered: false };
        // The searches through the scenes come last, so they are made only if no enemy or boss has
        // settled the answer.
        return near > 0 || boss is { Trigger.IsTriggered: true } || enemies.Any(enemy => !enemy.IsDead && IsSeen(enemy.Position, Bare))
            || Find<CollectableBehaviour>().Exists(pickup => !pickup.IsTaken && IsSeen(pickup.Transform.Position, Bare))
            || Find<ObstacleDestroyable>().Exists(obstacle => IsSeen(obstacle.Transform.Position, Bare));
    }

    /// <summary>
    /// The distance is measured from the kart, not from the camera. The point must also lie inside
    /// the picture, with X and Y strictly between 0 and 1, and in front of the camera, with Z above
    /// 0.
    /// </summary>
    private static bool IsSeen(Vector3 position, float distance)
    {
        IClientContext round = Application.Instance!.LocalContext;
        Vector3 picture = round.Get<CameraModule>()!.Camera.View.WorldToViewport(position);
        return Vector3.Distance(position, round.Get<HeroModule>()!.KartTransform.Position) <= distance
            && picture is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
    }

    private static List<T> Find<T>() where T : Component
    {
        var found = new List<T>();
        foreach (SceneObject root in Scenes.Loaded.SelectMany(scene => scene.Roots))
            root.GetInChildren(found);
        return found;
    }

    private void OnHorde(IncomingEvent e)
    {
        Hordes.Add(0);
        _untilHordeEnds = HordeTime;
    }

    /// <summary>
    /// A message of another type ends a running alarm, because the field is assigned either way.
    /// </summary>
    private void OnBoss(IncomingBossEvent e) => _isAlarm = e.Message == IncomingBossEvent.Type.Boss;
}
