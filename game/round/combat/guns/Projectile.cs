using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>Something fired by a gun. It reports its hits and its end to that gun.</summary>
public abstract class Projectile : WorldVisual
{
    /// <summary>Whether it was fired in the gun's super mode.</summary>
    public bool IsAlternative { get; protected set; }

    /// <summary>The damage of its next hit.</summary>
    public int Damage { get; protected set; }

    public abstract void Setup(ShootingWeapon weapon, Transform ejector, SettingsModule settingsModule, bool isAlternative);
}
