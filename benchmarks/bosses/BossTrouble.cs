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
/// A fight in the middle of which something happens: a pause, a death and a repair, an exit, or the end of the road. Whatever it
/// is, nothing may break, the boss goes, the road opens, and all that it drops lies on the road and counts once.
/// </summary>
public sealed record BossTrouble
{
    private const float Step = 0.1f, Patience = 60;

    private static readonly string[] Troubles = ["nothing", "pause", "repair", "exit", "end"];

    public int Seed { get; init; }
    public string Level { get; init; } = "";
    public string Boss { get; set; } = "";
    public string Trouble { get; init; } = "";

    /// <summary>"beaten", "away" when a small one was left behind, "dead" when the kart was, or "exit".</summary>
    public string End { get; set; } = "";
    public int Drops { get; set; }

    /// <summary>Pickups that counted, by their kind.</summary>
    public Dictionary<CollectableType, int> Credited { get; set; } = [];
    public HashSet<string> Faults { get; } = [];

    public static void Play(int firstSeed, int count)
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-trouble").FullName;
        using (var player = new Player(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true))
        {
            player.Must("until context lobby 60");
            player.Must("gear 7");
            for (int seed = firstSeed; seed < firstSeed + count; seed++)
                Console.WriteLine(JsonConvert.SerializeObject(Fight(player, seed)));
        }
        Directory.Delete(folder, recursive: true);
    }

    private static Dictionary<InventoryItemId, int> LookIntoBag()
    {
        InventoryModule inventory = Application.Instance!.GlobalContext.Get<InventoryModule>()!;
        return Enum.GetValues<InventoryItemId>().ToDictionary(item => item, inventory.GetItem);
    }

    private static BossTrouble Fight(Player player, int seed)
    {
        var whims = new Random(seed);
        string level = $"level_{whims.Next(2, 15):00}", trouble = Troubles[seed % Troubles.Length];
        var road = new BossRoad(level);
        int sector = road.Bosses[whims.Next(road.Bosses.Count)];
        road.Cut(sector, trouble == "end" ? 1 : 4);
        player.Must($"seed {seed}");
        Dictionary<InventoryItemId, int> bag = LookIntoBag();
        player.Must($"ride {level}");
        road.Restore();
        player.Must("play good");

        var round = (RoundContext)Application.Instance!.LocalContext;
        BossModule bosses = round.Get<BossModule>()!;
        LevelModule way = round.Get<LevelModule>()!;
        KartHero kart = round.Get<HeroModule>()!.Kart.Hero;
        var fight = new BossTrouble { Seed = seed, Level = level, Trouble = trouble };
        var ledger = new PickupLedger(round, fight.Faults);
        fight.Credited = ledger.Credited;
        var lying = new List<CollectableBehaviour>();
        Pass(() => (bosses.Boss ?? bosses.MiniBoss) is { Trigger.IsTriggered: true });
        if ((bosses.Boss ?? bosses.MiniBoss) is not { } boss)
        {
            fight.Faults.Add("no boss came");
            player.Must("lobby");
            return fight;
        }
        fight.Boss = boss.SummaryConfig.Config.BossId;
        ledger.Boss = boss;

        Wait(whims.Next(1, 12));
        Happen();
        Wait(whims.Next(1, 12));
        if (fight.End == "")
            Finish();
        if (fight.End != "exit")
            Arrive();
        Check();
        ledger.Close(isPaid: fight.End != "exit");
        fight.Drops = ledger.Drops;
        int coins = round.Get<ScoreModule>()!.Coins;
        player.Must("lobby");
        player.Must("seconds 1");
        if (Scenes.Loaded.Append(Scenes.Persistent).SelectMany(scene => scene.Roots).Any(root => root.GetInChildren<BossBehaviour>(includeInactive: true) != null))
            fight.Faults.Add("a boss is left in the lobby");
        CompareBag(coins);
        Check();
        return fight;

        void Happen()
        {
            switch (trouble)
            {
                case "pause" when Ride.Phase == "running":
                    player.Must("play off");
                    player.Do("press pause");
                    player.Must($"frames {whims.Next(1, 300)}");
                    player.Do("press continue");
                    player.Must("play good");
                    break;
                case "repair" when Ride.Phase == "running":
                    player.Must("play off");
                    player.Must("die");
                    if (player.Do("until window RoundRevivalWindow 15").IsGood)
                    {
                        player.Must("seconds 1");
                        player.Do("press free");
                        player.Must("seconds 4");
                    }
                    player.Must("play good");
                    Wait(5);
                    if (!kart.IsAlive)
                        fight.Faults.Add("the kart is not repaired");
                    break;
                case "exit":
                    fight.End = "exit";
                    break;
            }
        }

        void Finish()
        {
            // It loses the rest of its health in a few big hits, at any moment of what it does.
            Pass(() =>
            {
                kart.Heal(kart.HealthMax, false);
                if (boss.Exists() && boss.IsAlive && Ride.Phase == "running")
                    boss.ApplyDamage(AbilityId.AbilityMachineGun, 1 + boss.Gameplay.MaxHealth / 20);
                return !boss.Exists() || !boss.IsAlive || !kart.IsAlive || Ride.Phase is "results" or "won";
            });
            bool isBeaten = boss.Exists() && !boss.IsAlive && !boss.IsStopped;
            fight.End = !kart.IsAlive ? "dead" : isBeaten ? "beaten" : "away";
            if (!kart.IsAlive)
                return;
            Wait(3);
            // The road opens, and what was left of the boss goes with it.
            if (!Pass(() => Ride.Phase is "results" or "won" || way.CurrentSector is { IsBoss: false } && (boss.IsMini || bosses.Boss == null)) && kart.IsAlive)
                fight.Faults.Add("the road stays closed");
        }

        // To the results, by which a ride pays.
        void Arrive()
        {
            player.Must("play off");
            if (Ride.Phase == "dead" || !kart.IsAlive)
            {
                if (player.Do("until window RoundRevivalWindow 15").IsGood)
                {
                    player.Must("seconds 1");
                    player.Do("press close");
                }
            }
            else if (Ride.Phase != "results")
            {
                player.Must("win");
            }
            player.Must("until window RoundResultWindow 30");
        }

        // Whoever gives a ride up gets nothing of it.
        void CompareBag(int coins)
        {
            bool isPaid = fight.End != "exit";
            Dictionary<InventoryItemId, int> now = LookIntoBag();
            foreach ((InventoryItemId item, int worth) in new[]
            {
                (InventoryItemId.CurrencyCoins, coins),
                (InventoryItemId.CurrencyGems, fight.Credited.GetValueOrDefault(CollectableType.ItemGem)),
                (InventoryItemId.KeyCommon, fight.Credited.GetValueOrDefault(CollectableType.ItemKeyCommon)),
            })
            {
                if (now[item] - bag[item] != (isPaid ? worth : 0))
                    fight.Faults.Add($"the ride brought {worth} × {item}, the bag has {now[item] - bag[item]} more");
            }
            int designs = fight.Credited.Where(taken => taken.Key >= CollectableType.ItemDesignWeapon).Sum(taken => taken.Value);
            int more = InventoryGroups.Designs.Sum(design => now[design] - bag[design]);
            // Others are paid for the way.
            if (isPaid ? more < designs : more != 0)
                fight.Faults.Add($"the ride brought {designs} designs, the bag has {more} more");
        }

        bool Pass(Func<bool> isOver)
        {
            for (double end = Clock.Seconds + Patience; Clock.Seconds < end;)
            {
                player.Must($"seconds {Step}");
                LookAtDrops();
                if (isOver())
                    return true;
            }
            return false;
        }

        void Wait(float seconds)
        {
            double end = Clock.Seconds + seconds;
            Pass(() => Clock.Seconds >= end);
        }

        // Whatever it drops must lie within reach.
        void LookAtDrops()
        {
            const float reach = 4, near = 40;
            if (!Ride.IsUnderWay)
                return;
            lying.Clear();
            foreach (SceneObject root in Scenes.Loaded.SelectMany(scene => scene.Roots))
                root.GetInChildren(lying);
            foreach (CollectableBehaviour drop in lying)
            {
                if (!drop.Collider.IsEnabled || !ledger.IsDropped(drop) || Vector3.Distance(drop.Transform.Position, way.PlayerData.Position) > near)
                    continue;
                Vector3 place = drop.Transform.Position;
                (Vector3 center, Quaternion rotation, _) = way.GetClosestCombinedData(place);
                float side = Math.Abs(Quaternion.Conjugate(rotation).Rotate(place - center).X);
                if (side > way.CurrentSector?.RoadMoveWidth / 2 + reach)
                    fight.Faults.Add($"a pickup lies beside the road: {drop.Type}");
            }
        }

        void Check()
        {
            JToken state = player.Must("state");
            foreach (JToken fault in state["exceptions"]!.Concat(state["errors"]!))
                fight.Faults.Add((string)fault!);
        }
    }
}
