using Engine;

namespace Game.Client.Round.Weapon;

/// <summary>A mount for a gun on the kart.</summary>
public sealed class WeaponPlatform : Component
{
    private ShootingWeapon? _weapon;

    /// <summary>The guns that fit onto this mount.</summary>
    public IReadOnlyList<AbilityId> AbilityIds { get; set; } = [];

    public bool IsFit(AbilityId id) => AbilityIds.Contains(id);

    /// <param name="template">Creates the gun below the mount.</param>
    public ShootingWeapon Setup(Func<SceneObject, ShootingWeapon> template) => _weapon = Template.Make(() => template(Object));

    public void Reset()
    {
        if (_weapon.Exists())
            _weapon.Object.Destroy();
        _weapon = null;
    }
}
