using System.Numerics;

namespace Game.Client.Round.Weapon;

/// <summary>Anything that guns can aim at: enemies on foot and bosses.</summary>
public interface ITarget
{
    /// <summary>The point at which weapons aim.</summary>
    Vector3 Position { get; }

    /// <summary>
    /// Called in each frame while a gun aims at this. False when the target shows a mark of its own instead of the common one.
    /// </summary>
    bool ShowTargetMarker();

    void HideTargetMarker();

    /// <summary>Takes damage; true when the hit had an effect.</summary>
    bool ApplyDamage(AbilityId abilityId, int damage);
}
