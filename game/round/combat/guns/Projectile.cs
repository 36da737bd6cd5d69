using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>What a gun fires. It tells its gun what it meets, and when its way is over.</summary>
public abstract class Projectile : WorldVisual
{
    /// <summary>A shot of a frenzy.</summary>
    public bool IsAlternative { get; protected set; }

    public abstract void Setup(ShootingWeapon weapon, Transform ejector, SettingsModule settingsModule, bool isAlternative);
}
