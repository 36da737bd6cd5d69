/*
 * Checks how Targets hands out targets to guns, and that a longer reach lets weapons hit farther
 * ones. TestTarget objects are placed relative to the kart, and Choose asks for a gun's target
 * from a fixed ability's transform. A gun is just an object used as a key, so Targets remembers
 * choices between calls, and the order of the calls matters.
 */
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;

namespace Tests.Combat;

public class TargetTests : CombatTest
{
    private static readonly AbilityShootingConfig Aim = new()
    {
        MaxDistance = 50, AimBackWidth = 10, AimFrontWidth = 30, IsSeparateTarget = 1,
    };

    [Fact]
    public void A_gun_keeps_its_target_until_that_leaves_its_sight()
    {
        StartFight();
        object gun = new();
        TestTarget far = Place(ahead: 40);
        Assert.Same(far, Targets.ValidateTarget(Kart.Abilities.GetAbility(AbilityId.AbilityBonusHeal)!.Transform, gun, Aim));
        TestTarget near = Place(ahead: 10);
        Assert.Same(far, Choose(gun));
        // One metre past MaxDistance, so the gun has to drop the target it held although a nearer
        // one stood there.
        far.Offset = far.Offset with { Z = 51 };
        Frames();
        Assert.Same(near, Choose(gun));
        near.Offset = near.Offset with { X = 8 }; // outside the aim area, which is narrower near the gun
        Frames();
        Assert.Null(Choose(gun));
    }

    [Fact]
    public void Guns_share_out_the_targets_and_forget_the_dead()
    {
        StartFight();
        object first = new(), second = new();
        TestTarget near = Place(ahead: 10), far = Place(ahead: 20);
        Assert.Same(near, Choose(first));
        Assert.Same(far, Choose(second));
        Targets.DeregisteredTarget(far);
        // With far gone, sharing the only target left beats having none, in spite of
        // IsSeparateTarget.
        Assert.Same(near, Choose(second));
        Targets.ReleaseWeapon(second);
        Targets.DeregisteredTarget(near);
        Assert.Null(Choose(first));
    }

    [Theory]
    [InlineData(AbilityId.AbilityMachineGun, 80)]
    [InlineData(AbilityId.AbilityRocket, 90)]
    [InlineData(AbilityId.AbilityBoomerang, 60)]
    public void A_longer_reach_brings_weapons_to_targets_farther_away(AbilityId weapon, float ahead)
    {
        StartFight(weapon);
        TestTarget target = Place(ahead);
        Seconds(5, 60);
        // The target keeps its distance to the kart, so only the longer reach can explain later
        // hits.
        Assert.Empty(target.Hits);
        Abilities.AppendAbility(AbilityId.AbilityPassiveBulletRange);
        Seconds(5, 60);
        Assert.NotEmpty(target.Hits);
    }

    private static object? Choose(object gun) =>
        Targets.ValidateTarget(Kart.Abilities.GetAbility(AbilityId.AbilityBonusHeal)!.Transform, gun, Aim);
}
