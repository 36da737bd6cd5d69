using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Weapon;
using Tests.Round;

namespace Tests.Combat;

/// <summary>A ride on an empty road, with targets that never die.</summary>
public abstract class CombatTest : RideTest
{
    protected static AbilityModule Abilities => Round.Get<AbilityModule>()!;

    protected static TargetModule Targets => Round.Get<TargetModule>()!;

    protected static SettingsModule Settings => Round.Get<SettingsModule>()!;

    /// <summary>Begins a ride in which the kart stands still and has only these abilities.</summary>
    protected void StartFight(params AbilityId[] abilities)
    {
        Ride(("sector_desert_straight", ""));
        Kart.KartSettings.MaxSpeed = 0;
        Touch(frames: 10);
        foreach (AbilityId id in Abilities.ActiveAbilities.Except(abilities).ToList())
            Abilities.RemoveAbility(id);
        foreach (AbilityId id in abilities)
        {
            if (Abilities.GetLevel(id) < 0)
                Abilities.AppendAbility(id);
        }
    }

    /// <param name="right">Metres to the right of the kart.</param>
    protected static TestTarget Place(float ahead, float right = 0, bool isKnown = true)
    {
        TestTarget target = Template.Make(() => new SceneObject("target").Add<TestTarget>(target =>
            (target.Kart, target.Offset) = (Kart, new Vector3(right, 1.3f, ahead))));
        if (isKnown)
            Targets.RegisterTarget(target);
        return target;
    }

    protected void Seconds(float seconds, int rate)
    {
        for (int i = 0; i < seconds * rate; i++)
        {
            StepClock.Advance(1.0 / rate);
            GameLoop.Frame(1f / rate);
        }
    }
}
