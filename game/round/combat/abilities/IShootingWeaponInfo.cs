namespace Game.Client.Round.Weapon;

/// <summary>What the screen shows of a gun.</summary>
public interface IShootingWeaponInfo
{
    /// <summary>It does for a while what it does better.</summary>
    bool IsAlternative { get; }

    bool IsReloading { get; }

    int AmmoCount { get; }

    int MaxAmmoCount { get; }

    /// <summary>How much of the reload is done.</summary>
    float ReloadingFactor { get; }

    /// <summary>How much of its better time is left.</summary>
    float AlternativeFactor { get; }
}
