using System.Numerics;
using System.Reflection;
using Core.Util;
using Desktop;
using Driver;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;
using Newtonsoft.Json;

namespace Benchmarks.Weapons;

/// <summary>Lets one ability after another attack a crowd from a standing kart and measures its damage.</summary>
public sealed class ShootingRange
{
    private const int Seconds = 60;

    /// <summary>Abilities whose hits depend on chance are measured for this many seconds.</summary>
    private const int LongSeconds = 900;
    private const int StrideSeconds = 10;

    /// <summary>Metres by which the crowd moves back during an air strike, so that all of its bombs fall among the enemies.</summary>
    private const float RunLength = 140;
    private const string Frame = "frames 1";

    private readonly Player _player;
    private readonly int _rate;
    private readonly TargetCrowd _crowd;
    private readonly DiscoBallObserver _disco;
    private readonly RoundContext _round;
    private readonly AbilityModule _abilities;
    private readonly SettingsModule _settings;
    private readonly KartBehaviour _kart;

    private ShootingRange(Player player, int rate)
    {
        (_player, _rate) = (player, rate);
        Do("seed 1");
        Do("ride level_01");
        _round = (RoundContext)Application.Instance!.LocalContext;
        _abilities = _round.Get<AbilityModule>()!;
        _settings = _round.Get<SettingsModule>()!;
        _kart = _round.Get<HeroModule>()!.Kart;
        _kart.KartSettings.MaxSpeed = 0;
        Do("touch 0.5 0.3");
        _crowd = new TargetCrowd(_round);
        _disco = new DiscoBallObserver(_crowd);
    }

    /// <summary>Writes a line for each level of each ability.</summary>
    /// <param name="chosen">Names of abilities as in the data; without them all. "window" shows the fight.</param>
    public static void Play(int rate, IReadOnlyList<string> chosen)
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-weapons").FullName;
        var options = new GameOptions { IsHeadless = !chosen.Contains("window"), IsFast = true, FrameRate = rate, DataFolder = folder };
        using (var player = new Player(options, isPlayed: true))
        {
            var range = new ShootingRange(player, rate);
            // Passive abilities last, because their effect stays.
            foreach (AbilityId id in Enum.GetValues<AbilityId>().OrderBy(AbilitiesConstConfigs.IsPassiveAbility))
            {
                string name = id.GetMemberDescription().Replace("ability_", "");
                if (id == AbilityId.Undefined || AbilitiesConstConfigs.IsBonusAbility(id)
                    || !chosen.All(word => word == "window") && !chosen.Contains(name))
                {
                    continue;
                }
                if (AbilitiesConstConfigs.IsPassiveAbility(id))
                    range.Help(id, name);
                else
                    range.Fight(id, name);
            }
        }
        Directory.Delete(folder, recursive: true);
    }

    private void Fight(AbilityId id, string name)
    {
        foreach (AbilityId other in _abilities.ActiveAbilities.ToList())
            _abilities.RemoveAbility(other);
        for (int level = 0; level <= _abilities.GetMaxLevel(id); level++)
        {
            Do($"ability {name} {level}");
            object config = GetConfig(id, level);
            _crowd.Ahead = config switch
            {
                AbilityAuraConfig => 4.5f,
                // The first enemy stands within the ring of blades, the others outside.
                AbilityCircularSawConfig saw => saw.ForwardOffset + saw.SpanRadius + saw.ItemRadius,
                AbilityAirStrikeConfig => 5,
                AbilityShootingConfig => 14,
                AbilityBoomerangConfig => 22,
                AbilityDiscoBallConfig => 30,
                _ => 46,
            };
            int seconds = config is AbilityAirStrikeConfig or AbilityDiscoBallConfig ? LongSeconds : Seconds;
            Pass(StrideSeconds);
            _disco.Begin(_abilities.GetAbility(id) as AbilityDiscoBall);
            int before = GetDamage(id);
            Pass(seconds, config is AbilityAirStrikeConfig ? RunLength : 0);
            var guns = new List<ShootingWeapon>();
            _kart.Object.GetInChildren(guns);
            float rate = ExpectedDamage.PerSecond(config, factor => (int)(factor * _settings.GetAttack(id)), guns.Count);
            double promised = rate * GetReach(config);
            Write(new WeaponTrial(name, level, promised, (GetDamage(id) - before) / (double)seconds));
        }
    }

    /// <summary>How many enemies a hit reaches on average.</summary>
    private float GetReach(object config) => config switch
    {
        AbilityCircularSawConfig => 1,
        AbilityDiscoBallConfig ball => _disco.GetReach(ball.CollisionLifeTime),
        AbilityAirStrikeConfig strike => GetBombReach(strike),
        AbilityShootingConfig gun => Enumerable.Range(0, Math.Min(TargetCrowd.Count, gun.MaxCollisions))
            .Sum(pierced => MathF.Pow(1 - gun.CollisionDamageReduce, pierced)),
        _ => TargetCrowd.Count,
    };

    /// <summary>For bombs on a random lane, with a random distance to their target.</summary>
    private float GetBombReach(AbilityAirStrikeConfig strike)
    {
        const int draws = 20_000;
        var chance = new Random(1);
        SectorBehaviour sector = _round.Get<LevelModule>()!.CurrentSector!;
        int found = 0;
        for (int i = 0; i < draws; i++)
        {
            float aside = (chance.Next(sector.Lines) - (sector.Lines - 1) / 2f) * sector.LineWidth + Spread();
            float ahead = (chance.NextSingle() - 0.5f) * RunLength;
            found += new Vector2(aside, ahead).Length() <= strike.ExplosionRadius + _crowd.Radius ? TargetCrowd.Count : 0;
        }
        return found / (float)draws;

        float Spread() => (chance.NextSingle() * 2 - 1) * strike.ExplosionSpread;
    }

    /// <summary>
    /// Measures the factor by which a passive ability improves the kart; for regeneration, the health restored in a minute.
    /// </summary>
    private void Help(AbilityId id, string name)
    {
        Dictionary<string, float> without = ReadModifiers();
        for (int level = 0; level <= _abilities.GetMaxLevel(id); level++)
        {
            Do($"ability {name} {level}");
            object config = GetConfig(id, level);
            float factor = (float)config.GetType().GetField("Factor")!.GetValue(config)!;
            if (config is AbilityPassiveRegenerationConfig mending)
            {
                float promised = MathF.Floor(Seconds / mending.Time) * Math.Max(1, (int)(factor * _kart.Hero.HealthMax));
                Write(new WeaponTrial(name, level, promised, Mend()));
                continue;
            }
            // An ability without any effect leaves them all, which is a factor of 1.
            (string? changed, float value) = ReadModifiers().FirstOrDefault(modifier => modifier.Value != without[modifier.Key]);
            float actual = changed == null ? 1 : without[changed] == 0 ? 1 + value : value / without[changed];
            bool isLessBetter = changed is nameof(SettingsModifiers.GetDamageToHero) or nameof(SettingsModifiers.GetRechargeTime);
            Write(new WeaponTrial(name, level, isLessBetter ? 1 - factor : 1 + factor, actual));
        }
        _abilities.RemoveAbility(id);

        float Mend()
        {
            Do($"hurt {_kart.Hero.Health * 3 / 4}");
            int before = _kart.Hero.Health;
            // Begin right after a repair, so that the measured minute doesn't begin or end with one.
            for (int i = 0; i < Seconds && _kart.Hero.Health == before; i++)
                Pass(1);
            Pass(1);
            before = _kart.Hero.Health;
            Pass(Seconds);
            return _kart.Hero.Health - before;
        }
    }

    /// <summary>What the modifiers make of 10,000 coins, metres, seconds and so on, by the names of their functions.</summary>
    private Dictionary<string, float> ReadModifiers()
    {
        const int amount = 10_000;
        return typeof(SettingsModifiers).GetMethods()
            .Where(method => method.Name.StartsWith("Get", StringComparison.Ordinal) && method.DeclaringType == typeof(SettingsModifiers))
            .ToDictionary(method => method.Name, Measure);

        float Measure(MethodInfo method) =>
            Convert.ToSingle(method.Invoke(_settings.Modifiers, [.. method.GetParameters().Select(GetArgument)]));

        static object GetArgument(ParameterInfo parameter) =>
            parameter.ParameterType == typeof(AbilityId) ? AbilityId.AbilityAura : Convert.ChangeType(amount, parameter.ParameterType);
    }

    private static void Write(WeaponTrial trial) => Console.WriteLine(JsonConvert.SerializeObject(trial));

    private object GetConfig(AbilityId id, int level) => _round.GetAbilityConfigStorage().GetConfig()!.GetConfig<object>(id, level)!;

    private int GetDamage(AbilityId id) => _round.Get<StatisticModule>()!.DamageDealt.GetValueOrDefault(id);

    /// <summary>Lets time pass.</summary>
    /// <param name="way">Metres by which the crowd moves back in this time.</param>
    private void Pass(int seconds, float way = 0)
    {
        for (int i = 0; i < seconds * _rate; i++)
        {
            _crowd.Ahead += way / seconds / _rate;
            _crowd.Hold();
            Do(Frame);
            _disco.Look(1f / _rate);
        }
    }

    private void Do(string command)
    {
        if (_player.Do(command) is { IsGood: false } answer)
            throw new InvalidOperationException($"{command}: {answer.Problem}");
    }
}
