/*
 * Looks up the ride afresh at each use through Round, which is null unless the local context is a
 * RoundContext. Phase, IsUnderWay, IsWaiting and State check that the round is loaded and
 * otherwise answer "loading", false or null. The commands skip this check and throw when there is
 * no ride, so callers must make sure of one first. Phase condenses the flags of LiveModule into
 * one word, which IsWaiting and State use.
 */
using System.Numerics;
using Core.Client.UI;
using Core.Util;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.UI;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>The state of the present ride, and commands that change it.</summary>
public static class Ride
{
    private static RoundContext? Round => Application.Instance?.LocalContext as RoundContext;

    /// <summary>
    /// Null stands for no application as well as no local context. A context that is neither entry
    /// nor round counts as the lobby.
    /// </summary>
    public static string? Context => Application.Instance?.LocalContext switch
    {
        EntryContext => "entry",
        RoundContext => "round",
        null => null,
        _ => "lobby",
    };

    /// <summary>Whether the loading screen covers everything; no other change of scene can begin then.</summary>
    public static bool IsCurtainClosed => Application.Instance!.GlobalContext.Get<UIModule>()!.IsWindowOpened<LoadingRoundWindow>();

    /// <summary>
    /// True in every phase but "loading", so it stays true after a win or a death until the round
    /// itself goes away.
    /// </summary>
    public static bool IsUnderWay => Round is { IsLoaded: true };

    /// <summary>Whether the ride waits for the player's finger.</summary>
    public static bool IsWaiting => Round is { IsLoaded: true } && Phase == "waiting" && !IsCurtainClosed;

    public static string Phase
    {
        get
        {
            if (Round is not { IsLoaded: true } round)
                return "loading";
            LiveModule live = round.Get<LiveModule>()!;
            // The first match wins, so the order matters: a ride that is both finished and
            // completed is "results", not "won". Time standing still means "paused" only in a
            // started ride that none of the earlier cases caught.
            return live switch
            {
                { IsFinished: true } => "results",
                { IsCompleted: true } => "won",
                { IsAlive: false } => "dead",
                { IsStarted: false } => "waiting",
                _ => Time.Scale == 0 ? "paused" : "running",
            };
        }
    }

    /// <summary>Wins the ride as if the kart had reached the finish.</summary>
    public static void Win() => Round!.Get<LiveModule>()!.Victory();

    /// <summary>
    /// Goes through Hurt, so it relies on the hero's health staying below a million.
    /// </summary>
    public static void Die() => Hurt(1_000_000);

    public static void Hurt(int damage) => Round!.Get<HeroModule>()!.Kart.Hero.ApplyDamage(damage);

    /// <summary>Gives the kart an ability.</summary>
    /// <param name="name">The name in the data, with or without "ability_".</param>
    /// <param name="level">-1 removes the ability.</param>
    public static void SetAbility(string name, int level)
    {
        AbilityModule abilities = Round!.Get<AbilityModule>()!;
        string searched = name.Replace("ability_", "");
        // The prefix is taken off both sides before comparing. No match gives the enum's default
        // value, which the check below relies on being Undefined.
        AbilityId id = Enum.GetValues<AbilityId>()
            .FirstOrDefault(id => id.GetMemberDescription().Replace("ability_", "") == searched);
        if (id == AbilityId.Undefined)
            throw new ArgumentException($"there is no ability \"{name}\"");
        // Appending only goes upwards, so an ability above the wanted level is removed first and
        // built up again by the loop below. One already at that level is left alone.
        if (abilities.GetLevel(id) > level)
            abilities.RemoveAbility(id);
        // The ability's maximum caps the target: asking for 9 where the maximum is 5 stops at 5.
        // Without the cap the loop could wait for a level that is never reached.
        while (abilities.GetLevel(id) < Math.Min(level, abilities.GetMaxLevel(id)))
            abilities.AppendAbility(id);
    }

    /// <summary>Kills all enemies around the kart, like a bomb.</summary>
    public static void Burst(float radius) =>
        Round!.Get<EnemyModule>()!.KillAllAround(Round!.Get<HeroModule>()!.Kart.Transform.Position, true, true, radius);

    public static JObject? State()
    {
        if (Round is not { IsLoaded: true } round)
            return null;
        KartBehaviour kart = round.Get<HeroModule>()!.Kart;
        LevelModule level = round.Get<LevelModule>()!;
        ScoreModule score = round.Get<ScoreModule>()!;
        // Used for "offset", which is signed and measured in half road widths: an Offset of 2 with
        // an OffsetSide of -1 on a road 8 wide gives -0.5. A width of zero gives 0 instead of a
        // division by zero.
        SectorPlayerData road = level.PlayerData;
        // A ground of exactly zero counts as no road found and makes "road_gap" null.
        Vector3 position = kart.Transform.Position, ground = SectorRoadTool.GetRoadRaycast(position);
        Vector3 picture = round.Get<CameraModule>()!.Camera.View.WorldToViewport(position);
        return new JObject
        {
            ["phase"] = Phase,
            ["level"] = round.Config.LevelId,
            ["path"] = Round1(score.Path),
            ["length"] = Round1(level.LevelTotalLength),
            ["progress"] = Math.Round(level.Progress.Progress, 3),
            ["position"] = new JArray(Round1(position.X), Round1(position.Y), Round1(position.Z)),
            ["speed"] = Round1(kart.Dynamics.Speed),
            ["offset"] = road.Width > 0 ? Math.Round(road.Offset * road.OffsetSide / (road.Width / 2), 2) : 0,
            ["road_gap"] = ground == Vector3.Zero ? null : Math.Round(position.Y - ground.Y, 3),
            ["screen"] = new JArray(Math.Round(picture.X, 2), Math.Round(picture.Y, 2)),
            ["health"] = kart.Hero.Health,
            ["health_max"] = kart.Hero.HealthMax,
            ["kart_level"] = round.Get<ExperienceModule>()!.Level,
            ["kills"] = score.Kills,
            ["enemies"] = Enemies(),
            ["coins"] = score.Coins,
            ["abilities"] = Abilities(round.Get<AbilityModule>()!),
            ["boss"] = Boss(round.Get<BossModule>()!),
            ["damage_dealt"] = new JObject(round.Get<StatisticModule>()!.DamageDealt
                .Select(dealt => new JProperty(dealt.Key.GetMemberDescription(), dealt.Value))),
            ["damage_taken"] = new JObject(round.Get<StatisticModule>()!.DamageTaken
                .Select(taken => new JProperty($"{taken.Key}".ToLowerInvariant(), taken.Value))),
            ["sectors"] = new JArray(level.Sectors.Select(sector => sector.SceneName)),
        };
    }

    /// <summary>
    /// A JObject refuses two properties of the same name, so an ability must not be in both lists.
    /// </summary>
    private static JObject Abilities(AbilityModule module) => new(
        module.ActiveAbilities.Concat(module.PassiveAbilities).Select(id => new JProperty(id.GetMemberDescription(), module.GetLevel(id))));

    /// <summary>
    /// A living main boss goes before a mini boss; without a living one the result is null.
    /// "shield" holds the shield's health while that is above zero and its timer otherwise, so the
    /// number alone doesn't tell which it is.
    /// </summary>
    private static JObject? Boss(BossModule module) =>
        (module.IsBossAlive ? module.Boss : module.MiniBoss) is { IsAlive: true } boss && boss.Exists()
            ? new JObject
            {
                ["id"] = boss.SummaryConfig.Config.BossId,
                ["fights"] = boss.Trigger.IsTriggered,
                ["health"] = boss.Gameplay.Health,
                ["health_max"] = boss.Gameplay.MaxHealth,
                ["shield"] = boss.Shield.Health > 0 ? boss.Shield.Health : Round1(boss.Shield.Timer),
            }
            : null;

    /// <summary>
    /// Counts the enemies found in the loaded scenes rather than asking EnemyModule, so each call
    /// walks all their roots.
    /// </summary>
    private static int Enemies()
    {
        var enemies = new List<EnemyBehaviour>();
        foreach (SceneObject root in Scenes.Loaded.SelectMany(scene => scene.Roots))
            root.GetInChildren(enemies);
        return enemies.Count;
    }

    /// <summary>
    /// Halves go to the even digit, so 0.25 becomes 0.2.
    /// </summary>
    private static double Round1(float value) => Math.Round(value, 1);
}
