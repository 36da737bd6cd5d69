using System.Numerics;

namespace Game.Client.Round.Weapon;

/// <summary>A gun on the kart.</summary>
public interface IShootingWeapon
{
    Vector3 Position { get; }

    Vector3 Direction { get; }

    void SetTarget(ITarget? target);

    /// <param name="ignoreAmmo">Fires although it is empty, and uses nothing up.</param>
    /// <param name="isAlternative">The stronger shot of a frenzy.</param>
    void Fire(bool ignoreAmmo, bool isAlternative);
}
