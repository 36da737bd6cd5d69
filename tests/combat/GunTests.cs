/*
 * Checks the guns in a running game: their damage over time, piercing, line of fire, frenzy and
 * memory use. StartFight leaves the kart standing with one gun, Place sets up targets that record
 * their hits, and Seconds or UntilTrue runs frames while the gun fires by itself. Targets placed
 * with isKnown false are not registered with the target module, but bullets can still strike them,
 * which is how the tests see what passes through the first one.
 */
using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;
using Game.Client.Round.Weapon;
using Tests.Engine;

namespace Tests.Combat;

public class GunTests : CombatTest
{
    [Theory]
    [InlineData(AbilityId.AbilityMachineGun, 0, 30)]
    [InlineData(AbilityId.AbilityMachineGun, 2, 120)]
    [InlineData(AbilityId.AbilityMachineGunEvolve, 0, 30)]
    [InlineData(AbilityId.AbilityMachineGunEvolve, 0, 120)]
    [InlineData(AbilityId.AbilityRailGun, 0, 30)]
    [InlineData(AbilityId.AbilityRailGun, 2, 120)]
    [InlineData(AbilityId.AbilityShotGun, 0, 30)]
    [InlineData(AbilityId.AbilityShotGun, 2, 120)]
    public void Damage_follows_the_data_at_any_frame_rate(AbilityId id, int level, int rate)
    {
        StartFight(id);
        for (int i = 0; i < level; i++)
            Abilities.AppendAbility(id);
        Settings.Modifiers.AddAttack(0.5f, this, id);
        TestTarget target = Place(ahead: 14);
        AbilityShootingConfig config = Game.GlobalContext.GetAbilityConfigStorage().GetConfig<AbilityShootingConfig>(id, level);
        const int magazines = 4;
        // The last round of a magazine is followed by the reload instead of a cooldown. Ten rounds
        // 0.1 s apart with a reload of 1 s would take 9 × 0.1 + 1 = 1.9 s, so four magazines would
        // take 7.6 s.
        Seconds(magazines * ((config.AmmoCount - 1) * config.GlobalCooldown + Settings.Modifiers.GetRechargeTime(config.ReloadTime)), rate);
        int hit = (int)(config.Damage * Settings.Modifiers.GetAttackModifier(id) * Settings.BaseAttack);
        float expected = magazines * config.AmmoCount * hit;
        Assert.InRange(target.Damage, expected * 0.9f, expected * 1.1f);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_bullet_gets_weaker_with_each_it_pierces()
    {
        StartFight(AbilityId.AbilityRailGun);
        Place(ahead: 30);
        var behind = Enumerable.Range(1, 5).Select(i => Place(30 + i * 2, isKnown: false)).ToList();
        Seconds(1, 60);
        AbilityShootingConfig config = Game.GlobalContext.GetAbilityConfigStorage().GetRailGunConfig(0, AbilityId.AbilityRailGun);
        int first = (int)(config.Damage * Settings.BaseAttack);
        // The front target takes the full damage, so the sequence is compared from its second
        // value on. It loses a quarter at each target and is cut to a whole number: 100 would give
        // 75, 56, 42 and 31. Only the first hit of each target counts, and one that was never hit
        // would give 0 and fail.
        Assert.Equal(Weaker(first).Skip(1).Take(4), behind.Take(4).Select(target => target.Hits.FirstOrDefault()));
        Assert.Empty(behind[4].Hits); // a bullet pierces five targets at most

        // The sequence has no end, so callers must limit it with Take.
        static IEnumerable<int> Weaker(int damage)
        {
            for (; ; damage = (int)(damage - 0.25f * damage))
                yield return damage;
        }
    }

    [Fact]
    public void Gear_lets_bullets_go_through_one_more()
    {
        StartFight(AbilityId.AbilityMachineGun);
        Place(ahead: 14);
        TestTarget behind = Place(16, isKnown: false);
        Seconds(1, 60);
        Assert.Empty(behind.Hits);
        Settings.Modifiers.AddExtraBulletCollision(1, this);
        Seconds(1, 60);
        Assert.NotEmpty(behind.Hits);
    }

    [Fact]
    public void Guns_hold_their_fire_behind_a_hill()
    {
        StartFight(AbilityId.AbilityMachineGun);
        TestTarget target = Place(ahead: 30);
        Vector3 between = Kart.Transform.TransformPoint(new Vector3(0, 0, 15));
        // The box stands on the road layer halfway to the target, 15 m ahead of the kart.
        var hill = new SceneObject("hill") { Layer = LayersConfig.Road.Id, Transform = { Position = between } };
        hill.Add<BoxCollider>(box => box.Size = new Vector3(20, 10, 1));
        var gun = (IShootingWeaponInfo)Abilities.GetAbility(AbilityId.AbilityMachineGun)!;
        int full = gun.AmmoCount;
        Seconds(1, 60);
        // Unchanged ammunition shows that the gun did not fire at all; missing hits alone could
        // also mean that the hill stopped the bullets.
        Assert.Equal(full, gun.AmmoCount);
        hill.Destroy();
        Seconds(1, 60);
        Assert.NotEmpty(target.Hits);
    }

    [Fact]
    public void A_frenzy_uses_no_ammunition_and_hits_harder()
    {
        StartFight(AbilityId.AbilityMachineGunSuper);
        var gun = (IShootingWeaponInfo)Abilities.GetAbility(AbilityId.AbilityMachineGunSuper)!;
        TestTarget target = Place(ahead: 14);
        UntilTrue(() => gun.IsAlternative);
        Assert.Equal(1, gun.AmmoCount);
        // The first hit was made before the frenzy began, so it gives the normal damage for the
        // comparison. Clearing the list afterwards leaves only the frenzy's hits to count.
        int calm = target.Hits[0];
        target.Hits.Clear();
        Seconds(2.8f, 60);
        // The frenzy must still run after 2.8 s and be over after 3.2 s. The second one is held to
        // the same 2.8 s, so nothing left from the first may shorten it.
        Assert.True(gun.IsAlternative);
        Assert.InRange(target.Hits.Count, 38, 46); // twice as many as normal, because the gun never reloads
        Assert.Equal((int)(calm * 1.5f), target.Hits[^1], 1f);
        Seconds(0.4f, 60);
        Assert.False(gun.IsAlternative);
        UntilTrue(() => gun.IsAlternative);
        Seconds(2.8f, 60);
        Assert.True(gun.IsAlternative, "the second one is cut short");
    }

    [Theory]
    [InlineData(AbilityId.AbilityMachineGunSuperEvolve)]
    [InlineData(AbilityId.AbilityShotGunEvolve)]
    [InlineData(AbilityId.AbilityRailGun)]
    public void Steady_fire_leaves_no_garbage(AbilityId id)
    {
        StartFight(id);
        Place(ahead: 25);
        Place(ahead: 28, right: 3);
        // The gun fires for 12 s first, so that what is allocated only once at the start stays out
        // of the measurement. Dividing by 60 then gives the figure for one frame.
        Seconds(12, 60);
        Assert.InRange(Allocation.Least(() => Seconds(1, 60)) / 60, 0, 300);
    }
}
