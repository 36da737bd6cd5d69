/*
 * Checks the arithmetic by which bonuses change attack, damage, critical hits and recharge time,
 * and how angles are normalised. The modifiers are used on their own, without a ride, and each
 * contribution is stored under the object it came from.
 */
using Game.Client;
using Game.Client.Round;
using Game.Client.Vehicle;
using Tests.Engine;

namespace Tests.Round;

public class ModifierTests : EngineTest
{
    private readonly SettingsModifiers _modifiers = new();

    [Fact]
    public void Each_origin_has_one_contribution()
    {
        object first = new(), second = new();
        _modifiers.AddAttack(0.1f, first);
        // Replaces the 0.1 of the same origin, so the sum is 1 + 0.3 + 0.2 = 1.5, not 1.6. A later
        // 0 takes an origin's share away again.
        _modifiers.AddAttack(0.3f, first);
        _modifiers.AddAttack(0.2f, second);
        Assert.Equal(1.5f, _modifiers.GetAttackModifier(AbilityId.AbilityAura), 0.0001f);
        _modifiers.AddAttack(0, second);
        Assert.Equal(1.3f, _modifiers.GetAttackModifier(AbilityId.AbilityAura), 0.0001f);
        _modifiers.AddAttack(0.5f, second, AbilityId.AbilityMachineGun);
        Assert.Equal(1.8f, _modifiers.GetAttackModifier(AbilityId.AbilityMachineGun), 0.0001f);
        Assert.Equal(1.3f, _modifiers.GetAttackModifier(AbilityId.AbilityAura), 0.0001f);
    }

    [Theory]
    [InlineData(0, 0, 40)]
    [InlineData(30, 0, 20)]
    [InlineData(5, 0.25f, 26)]
    [InlineData(0, 1.5f, 0)]
    public void Armour_takes_half_of_a_hit_at_most_before_its_share(int armour, float share, int taken)
    {
        _modifiers.AddArmorConst(armour, this);
        _modifiers.AddArmorFactor(share, this);
        // Of 40, armour 30 may stop just 20. Armour 5 leaves 35, of which a share of 0.25 leaves
        // 26.25, cut to 26. A share above 1 gives 0, not healing.
        Assert.Equal(taken, _modifiers.GetDamageToHero(40));
    }

    [Fact]
    public void Numbers_are_cut_not_rounded_and_critical_hits_double()
    {
        Assert.Equal(10, _modifiers.GetAttack(10.9f, AbilityId.AbilityAura));
        // A chance of 1 takes luck out of the test. Doubling comes before the cut: 21.8 becomes
        // 21, where 2 × 10 would be 20.
        _modifiers.AddCriticalChance(1, this);
        Assert.Equal(21, _modifiers.GetAttack(10.9f, AbilityId.AbilityAura));
        _modifiers.AddRechargeTime(0.25f, this);
        Assert.Equal(3, _modifiers.GetRechargeTime(4));
    }

    [Theory]
    [InlineData(370, 10)]
    [InlineData(-190, 170)]
    [InlineData(180, -180)]
    [InlineData(12, 12)]
    public void Angles_are_brought_into_one_turn(float angle, float expected)
    {
        // The turn starts at -180 and excludes 180, which therefore becomes -180.
        Assert.Equal(expected, VehicleMath.AngleNormalize(angle, -180));
        Assert.Equal(0, VehicleMath.AngleDelta(angle, expected));
    }
}
