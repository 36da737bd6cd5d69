using System.Numerics;

namespace Game.Client.Round.Weapon;

/// <summary>Anything that weapons can hit: enemies on foot, bosses, what stands in the way.</summary>
public interface ITarget
{
    /// <summary>Where weapons aim.</summary>
    Vector3 Position { get; }

    /// <summary>Asked in every late frame while a gun points here. False: the target shows a sign of its own instead of the common one.</summary>
    bool ShowTargetMarker();

    void HideTargetMarker();

    /// <summary>True when the hit counted.</summary>
    bool ApplyDamage(AbilityId abilityId, int damage);
}
