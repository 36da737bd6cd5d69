using Core.Util;
using Driver;
using Engine;
using Engine.UI;
using Game.Client;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Benchmarks.Soak;

/// <summary>
/// Plays a session at random: presses buttons in the lobby, rides, pauses, gives up, dies, repairs the kart, and returns. The
/// same seed gives the same session.
/// </summary>
public sealed class SoakSession : IDisposable
{
    /// <summary>Seconds for which a ride may stay in one place without asking the player anything.</summary>
    private const int Patience = 60;
    private const int LongestRide = 600; // seconds
    private const int WayLength = 25;

    /// <summary>How many buttons are pressed in a session of presses alone, and how often a screen without any may be looked at.</summary>
    private const int Evening = 125, MostIdle = 40;
    private const string RideSecond = "seconds 1";

    /// <summary>These buttons open the browser.</summary>
    private static readonly string[] Links = ["chat", "privacy", "terms"];
    private static readonly string[] Bosses = ["boss_buggy", "boss_hot_rod", "boss_robber", "boss_mechanic"];
    private static readonly AbilityId[] Abilities = [.. Enum.GetValues<AbilityId>().Where(id => id != AbilityId.Undefined)];

    private readonly Player _player;
    private readonly Queue<string> _way = new();
    private readonly List<string> _faults = [];
    private readonly List<string> _faultyWay = [];
    private Random _whims = new();

    /// <summary>Seconds on the road between random presses.</summary>
    private int _driven;

    /// <summary>In a run of hundreds of rides the game must not be quit during one.</summary>
    private readonly bool _mayQuit;

    private SoakSession(string folder, bool mayQuit)
    {
        _mayQuit = mayQuit;
        _player = new(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true);
    }

    /// <summary>
    /// Plays this many rides with the data of a folder and writes a line for each. Ends early if the player quits during a ride.
    /// </summary>
    public static void Play(string folder, int firstSeed, int count)
    {
        using var session = new SoakSession(folder, mayQuit: count <= SoakReport.RidesAtOnce);
        session.Do("until context lobby 60");
        for (int i = 0; i < count && !session._player.IsOver; i++)
            Console.WriteLine(JsonConvert.SerializeObject(session.Ride(firstSeed + i)));
    }

    /// <summary>
    /// Presses this many buttons in the hangar, where more and more opens with the days, and in rides, and writes a line for each
    /// session.
    /// </summary>
    public static void Press(string folder, int firstSeed, int count)
    {
        using var session = new SoakSession(folder, mayQuit: false);
        session.Do("until context lobby 60");
        for (int i = 0; i * Evening < count; i++)
            Console.WriteLine(JsonConvert.SerializeObject(session.SpendEvening(firstSeed + i, Math.Min(Evening, count - i * Evening))));
    }

    public void Dispose() => _player.Dispose();

    private SoakRide SpendEvening(int seed, int presses)
    {
        _whims = new Random(seed);
        _faults.Clear();
        _faultyWay.Clear();
        Do($"seed {seed}");
        Do($"gear {1 + seed % 10}");
        Do($"clock +{_whims.Next(1, 30)}h");
        Do($"give equipment_weapon_shotgun {_whims.Next(6)}");
        foreach (string item in new[] { "currency_gems", "currency_coins", "key_common", "key_epic", "random_design" })
            Do($"give {item} {_whims.Next(1500)}");
        _driven = 0;
        int atHome = presses / 2;
        PressAll(atHome);
        Must("lobby");
        Must($"ride level_{_whims.Next(1, 15):00} wheel");
        PressAll(presses - atHome);
        Must("lobby");
        Check();
        return new SoakRide
        {
            Seed = seed, End = "home", Seconds = _driven, Megabytes = Weigh(), Objects = Count(),
            Faults = [.. _faults.Distinct()], Way = [.. _faultyWay],
        };
    }

    private void PressAll(int presses)
    {
        if (LookAround(presses, mayRide: true) < presses)
            Fault($"nothing can be pressed any more ({string.Join(' ', ScreenReader.OpenWindows())})");
    }

    private SoakRide Ride(int seed)
    {
        _whims = new Random(seed);
        _faults.Clear();
        _faultyWay.Clear();
        Do($"seed {seed}");
        Do("give currency_gems 100");
        if (_whims.Next(8) == 0)
            Do($"gear {_whims.Next(1, 11)}");
        if (_whims.Next(4) == 0)
            Do($"clock +{_whims.Next(1, 30)}h");
        Tidy();
        LookAround(_whims.Next(25));

        string level = $"level_{_whims.Next(1, 15):00}";
        if (Driver.Ride.Context == "lobby")
            Must($"ride {level}");
        (string end, int seconds) = Drive();
        Do("play off");
        Must("lobby");
        Do("seconds 2");
        Check();
        return new SoakRide
        {
            Seed = seed, Level = level, End = end, Seconds = seconds, Megabytes = Weigh(), Objects = Count(),
            Faults = [.. _faults.Distinct()], Way = [.. _faultyWay],
        };
    }

    /// <summary>Merges all equipment: otherwise only the collection would grow, and hide a leak.</summary>
    private static void Tidy()
    {
        if (Driver.Ride.Context != "lobby" || Application.Instance?.GlobalContext.Get<EquipmentModule>() is not { } equipment)
            return;
        while (equipment.HasAnyMerge())
            equipment.MergeAll();
    }

    /// <summary>Presses random buttons, mostly in the front window. Returns how often there was one.</summary>
    /// <param name="mayRide">Whether to go on in a ride when one of the buttons starts it.</param>
    private int LookAround(int presses, bool mayRide = false)
    {
        int pressed = 0, idle = 0;
        while (pressed < presses && idle < MostIdle && (mayRide || Driver.Ride.Context == "lobby") && !_player.IsOver)
        {
            List<UIObject> things = [.. ScreenReader.OpenWindows().Distinct()
                .SelectMany(ScreenReader.Pressable)
                .Where(thing => !Links.Contains(thing.Name))];
            (pressed, idle) = things.Count > 0 ? (pressed + 1, 0) : (pressed, idle + 1);
            if (things.Count > 0)
                Do($"press {things[_whims.Next(things.Count)].Name}");
            Do($"frames {_whims.Next(1, 60)}");
            if (Driver.Ride.Phase is "waiting" or "running")
                DriveOn();
            Check();
        }
        return pressed;
    }

    /// <summary>Drives for some seconds, so that a ride shows more than its pause button.</summary>
    private void DriveOn()
    {
        const string skill = "careless";
        int seconds = _whims.Next(1, 10);
        Do($"play {skill}");
        Do($"seconds {seconds}");
        _driven += seconds;
        if (Driver.Ride.Phase == "running")
            Happen(skill);
        Do("play off");
    }

    private (string End, int Seconds) Drive()
    {
        string skill = _whims.Next(2) == 0 ? "careless" : "fair";
        Do($"play {skill}");
        string end = "none";
        double path = -1;
        int idle = 0;
        for (int second = 0; second < LongestRide && !_player.IsOver; second++)
        {
            Do(RideSecond);
            Check();
            if (Driver.Ride.State() is not { } round)
                return ("exit", second);
            string phase = (string)round["phase"]!;
            if (phase is "won" or "dead")
                end = phase;
            if (phase == "results")
            {
                if (!Do("until window RoundResultWindow 30").IsGood)
                    Fault("no results are shown after the ride");
                return (end, second);
            }
            idle = (double)round["path"]! == path ? idle + 1 : 0;
            path = (double)round["path"]!;
            if (idle > Patience)
            {
                Fault($"the ride does not go on: {phase}, {string.Join(' ', ScreenReader.OpenWindows())}");
                return ("stuck", second);
            }
            if (ScreenReader.IsOpen("RoundExitWindow"))
                Press("stay", skill);
            else if (ScreenReader.IsOpen("RoundPauseWindow") && !ScreenReader.IsOpen("RoundLevelUpWindow"))
                Press("continue", skill);
            else if (ScreenReader.IsOpen("RoundRevivalWindow") && _whims.Next(2) == 0)
                Press(_whims.Next(2) == 0 ? "free" : "repair", skill);
            else if (phase == "running" && Happen(skill))
                return (_player.IsOver ? "quit" : "exit", second);
        }
        Must("win");
        Do("until window RoundResultWindow 30");
        return (_player.IsOver ? "quit" : "long", LongestRide);
    }

    /// <summary>Presses with the finger that steers during a ride.</summary>
    private void Press(string name, string skill)
    {
        Do("play off");
        Do($"press {name}");
        Do($"frames {_whims.Next(1, 200)}");
        Do($"play {skill}");
    }

    /// <summary>Sometimes does something unexpected, such as pausing. True when the player has left the ride.</summary>
    private bool Happen(string skill)
    {
        switch (_whims.Next(120))
        {
            case 0:
                Do("die");
                break;
            case 1:
                Do("win");
                break;
            case 2 or 3:
                Do("play off");
                Do("press pause");
                Do($"frames {_whims.Next(1, 90)}");
                if (_whims.Next(2) == 0)
                {
                    Do("press EXIT");
                    Do($"frames {_whims.Next(1, 90)}");
                    Do("press EXIT");
                    if (Do("until context lobby 10").IsGood)
                        return true;
                }
                Do($"play {skill}");
                break;
            case 4 or 5:
                Do("focus off");
                Do($"seconds {_whims.Next(1, 5)}");
                Do("focus on");
                break;
            case 6:
                Do($"clock +{_whims.Next(1, 50)}h");
                break;
            case 7 or 8:
                Do($"spawn {Bosses[_whims.Next(Bosses.Length)]}");
                break;
            case 9:
                Do("lobby");
                return true;
            case 10 when _mayQuit && _whims.Next(8) == 0:
                Do("quit");
                return true;
            case < 30:
                Do($"ability {Abilities[_whims.Next(Abilities.Length)].GetMemberDescription()} {_whims.Next(-1, 6)}");
                break;
            case < 34:
                Do($"hurt {_whims.Next(1, 200)}");
                break;
        }
        return false;
    }

    /// <summary>The memory in use after a garbage collection, in megabytes.</summary>
    private static double Weigh()
    {
        for (int i = 0; i < 2; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        return Math.Round(GC.GetTotalMemory(forceFullCollection: true) / 1e6, 2);
    }

    /// <summary>The number of objects, by the window or the object that they belong to.</summary>
    private static Dictionary<string, int> Count()
    {
        var counts = new Dictionary<string, int>();
        foreach (SceneObject root in Scenes.Loaded.Append(Scenes.Persistent).SelectMany(scene => scene.Roots))
            Add(root, root.Name, 2);
        return counts;

        void Add(SceneObject thing, string name, int depth)
        {
            counts[name] = counts.GetValueOrDefault(name) + 1;
            foreach (SceneObject child in thing.Children)
                Add(child, depth > 0 ? $"{name}/{child.Name}" : name, depth - 1);
        }
    }

    private void Check()
    {
        if (_player.IsOver)
            return;
        JToken state = Do("state").Value!;
        foreach (JToken fault in state["exceptions"]!.Concat(state["errors"]!))
            Fault((string)fault!);
        if (Application.Instance?.GlobalContext is not { IsLoaded: true } game)
            return;
        foreach (InventoryItemId id in Enum.GetValues<InventoryItemId>())
        {
            if (game.Get<InventoryModule>()!.GetItem(id) < 0)
                Fault($"there are less than none of {id}");
        }
    }

    private void Must(string command)
    {
        if (Do(command) is { IsGood: false } answer && !_player.IsOver)
            Fault($"{command}: {answer.Problem} ({string.Join(' ', ScreenReader.OpenWindows())})");
    }

    private void Fault(string text)
    {
        if (_faults.Count == 0)
            _faultyWay.AddRange(_way);
        _faults.Add(text);
    }

    private CommandResult Do(string command)
    {
        CommandResult answer = _player.IsOver ? CommandResult.Bad("the game is over") : _player.Do(command);
        if (command is "state" or RideSecond)
            return answer;
        _way.Enqueue(answer.IsGood ? command : $"{command} ({answer.Problem})");
        if (_way.Count > WayLength)
            _way.Dequeue();
        return answer;
    }
}
