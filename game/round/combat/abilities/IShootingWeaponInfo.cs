namespace Game.Client.Round.Weapon;

/// <summary>What the interface shows about a gun.</summary>
public interface IShootingWeaponInfo
{
    /// <summary>Whether the gun is in its super mode, in which it fires better for a while.</summary>
    bool IsAlternative { get; }

    bool IsReloading { get; }

    int AmmoCount { get; }

    int MaxAmmoCount { get; }

    /// <summary>The finished part of reloading, 0 to 1.</summary>
    float ReloadingFactor { get; }

    /// <summary>The remaining part of the super mode, 1 to 0.</summary>
    float AlternativeFactor { get; }
}
