/*
 * Plays one seeded boss fight after another in a single headless game and collects everything that
 * goes wrong. The constructor chooses level, boss and trouble and starts the ride; Fight then
 * waits for the boss, lets Happen disturb it, and has Finish and Arrive bring the ride to its end
 * unless the player left. Pass moves the game on in small steps and looks at the boss's drops
 * after each. Problems are added to the result's Faults, and at the end the bag is compared with
 * its contents before the ride.
 */
using System.Numerics;
using Driver;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Level;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Benchmarks.Bosses;

/// <summary>
/// A boss fight that is disturbed by a pause, a death and a repair, an exit, or the end of the road. In any case nothing may go
/// wrong: the boss disappears, the road goes on, and everything that the boss drops counts exactly once.
/// </summary>
public sealed class DisturbedFight
{
    public static readonly string[] Troubles = ["nothing", "pause", "repair", "exit", "end"];

    /// <summary>
    /// Seconds on the game's clock: the length of a step in Pass, and the time after which it gives
    /// up.
    /// </summary>
    private const float Step = 0.1f, Patience = 60;

    private readonly Player _player;
    /// <summary>
    /// Level, sector, waits and the length of a pause are drawn from this in turn. Another draw in
    /// between changes what every later choice of the same seed is.
    /// </summary>
    private readonly Random _whims;
    private readonly DisturbedFightResult _result;
    private readonly Dictionary<InventoryItemId, int> _bag;
    private readonly RoundContext _round;
    private readonly BossModule _bosses;
    private readonly LevelModule _way;
    private readonly KartHero _kart;
    private readonly PickupChecker _ledger;
    private readonly List<CollectableBehaviour> _lying = [];

    private DisturbedFight(Player player, int seed)
    {
        (_player, _whims) = (player, new Random(seed));
        // The trouble follows from the seed alone, so consecutive seeds go through all of them:
        // seed 7 gives 7 % 5 = 2, "repair". The upper bound of Next is excluded, so the levels are
        // 02 to 14.
        string level = $"level_{_whims.Next(2, 15):00}", trouble = Troubles[seed % Troubles.Length];
        var road = new BossRoad(level);
        int sector = road.Bosses[_whims.Next(road.Bosses.Count)];
        // For "end" at most three sectors remain: the one before the boss, its own and one more.
        // Otherwise up to four follow the boss. This must come before the ride starts.
        road.Cut(sector, trouble == "end" ? 1 : 4);
        player.Must($"seed {seed}");
        _bag = LookIntoBag();
        player.Must($"ride {level}");
        // The cut changes the level's shared list. If it stayed, a later fight on this level would
        // take the short road for the whole one.
        road.Restore();
        player.Must("play good");

        _round = (RoundContext)Application.Instance!.LocalContext;
        (_bosses, _way, _kart) = (_round.Get<BossModule>()!, _round.Get<LevelModule>()!, _round.Get<HeroModule>()!.Kart.Hero);
        _result = new DisturbedFightResult { Seed = seed, Level = level, Trouble = trouble };
        _ledger = new PickupChecker(_round, _result.Faults);
        _result.Credited = _ledger.Credited;
    }

    public static void Play(int firstSeed, int count)
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-trouble").FullName;
        using (var player = new Player(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true))
        {
            player.Must("until context lobby 60");
            player.Must("gear 7");
            // Each result is written as soon as its fight is over, so the earlier ones have
            // reached the reader even if a later fight stops the process.
            for (int seed = firstSeed; seed < firstSeed + count; seed++)
                Console.WriteLine(JsonConvert.SerializeObject(new DisturbedFight(player, seed).Fight()));
        }
        Directory.Delete(folder, recursive: true);
    }

    private static Dictionary<InventoryItemId, int> LookIntoBag()
    {
        InventoryModule inventory = Application.Instance!.GlobalContext.Get<InventoryModule>()!;
        return Enum.GetValues<InventoryItemId>().ToDictionary(item => item, inventory.GetItem);
    }

    private DisturbedFightResult Fight()
    {
        Pass(() => (_bosses.Boss ?? _bosses.MiniBoss) is { Trigger.IsTriggered: true });
        if ((_bosses.Boss ?? _bosses.MiniBoss) is not { } boss)
        {
            _result.Faults.Add("no boss came");
            _player.Must("lobby");
            return _result;
        }
        _result.Boss = boss.SummaryConfig.Config.BossId;
        _ledger.Boss = boss;

        Wait(_whims.Next(1, 12));
        Happen();
        Wait(_whims.Next(1, 12));
        if (_result.End == "")
            Finish(boss);
        // Only a ride that reaches the results is paid. After an exit the round is left directly
        // through the lobby command below.
        if (_result.End != "exit")
            Arrive();
        Check();
        _ledger.Close(isPaid: _result.End != "exit");
        _result.Drops = _ledger.Drops;
        int coins = _round.Get<ScoreModule>()!.Coins;
        _player.Must("lobby");
        _player.Must("seconds 1");
        IEnumerable<SceneObject> things = Scenes.Loaded.Append(Scenes.Persistent).SelectMany(scene => scene.Roots);
        if (things.Any(root => root.GetInChildren<BossBehaviour>(includeInactive: true) != null))
            _result.Faults.Add("a boss is left in the lobby");
        CompareBag(coins);
        Check();
        return _result;
    }

    /// <summary>
    /// A pause or repair is skipped if the ride isn't running at this moment, though the result
    /// still names it. "nothing" and "end" have no case here: for "end" the shortened road is the
    /// trouble.
    /// </summary>
    private void Happen()
    {
        switch (_result.Trouble)
        {
            case "pause" when Ride.Phase == "running":
                _player.Must("play off");
                _player.Do("press pause");
                _player.Must($"frames {_whims.Next(1, 300)}");
                _player.Do("press continue");
                _player.Must("play good");
                break;
            case "repair" when Ride.Phase == "running":
                _player.Must("play off");
                _player.Must("die");
                // Without the window there is nothing to press, and the check below then reports a
                // kart that is still wrecked.
                if (_player.Do("until window RoundRevivalWindow 15").IsGood)
                {
                    _player.Must("seconds 1");
                    _player.Do("press free");
                    _player.Must("seconds 4");
                }
                _player.Must("play good");
                Wait(5);
                if (!_kart.IsAlive)
                    _result.Faults.Add("the kart is not repaired");
                break;
            case "exit":
                _result.End = "exit";
                break;
        }
    }

    private void Finish(BossBehaviour boss)
    {
        // Takes the rest of the boss's health in a few large hits, at a random moment.
        Pass(() =>
        {
            _kart.Heal(_kart.HealthMax, false);
            // With a full health of 1000 each hit is 51, so about 20 hits in two seconds are
            // enough if nothing weakens them. The added 1 keeps a hit above zero for very small
            // health. The kart is healed at each step so that it outlasts the boss.
            if (boss.Exists() && boss.IsAlive && Ride.Phase == "running")
                boss.ApplyDamage(AbilityId.AbilityMachineGun, 1 + boss.Gameplay.MaxHealth / 20);
            return !boss.Exists() || !boss.IsAlive || !_kart.IsAlive || Ride.Phase is "results" or "won";
        });
        // Decided right after the loop, since a beaten boss soon disappears and would then count
        // as "away". A boss still alive when time runs out is "away" too.
        bool isBeaten = boss.Exists() && !boss.IsAlive && !boss.IsStopped;
        _result.End = !_kart.IsAlive ? "dead" : isBeaten ? "beaten" : "away";
        if (!_kart.IsAlive)
            return;
        Wait(3);
        // Wait until the road goes on and the boss has disappeared.
        bool goesOn = Pass(() => Ride.Phase is "results" or "won"
            || _way.CurrentSector is { IsBoss: false } && (boss.IsMini || _bosses.Boss == null));
        if (!goesOn && _kart.IsAlive)
            _result.Faults.Add("the road stays closed");
    }

    /// <summary>Drives to the results, where the ride's rewards are paid.</summary>
    private void Arrive()
    {
        _player.Must("play off");
        // A wrecked kart comes to the results by declining the revival, any other by "win", unless
        // the results are already there.
        if (Ride.Phase == "dead" || !_kart.IsAlive)
        {
            if (_player.Do("until window RoundRevivalWindow 15").IsGood)
            {
                _player.Must("seconds 1");
                _player.Do("press close");
            }
        }
        else if (Ride.Phase != "results")
        {
            _player.Must("win");
        }
        _player.Must("until window RoundResultWindow 30");
    }

    /// <summary>Checks that a player who gives up gets nothing.</summary>
    private void CompareBag(int coins)
    {
        bool isPaid = _result.End != "exit";
        Dictionary<InventoryItemId, int> now = LookIntoBag();
        foreach ((InventoryItemId item, int worth) in new[]
        {
            (InventoryItemId.CurrencyCoins, coins),
            (InventoryItemId.CurrencyGems, _result.Credited.GetValueOrDefault(CollectableType.ItemGem)),
            (InventoryItemId.KeyCommon, _result.Credited.GetValueOrDefault(CollectableType.ItemKeyCommon)),
        })
        {
            // With 500 coins before and 120 earned, the bag must hold 620, or still 500 after an
            // exit.
            if (now[item] - _bag[item] != (isPaid ? worth : 0))
                _result.Faults.Add($"the ride brought {worth} × {item}, the bag has {now[item] - _bag[item]} more");
        }
        // Relies on the order of the enum: everything from ItemDesignWeapon on counts as a design.
        int designs = _result.Credited.Where(taken => taken.Key >= CollectableType.ItemDesignWeapon).Sum(taken => taken.Value);
        int more = InventoryGroups.Designs.Sum(design => now[design] - _bag[design]);
        // Other designs are a reward for the distance.
        if (isPaid ? more < designs : more != 0)
            _result.Faults.Add($"the ride brought {designs} designs, the bag has {more} more");
    }

    /// <summary>
    /// Returns false when Patience runs out. The condition is asked only after a step, so at least
    /// one step is always played.
    /// </summary>
    private bool Pass(Func<bool> isOver)
    {
        for (double end = Clock.Seconds + Patience; Clock.Seconds < end;)
        {
            _player.Must($"seconds {Step}");
            LookAtDrops();
            if (isOver())
                return true;
        }
        return false;
    }

    /// <summary>
    /// Goes through Pass so that drops are watched meanwhile; it therefore can't last longer than
    /// Patience.
    /// </summary>
    private void Wait(float seconds)
    {
        double end = Clock.Seconds + seconds;
        Pass(() => Clock.Seconds >= end);
    }

    /// <summary>Checks that everything the boss has dropped lies on the road.</summary>
    private void LookAtDrops()
    {
        const float reach = 4, near = 40;
        if (!Ride.IsUnderWay)
            return;
        _lying.Clear();
        foreach (SceneObject root in Scenes.Loaded.SelectMany(scene => scene.Roots))
            root.GetInChildren(_lying);
        foreach (CollectableBehaviour drop in _lying)
        {
            if (!drop.Collider.IsEnabled || !_ledger.IsDropped(drop)
                || Vector3.Distance(drop.Transform.Position, _way.PlayerData.Position) > near)
            {
                continue;
            }
            Vector3 place = drop.Transform.Position;
            (Vector3 center, Quaternion rotation, _) = _way.GetClosestCombinedData(place);
            // Turns the offset into the road's own directions, where X points sideways. With a
            // RoadMoveWidth of 10 the limit is 5 + 4 = 9, so a pickup at 9.5 is a fault. Without a
            // current sector the comparison is false and nothing is reported.
            float side = Math.Abs(Quaternion.Conjugate(rotation).Rotate(place - center).X);
            if (side > _way.CurrentSector?.RoadMoveWidth / 2 + reach)
                _result.Faults.Add($"a pickup lies beside the road: {drop.Type}");
        }
    }

    /// <summary>
    /// May run repeatedly in one fight, as the set keeps each text once.
    /// </summary>
    private void Check()
    {
        JToken state = _player.Must("state");
        foreach (JToken fault in state["exceptions"]!.Concat(state["errors"]!))
            _result.Faults.Add((string)fault!);
    }
}
