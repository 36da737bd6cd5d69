/*
 * Maps each gun ability to the models, colours and effects with which it is drawn. Four base looks
 * are defined first, and the evolved guns are copies of them made with "with", so whatever an
 * evolved entry doesn't name comes from its base gun. Code that draws a gun or a shot gets its
 * look through Of. A nullable part that is null means that the gun has no such effect.
 */
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>How a gun, its shots and its hits look.</summary>
public sealed record GunLook(string Model)
{
    private static readonly Color Pink = Color.Hex("FF7AD8"), White = Color.White;

    private static readonly GunLook MachineGun = new("weapons/machine_gun")
    {
        Tracer = new Tracer(4, 0.55f, RideColors.Amber, RideColors.Ivory), Shell = WeaponEffects.Shell,
    };

    private static readonly GunLook SuperGun = new("weapons/super_machine_gun")
    {
        Flash = "weapons/muzzle_flash_rail", FlashScale = 1.3f, AlternativeFlash = 1.55f, Glow = RideColors.Cyan,
        Shell = WeaponEffects.Shell,
        Tracer = new Tracer(4, 0.5f, RideColors.Lilac, White),
        TracerAlternative = new Tracer(7, 0.8f, RideColors.Lilac, White, Color.Hex("C87AFF")),
    };

    /// <summary>
    /// Has no Tracer, so a ProjectileBullet with this look draws nothing and the beam is what shows
    /// the shot. Its 4 hoops open at 6, 15, 24 and 33 along the beam; the evolved gun's 6 hoops
    /// reach 51.
    /// </summary>
    private static readonly GunLook RailGun = new("weapons/rail_gun")
    {
        Flash = "weapons/muzzle_flash_rail", FlashScale = 2, Glow = RideColors.Cyan,
        Beam = new RailBeamLook(RideColors.Cyan, RideColors.Cyan, 1.1f, 4, 0.24f), Impact = WeaponEffects.RailHit,
    };

    /// <summary>
    /// Needs no Tracer, because ProjectileShotgunBullet draws its own arc and doesn't read it.
    /// </summary>
    private static readonly GunLook ShotGun = new("weapons/shotgun")
    {
        FlashScale = 2.6f, Shell = WeaponEffects.ShotgunShell, Tracer = null,
    };

    /// <summary>
    /// Has to stay below the looks and colours that it uses and above Guns: static initializers run
    /// from top to bottom, and a look read too early would still be null.
    /// </summary>
    private static readonly Dictionary<AbilityId, GunLook> Looks = new()
    {
        [AbilityId.AbilityMachineGun] = MachineGun,
        [AbilityId.AbilityMachineGunEvolve] = MachineGun with
        {
            Model = "weapons/machine_gun_evolved",
            Tracer = new Tracer(6.5f, 0.8f, RideColors.Amber, RideColors.Ivory),
            Impact = WeaponEffects.PiercingHit,
        },
        [AbilityId.AbilityMachineGunSuper] = SuperGun,
        [AbilityId.AbilityMachineGunSuperEvolve] = SuperGun with
        {
            Model = "weapons/super_machine_gun_evolved",
            Flash = "weapons/muzzle_flash_pink",
            Glow = Pink,
            Tracer = new Tracer(4, 0.6f, Pink, White),
            TracerAlternative = new Tracer(7, 0.8f, Pink, White, RideColors.Gold),
        },
        [AbilityId.AbilityRailGun] = RailGun,
        [AbilityId.AbilityRailGunEvolve] = RailGun with
        {
            Model = "weapons/rail_gun_evolved",
            Flash = "weapons/muzzle_flash_violet",
            Glow = RideColors.Violet,
            Beam = new RailBeamLook(RideColors.Violet, RideColors.Gold, 1.6f, 6, 0.36f),
            Impact = WeaponEffects.FreezingHit,
            Freeze = WeaponEffects.FreezeTime,
        },
        [AbilityId.AbilityShotGun] = ShotGun,
        [AbilityId.AbilityShotGunEvolve] = ShotGun with { Model = "weapons/shotgun_evolved", Breath = WeaponEffects.DragonBreath },
    };

    public static IReadOnlyList<AbilityId> Guns { get; } = [.. Looks.Keys];

    /// <summary>The model of the muzzle flash.</summary>
    public string Flash { get; init; } = "weapons/muzzle_flash";

    public float FlashScale { get; init; } = 1.5f;

    /// <summary>The scale of the muzzle flash in the gun's super mode.</summary>
    public float AlternativeFlash { get; init; } = 1;

    /// <summary>The colour of the light that the muzzle flash throws.</summary>
    public Color Glow { get; init; } = RideColors.FireGlow;

    public Tracer? Tracer { get; init; }

    /// <summary>
    /// Replaces Tracer for shots fired in super mode. There is no fallback to Tracer: when this is
    /// null, such a bullet is not drawn.
    /// </summary>
    public Tracer? TracerAlternative { get; init; }

    public RailBeamLook? Beam { get; init; }

    public ParticleEffect? Shell { get; init; }

    /// <summary>A particle effect that follows the shot out of the muzzle.</summary>
    public ParticleEffect? Breath { get; init; }

    public ParticleEffect Impact { get; init; } = WeaponEffects.BulletHit;

    /// <summary>Seconds for which a hit enemy stands still and white before it bursts; 0 for none.</summary>
    public float Freeze { get; init; }

    /// <summary>
    /// Throws KeyNotFoundException for an ability without an entry, so a new gun needs one in Looks
    /// before it is used.
    /// </summary>
    public static GunLook Of(AbilityId id) => Looks[id];
}
