using System.Numerics;

namespace Game.Client.Round.Weapon;

/// <summary>A gun on the kart.</summary>
public interface IShootingWeapon
{
    Vector3 Position { get; }

    Vector3 Direction { get; }

    void SetTarget(ITarget? target);

    /// <param name="ignoreAmmo">Fires even when empty, and uses no ammunition.</param>
    /// <param name="isAlternative">Fires the stronger shot of the super mode.</param>
    void Fire(bool ignoreAmmo, bool isAlternative);
}
