/*
 * Measures weapon abilities against the damage and timing in their configs, and checks that they
 * fall silent after a death and leave nothing behind when removed. Have brings an ability to a
 * level, GetPlace picks a spot for the target by the type of the config, and Measure steps the
 * ability through Simulate and divides the damage by the time. The two tests that measure damage
 * pause the ride and step the abilities by hand, while the last test runs whole frames.
 */
using Driver;
using Engine;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;

namespace Tests.Combat;

public class AttackTests : CombatTest
{
    /// <summary>
    /// Base forms stand before their evolved forms, because learning an evolved form destroys its
    /// base. The level is the one to test, counted from 0.
    /// </summary>
    private static readonly (AbilityId Id, int Level)[] All =
    [
        (AbilityId.AbilityAura, 0), (AbilityId.AbilityAuraEvolve, 0), (AbilityId.AbilityBoomerang, 1),
        (AbilityId.AbilityBoomerangEvolve, 0), (AbilityId.AbilityLightning, 2), (AbilityId.AbilityLightningEvolve, 0),
        (AbilityId.AbilityAirStrike, 0), (AbilityId.AbilityAirStrikeEvolve, 0), (AbilityId.AbilityRocket, 2),
        (AbilityId.AbilityRocketEvolve, 0), (AbilityId.AbilityDiscoBall, 0), (AbilityId.AbilityDiscoBallEvolve, 0),
        (AbilityId.AbilityCircularSaw, 1), (AbilityId.AbilityCircularSawEvolve, 0), (AbilityId.AbilityGrenadeLauncher, 0),
    ];

    [Fact]
    public void Each_does_the_damage_that_its_data_and_its_gear_say_at_any_frame_rate()
    {
        StartFight();
        Live.Pause();
        foreach ((AbilityId id, int level) in All)
        {
            BaseAbility ability = Have(id, level);
            Settings.Modifiers.AddAttack(0.5f, this, id);
            // Both roundings in Hit matter. With a base attack of 25, the bonus of 0.5 gives
            // (int)37.5 = 37, and a factor of 0.5 from the config then gives (int)18.5 = 18.
            float perSecond = ExpectedDamage.PerSecond(GetConfig(id, level), Hit);
            foreach (int rate in (int[])[30, 120])
            {
                float actual = Measure(ability, GetConfig(id, level), rate);
                Assert.True(Math.Abs(actual - perSecond) <= perSecond * 0.1f, $"{id} at {rate} frames a second: {actual}, not {perSecond}");
            }
        }

        // The damage of a hit, which is always a whole number.
        static float Hit(float factor) => (int)(factor * (int)(1.5f * Settings.BaseAttack));
    }

    [Fact]
    public void Quicker_reloading_and_longer_effects_count_for_every_weapon_that_has_them()
    {
        (AbilityId Id, bool IsLasting)[] weapons =
        [
            (AbilityId.AbilityAirStrike, true), (AbilityId.AbilityDiscoBall, true), (AbilityId.AbilityCircularSaw, true),
            (AbilityId.AbilityBoomerang, false), (AbilityId.AbilityLightning, false), (AbilityId.AbilityRocket, false),
        ];
        StartFight();
        Live.Pause();
        Place(ahead: -4); // because a saw blade never hits the same one twice in a row
        foreach ((AbilityId id, bool isLasting) in weapons)
        {
            BaseAbility ability = Have(id, 0);
            // The baseline is taken without modifiers and raised by a tenth, so that a small
            // difference between two runs doesn't pass for a gain. Each modifier is set back to 0
            // under the same source before the next measurement, or its effect would be credited
            // to the other modifier or raise the next weapon's baseline.
            float clearlyMore = Measure(ability, GetConfig(id, 0)) * 1.1f;
            Settings.Modifiers.AddRechargeTime(0.5f, this);
            Assert.True(Measure(ability, GetConfig(id, 0)) > clearlyMore, $"{id} reloads as slowly as ever");
            Settings.Modifiers.AddRechargeTime(0, this);
            if (!isLasting)
                continue;
            Settings.Modifiers.AddActivityTime(0.5f, this);
            Assert.True(Measure(ability, GetConfig(id, 0)) > clearlyMore, $"{id} lasts no longer");
            Settings.Modifiers.AddActivityTime(0, this);
        }
    }

    /// <summary>Stops the abilities after some frames, while their weapons are in the air.</summary>
    [Theory]
    [InlineData(47)]
    [InlineData(203)]
    public void Nothing_is_seen_or_heard_of_them_after_a_death_and_nothing_is_left_in_the_end(int frames)
    {
        StartFight();
        // A kart has either a base form or its evolved form, so both are tried in turn.
        AbilityId[] ids = [.. All.Select(ability => ability.Id)];
        // The list holds the base objects too, although seven of them are destroyed as soon as
        // their evolved forms are learnt. They are kept to check at the end that their stages are
        // gone as well.
        List<AttackAbility> abilities = [.. ids.Select(id => (AttackAbility)Have(id, 0))];
        List<AttackAbility> replaced = abilities.FindAll(ability => ability.IsDestroyed);
        Assert.Equal(7, replaced.Count);
        abilities.RemoveAll(replaced.Contains);
        Frames(frames);

        Kart.Hero.ApplyDamage(100_000);
        Assert.All(abilities, ability => Assert.False(ability.Stage.IsActiveInHierarchy));
        Assert.DoesNotContain(abilities.SelectMany(ability => ability.Stage.Components), part => part is AudioSource { IsPlaying: true });
        Release(120);
        Live.ReviveHero();
        Live.Resume();
        Touch(frames: frames);
        Assert.All(abilities, ability => Assert.True(ability.Stage.IsActiveInHierarchy));

        // The ids include the replaced bases, so RemoveAbility is also called for abilities that
        // are no longer held and has to cope with that.
        foreach (AbilityId id in ids)
            Abilities.RemoveAbility(id);
        Assert.All(abilities.Concat(replaced), ability => Assert.True(ability.Stage.IsDestroyed));
        Assert.Empty(Exceptions);
    }

    private static object GetConfig(AbilityId id, int level) => Round.GetAbilityConfigStorage().GetConfig()!.GetConfig<object>(id, level)!;

    /// <summary>
    /// The first append gives level 0, so level 2 takes three. The ability must not be held
    /// beforehand, or it would end up at a higher level.
    /// </summary>
    private static BaseAbility Have(AbilityId id, int level)
    {
        for (int i = 0; i <= level; i++)
            Abilities.AppendAbility(id);
        return Kart.Abilities.GetAbility(id)!;
    }

    /// <summary>Only the ability is updated, so that the kart and its one enemy stay in their places.</summary>
    /// <returns>Its damage per second.</returns>
    private static float Measure(BaseAbility ability, object config, int rate = 30)
    {
        const float seconds = 60;
        (float ahead, float radius) = GetPlace(config);
        TestTarget target = Place(ahead);
        target.Get<SphereCollider>()!.Radius = radius;
        // Without the reset, the state left by a measurement at another rate would run on into
        // this one.
        ability.Reset();
        Simulate(ability, 10, rate); // the first seconds don't count
        target.Hits.Clear();
        Simulate(ability, seconds, rate);
        float perSecond = target.Damage / seconds;
        target.Object.Destroy();
        return perSecond;
    }

    private static void Simulate(BaseAbility ability, float seconds, int rate)
    {
        // Physics steps have a fixed length, so frame time is saved up and spent in whole steps
        // before each update. With a step of 0.02 s at 30 frames a second, the first frame gives
        // one step and leaves 0.0133 s; the second then has 0.0467 s and gives two.
        float owed = 0;
        for (int i = 0; i < seconds * rate; i++)
        {
            for (owed += 1f / rate; owed >= Time.FixedDelta; owed -= Time.FixedDelta)
                ability.SimulateFixed(Time.FixedDelta);
            ability.SimulateUpdate(1f / rate);
        }
    }

    /// <summary>Where the enemy must stand, and its radius, so that the ability always hits it.</summary>
    private static (float Ahead, float Radius) GetPlace(object config) => config switch
    {
        AbilityAuraConfig => (3, 1),
        AbilityBoomerangConfig => (20, 1),
        AbilityCircularSawConfig saw => (saw.ForwardOffset + saw.SpanRadius, 1),
        AbilityAirStrikeConfig => (60, 90),
        AbilityDiscoBallConfig => (30, 90),
        _ => (60, 1),
    };
}
