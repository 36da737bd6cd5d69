using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>How a gun, its shots and its hits look.</summary>
public sealed record GunLook(string Model)
{
    private static readonly Color Orange = Color.Hex("FFB050"), Cyan = Color.Hex("35E0F0"), Violet = Color.Hex("B060FF"), Pink = Color.Hex("FF7AD8"),
        Gold = Color.Hex("FFD23C"), White = Color.White;

    private static readonly GunLook MachineGun = new("weapons/machine_gun")
    {
        Tracer = new Tracer(4, 0.55f, Color.Hex("FF9A2A"), Color.Hex("FFF8DC")), Shell = GunEffects.Shell,
    };

    private static readonly GunLook SuperGun = new("weapons/super_machine_gun")
    {
        Flash = "weapons/muzzle_flash_rail", FlashScale = 1.3f, AlternativeFlash = 1.55f, Glow = Cyan, Shell = GunEffects.Shell,
        Tracer = new Tracer(4, 0.5f, Color.Hex("B070FF"), White),
        TracerAlternative = new Tracer(7, 0.8f, Color.Hex("B070FF"), White, Color.Hex("C87AFF")),
    };

    private static readonly GunLook RailGun = new("weapons/rail_gun")
    {
        Flash = "weapons/muzzle_flash_rail", FlashScale = 2, Glow = Cyan, Beam = new RailBeamLook(Cyan, Cyan, 1.1f, 4, 0.24f), Impact = GunEffects.RailImpact,
    };

    private static readonly GunLook ShotGun = new("weapons/shotgun")
    {
        FlashScale = 2.6f, Shell = GunEffects.ShotShell, Tracer = null,
    };

    private static readonly Dictionary<AbilityId, GunLook> Looks = new()
    {
        [AbilityId.AbilityMachineGun] = MachineGun,
        [AbilityId.AbilityMachineGunEvolve] = MachineGun with
        {
            Model = "weapons/machine_gun_evolved",
            Tracer = new Tracer(6.5f, 0.8f, Color.Hex("FF9A2A"), Color.Hex("FFF8DC")),
            Impact = GunEffects.FireFan,
        },
        [AbilityId.AbilityMachineGunSuper] = SuperGun,
        [AbilityId.AbilityMachineGunSuperEvolve] = SuperGun with
        {
            Model = "weapons/super_machine_gun_evolved",
            Flash = "weapons/muzzle_flash_pink",
            Glow = Pink,
            Tracer = new Tracer(4, 0.6f, Pink, White),
            TracerAlternative = new Tracer(7, 0.8f, Pink, White, Gold),
        },
        [AbilityId.AbilityRailGun] = RailGun,
        [AbilityId.AbilityRailGunEvolve] = RailGun with
        {
            Model = "weapons/rail_gun_evolved",
            Flash = "weapons/muzzle_flash_violet",
            Glow = Violet,
            Beam = new RailBeamLook(Violet, Gold, 1.6f, 6, 0.36f),
            Impact = GunEffects.RailGlitter,
            Freeze = GunEffects.FreezeTime,
        },
        [AbilityId.AbilityShotGun] = ShotGun,
        [AbilityId.AbilityShotGunEvolve] = ShotGun with { Model = "weapons/shotgun_evolved", Breath = GunEffects.DragonBreath },
    };

    public static IReadOnlyList<AbilityId> Guns { get; } = [.. Looks.Keys];

    /// <summary>The model of the muzzle flash.</summary>
    public string Flash { get; init; } = "weapons/muzzle_flash";

    public float FlashScale { get; init; } = 1.5f;

    /// <summary>The scale of the muzzle flash in the gun's super mode.</summary>
    public float AlternativeFlash { get; init; } = 1;

    /// <summary>The colour of the light that the muzzle flash throws.</summary>
    public Color Glow { get; init; } = Orange;

    public Tracer? Tracer { get; init; }

    public Tracer? TracerAlternative { get; init; }

    public RailBeamLook? Beam { get; init; }

    public ParticleEffect? Shell { get; init; }

    /// <summary>A particle effect that follows the shot out of the muzzle.</summary>
    public ParticleEffect? Breath { get; init; }

    public ParticleEffect Impact { get; init; } = GunEffects.Impact;

    /// <summary>Seconds for which a hit enemy stands still and white before it bursts; 0 for none.</summary>
    public float Freeze { get; init; }

    public static GunLook Of(AbilityId id) => Looks[id];
}
