using Engine;

namespace Game.Client.Round.Weapon;

/// <summary>A place on the kart where a gun can stand.</summary>
public sealed class WeaponPlatform : Component
{
    private ShootingWeapon? _weapon;

    /// <summary>The guns that fit.</summary>
    public IReadOnlyList<AbilityId> AbilityIds { get; set; } = [];

    public bool IsFit(AbilityId id) => AbilityIds.Contains(id);

    /// <param name="template">Builds the gun below the platform.</param>
    public ShootingWeapon Setup(Func<SceneObject, ShootingWeapon> template) => _weapon = Template.Make(() => template(Object));

    public void Reset()
    {
        if (_weapon.Exists())
            _weapon.Object.Destroy();
        _weapon = null;
    }
}
