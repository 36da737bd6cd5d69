/*
 * Checks the rules by which a ride's abilities are learnt, levelled, evolved, offered and
 * described. A test begins a ride with Ride or StartFight, changes the state through AppendAbility
 * and reads it back from Abilities or its SelectionSystem. Levels count from 0, and -1 means that
 * an ability is not held. Offers are drawn at random, so some tests repeat them many times before
 * or while they check them.
 */
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;

namespace Tests.Combat;

public class AbilityTests : CombatTest
{
    [Fact]
    public void A_ride_begins_with_the_gun_and_the_bonuses_and_learns_from_there()
    {
        Ride("level_01");
        Assert.Equal([AbilityId.AbilityMachineGun], Abilities.ActiveAbilities);
        Assert.All(AbilitiesConstConfigs.ConstantBonusAbilities, id => Assert.Equal(0, Abilities.GetLevel(id)));
        int changes = Abilities.IndexChanges;
        // AppendAbility returns the level reached, which stops at 2 here. The query is lazy, so
        // the four appends run inside this assertion and the next one relies on them: the fourth
        // raises IndexChanges although the level stays at 2.
        Assert.Equal([0, 1, 2, 2], Enumerable.Range(0, 4).Select(_ => Abilities.AppendAbility(AbilityId.AbilityPassiveAttack)));
        Assert.Equal(changes + 4, Abilities.IndexChanges);
        Abilities.Clear();
        Assert.Empty(Abilities.PassiveAbilities);
        Assert.Equal(-1, Abilities.GetLevel(AbilityId.AbilityPassiveAttack));
    }

    [Fact]
    public void What_is_ready_to_evolve_is_offered_and_takes_the_place_of_its_base()
    {
        Ride("level_01");
        AbilityId required = Abilities.GetDirectEvolveRequirement(AbilityId.AbilityMachineGunEvolve);
        // The gun is held at level 0 from the start, so two appends take it to level 2. Even then
        // its evolution stays out of the pool until the required ability is held too.
        Abilities.AppendAbility(AbilityId.AbilityMachineGun);
        Abilities.AppendAbility(AbilityId.AbilityMachineGun);
        Assert.DoesNotContain(AbilityId.AbilityMachineGunEvolve, Abilities.SelectionSystem.GetSelectionAvailableAbilities());
        Abilities.AppendAbility(required);
        Assert.Contains(AbilityId.AbilityMachineGun, Abilities.GetEvolvingAbilitiesFor(required));
        // The first offers contain the abilities that the level presets; later ones don't.
        for (int i = 0; i < 10; i++)
            Abilities.SelectionSystem.GetRandomSelection(3, false);
        for (int i = 0; i < 10; i++)
        {
            IReadOnlyList<AbilityId> offer = Abilities.SelectionSystem.GetRandomSelection(3, false);
            Assert.Equal(3, offer.Distinct().Count());
            Assert.Contains(AbilityId.AbilityMachineGunEvolve, offer);
        }
        Abilities.AppendAbility(AbilityId.AbilityMachineGunEvolve);
        Assert.Equal([AbilityId.AbilityMachineGunEvolve], Abilities.ActiveAbilities);
        Assert.Null(Abilities.GetAbility(AbilityId.AbilityMachineGun));
        Assert.DoesNotContain(AbilityId.AbilityMachineGun, Abilities.SelectionSystem.GetSelectionAvailableAbilities());
    }

    [Fact]
    public void The_first_cards_are_the_levels_own()
    {
        Ride("level_01");
        Assert.Equal(Round.DescriptionConfig.Abilities.Take(3), Abilities.SelectionSystem.GetRandomSelection(3, false));
    }

    [Fact]
    public void The_wheel_only_improves_what_the_kart_has()
    {
        Ride("level_01");
        Assert.All(Abilities.GetForLottery(30), id => Assert.True(Abilities.GetLevel(id) >= 0));
    }

    [Fact]
    public void With_everything_learnt_an_offer_heals_and_pays()
    {
        Ride("level_01");
        for (int i = 0; i < 400; i++)
        {
            IEnumerable<AbilityId> chosen = Abilities.SelectionSystem.GetRandomSelection(3, false);
            foreach (AbilityId id in chosen.Where(id => !AbilitiesConstConfigs.IsBonusAbility(id)))
                Abilities.AppendAbility(id);
        }
        // An offer is drawn before its cards are taken. With five held, three new ones can still
        // be offered and this loop takes them all, which gives 5 + 3 = 8, or 6 + 2.
        Assert.True(Abilities.ActiveAbilities.Count <= 6 + 2 && Abilities.PassiveAbilities.Count <= 6 + 2,
            "three at once may overfill, no more");
        Assert.Equal([AbilityId.AbilityBonusHeal, AbilityId.AbilityBonusCoins, AbilityId.AbilityBonusHeal],
            Abilities.SelectionSystem.GetRandomSelection(3, false));
        Assert.Equal([AbilityId.AbilityBonusHeal, AbilityId.AbilityBonusCoins], Abilities.GetForLottery(2));
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void The_coin_card_pays()
    {
        StartFight();
        Abilities.AppendAbility(AbilityId.AbilityBonusCoins);
        Assert.Equal(Round.GetAbilityConfigStorage().GetCoinsConfig(1).Amount, Round.Get<ScoreModule>()!.Coins);
    }

    [Fact]
    public void A_passive_replaces_its_last_level_and_health_keeps_its_share()
    {
        StartFight();
        int full = Kart.Hero.HealthMax;
        Kart.Hero.ApplyDamage(full / 2);
        float[] factors = [.. Enumerable.Range(0, 3)
            .Select(level => Game.GlobalContext.GetAbilityConfigStorage().GetPassiveHealthConfig(level).Factor)];
        // Each factor applies to the health from before the passive, not to the last result. If
        // the factors were 0.1 and 0.2, a base of 100 would become 110 and then 120, not 132. Half
        // the health is taken beforehand so that a change of the share would show.
        foreach (float factor in factors)
        {
            Abilities.AppendAbility(AbilityId.AbilityPassiveHealth);
            Assert.Equal((int)((1 + factor) * full), Kart.Hero.HealthMax, 1f);
            Assert.Equal(0.5f, (float)Kart.Hero.Health / Kart.Hero.HealthMax, 0.03f);
        }
    }

    [Fact]
    public void Every_description_tells_its_numbers()
    {
        Ride("level_01");
        AbilityId[] others = [AbilityId.AbilityMachineGun, AbilityId.AbilityBonusHeal, AbilityId.AbilityBonusCoins];
        foreach (AbilityId id in AbilitiesConstConfigs.AvailableInBattle.Concat(others))
        {
            // The highest level is itself valid, so the loop includes it. The pattern rejects a
            // text that starts with a square bracket, or that has an opening brace or three dashes
            // anywhere.
            for (int level = 0; level <= Abilities.GetMaxLevel(id); level++)
                Assert.DoesNotMatch(@"^\[|\{|---", Abilities.GetDescription(id, level));
        }
    }
}
