/*
 * Runs seeded tries in which a ride with random abilities is cut short in one of several ways, and
 * reports what stays behind. Play first makes two tries to get a baseline of object counts and
 * waiting flows in the lobby, then alternates Try, which rides and interrupts, with CheckLobby,
 * which compares the lobby with that baseline. Try also calls CheckSilence while the ride stands
 * still and CheckRide once it goes on. The checks and failed commands add to one shared list of
 * faults, which Play prints and clears after a try.
 */
using Core.Util;
using Driver;
using Engine;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;
using Game.Client.Round.Weapon;

namespace Benchmarks.Soak;

/// <summary>
/// Interrupts an ability in a random frame, for example by a pause or a death, and checks that nothing of the ability is left
/// behind.
/// </summary>
public sealed class InterruptedAbility : IDisposable
{
    /// <summary>
    /// Play picks a kind by seed % 7, so seed 8 gives "win". "other vehicle" has no case of its own
    /// in Try and is handled by the default branch, where a new kind without a case would land too.
    /// </summary>
    private static readonly string[] Kinds = ["exit", "win", "die", "pause", "repair", "choose", "other vehicle"];
    private static readonly AbilityId[] Abilities =
        [.. Enum.GetValues<AbilityId>().Where(id => id != AbilityId.Undefined && !AbilitiesConstConfigs.IsBonusAbility(id))];

    private readonly Player _player;
    private readonly List<string> _faults = [];
    /// <summary>
    /// The baseline by object name, taken once after the first two tries and not updated later.
    /// What one try leaves behind is therefore reported again by later tries for as long as it
    /// exists, and the first report points to the cause.
    /// </summary>
    private Dictionary<string, int> _usual = [];
    private int _usualWaits;

    private InterruptedAbility(string folder) =>
        _player = new(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true);

    /// <summary>Makes this many tries and writes a line for each fault.</summary>
    public static void Play(int firstSeed, int count)
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-interruptions").FullName;
        int faulty = 0;
        using (var session = new InterruptedAbility(folder))
        {
            session.Do("until context lobby 60");
            session.Do("gear 9");
            // One ride first, because what is loaded once stays in memory.
            session.Try(new Random(0), "win");
            session.Try(new Random(0), "other vehicle");
            (session._usual, session._usualWaits) = (Count(), Wait.Count);
            // Faults from the two tries before the baseline must not be charged to the first
            // counted one.
            session._faults.Clear();
            for (int seed = firstSeed; seed < firstSeed + count; seed++)
            {
                string kind = Kinds[seed % Kinds.Length];
                string what = session.Try(new Random(seed), kind);
                session.CheckLobby();
                foreach (string fault in session._faults)
                    Console.WriteLine($"try {seed}, {kind} with {what}: {fault}");
                // Counts faulty tries, not faults: a try with three faults adds 1.
                faulty += session._faults.Count > 0 ? 1 : 0;
                session._faults.Clear();
            }
        }
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"{count} tries, {faulty} left something behind");
        if (faulty > 0)
            Environment.ExitCode = 1;
    }

    public void Dispose() => _player.Dispose();

    /// <returns>The names of the abilities used.</returns>
    private string Try(Random chance, string kind)
    {
        // The choices of a try, including the seed of the game, are drawn from this one generator,
        // so a seed repeats them. Adding, removing or moving a draw changes what the existing
        // seeds play.
        Do($"seed {chance.Next()}");
        Do($"ride level_{chance.Next(1, 15):00}");
        Do("touch 0.5 0.2");
        // GetItems may draw the same ability more than once, so one to three different ones
        // remain.
        List<AbilityId> owned = [.. chance.GetItems(Abilities, 3).Distinct()];
        foreach (AbilityId id in owned)
            Do($"ability {id.GetMemberDescription()} {chance.Next(3)}");
        Do($"spawn walker_desert 50 {chance.Next(30)}");
        // The moment of the interruption: 1 to 499 frames after the abilities were given, as the
        // upper bound is exclusive.
        Do($"frames {chance.Next(1, 500)}");
        switch (kind)
        {
            case "exit":
                break;
            // The kind is itself the command. The ride is then left 1 to 199 frames later, so what
            // follows a win or a death is cut off at a random point as well.
            case "win":
            case "die":
                Do(kind);
                Do($"frames {chance.Next(1, 200)}");
                break;
            // A window may have paused the ride already.
            case "pause" when Driver.Ride.Phase != "running":
                CheckSilence();
                break;
            case "pause":
                Do("press pause");
                CheckSilence();
                Do($"frames {chance.Next(30, 90)}");
                Do("press continue");
                CheckRide(chance);
                break;
            case "repair":
                Do("die");
                Do($"frames {chance.Next(1, 200)}");
                CheckSilence();
                // Revives through the module instead of pressing a button, so the try does not
                // depend on which window is open in this frame.
                Round.Get<LiveModule>()!.ReviveHero();
                Round.Get<LiveModule>()!.Resume();
                CheckRide(chance);
                break;
            case "choose":
                Round.Get<ExperienceModule>()!.AddExperienceForNewLevel();
                Do("frames 2");
                CheckSilence();
                Do("play fair");
                Do("seconds 4");
                Do("play off");
                CheckRide(chance);
                break;
            default:
                // Only one frame passes in the lobby before the next ride, so leftovers of the
                // first ride get little time to vanish. The vehicle is drawn from the ids 1 to 6.
                Do("lobby");
                Do("frames 1");
                Application.Instance!.GlobalContext.Get<EquipmentModule>()!.SetCurrentVehicleId((VehicleId)chance.Next(1, 7));
                Do($"ride level_{chance.Next(1, 15):00}");
                Do("touch 0.5 0.2");
                Do($"frames {chance.Next(1, 100)}");
                break;
        }
        // Each kind ends here. The baseline was taken after the same three seconds in the lobby,
        // which makes the counts comparable.
        Do("lobby");
        Do("seconds 3");
        return string.Join(", ", owned);
    }

    /// <summary>
    /// Read anew on each use, because the local context changes between lobby and ride. The cast
    /// throws if the current context is not that of a round.
    /// </summary>
    private static RoundContext Round => (RoundContext)Application.Instance!.LocalContext;

    /// <summary>
    /// Evaluated lazily, so each enumeration walks the objects that exist at that time. The
    /// persistent scene is included because its objects outlive a ride.
    /// </summary>
    private static IEnumerable<SceneObject> Things =>
        Scenes.Loaded.Append(Scenes.Persistent).SelectMany(scene => scene.Roots).SelectMany(Below);

    private static IEnumerable<SceneObject> Below(SceneObject thing) => thing.Children.SelectMany(Below).Prepend(thing);

    /// <summary>Checks that no weapon can be heard while the ride is paused.</summary>
    private void CheckSilence()
    {
        // Objects are recognized by the ending of their name alone. One silent state is enough to
        // pass: not playing, muted, or a paused listener.
        foreach (SceneObject thing in Things.Where(thing => thing.Name.EndsWith("_stage", StringComparison.Ordinal)))
        {
            IEnumerable<AudioSource> sounds = Below(thing).SelectMany(part => part.Components).OfType<AudioSource>();
            if (sounds.Any(source => source is { IsPlaying: true, IsMuted: false }) && !AudioListener.IsPaused)
                _faults.Add($"{thing.Name} is heard while the ride stands still");
        }
    }

    /// <summary>Continues the ride, removes all abilities, and checks that their objects are gone.</summary>
    private void CheckRide(Random chance)
    {
        // The ride may end or stop during these frames. Then there is nothing to check, and
        // CheckLobby still looks for leftovers afterwards.
        Do($"frames {chance.Next(1, 200)}");
        if (Driver.Ride.Phase != "running")
            return;
        AbilityModule abilities = Round.Get<AbilityModule>()!;
        // ToList makes a copy, so that removing abilities cannot disturb the enumeration.
        foreach (AbilityId id in abilities.ActiveAbilities.Concat(abilities.PassiveAbilities).ToList())
            abilities.RemoveAbility(id);
        // Gives the game two frames to clear away the objects of the removed abilities.
        Do("frames 2");
        foreach (SceneObject thing in Things)
        {
            if (thing.Name.EndsWith("_stage", StringComparison.Ordinal) || thing.Name is "projectile" or "gun")
                _faults.Add($"{thing.Name} is still on the road");
            if (thing.Get<TargetMarker>() is { Target: not null })
                _faults.Add("a target is still marked");
        }
    }

    private void CheckLobby()
    {
        // Only growth is a fault: with 3 usual and 5 now, "2 more" is reported, while fewer
        // passes. A name missing from the baseline counts as 0 there.
        foreach ((string name, int count) in Count())
        {
            if (count > _usual.GetValueOrDefault(name))
                _faults.Add($"{count - _usual.GetValueOrDefault(name)} more of \"{name}\" in the lobby");
        }
        if (Wait.Count > _usualWaits)
            _faults.Add($"{Wait.Count - _usualWaits} more flows wait for something");
        // Asks the player directly, because Do drops the value of the answer.
        var state = _player.Do("state").Value!;
        _faults.AddRange(state["exceptions"]!.Concat(state["errors"]!).Select(fault => (string)fault!));
    }

    private static Dictionary<string, int> Count() =>
        Things.GroupBy(thing => thing.Name).ToDictionary(same => same.Key, same => same.Count());

    /// <summary>
    /// A failed command becomes a fault of the current try instead of stopping it, so the remaining
    /// steps and checks still run.
    /// </summary>
    private void Do(string command)
    {
        if (_player.Do(command) is { IsGood: false } answer)
            _faults.Add($"{command}: {answer.Problem}");
    }
}
