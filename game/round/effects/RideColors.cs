using Engine;

namespace Game.Client.Round;

/// <summary>The colours that several things of the ride share.</summary>
public static class RideColors
{
    public static readonly Color
        Gold = Color.Hex("FFD23C"), Yellow = Color.Hex("FFC81E"), Amber = Color.Hex("FF9A2A"), Orange = Color.Hex("FF8A1E"),
        Pink = Color.Hex("FF5FB4"), Purple = Color.Hex("C050FF"), Violet = Color.Hex("B060FF"), Lilac = Color.Hex("B070FF"),
        Cyan = Color.Hex("35E0F0"), Ice = Color.Hex("7BE8FF"), Green = Color.Hex("7CF03A"), Acid = Color.Hex("B4F032"),
        Cream = Color.Hex("FFF3D6"), Ivory = Color.Hex("FFF8DC");

    /// <summary>Marks on the road and around enemies.</summary>
    public static readonly Color Danger = Color.Hex("FF2A1E"), Chalk = Color.Hex("FFF0C8"), Tar = Color.Hex("2A1C30");

    /// <summary>Fire, from its heart to its smoke.</summary>
    public static readonly Color
        WhiteHeat = Color.Hex("FFF3D0"), FireGlow = Color.Hex("FFB050"), Ember = Color.Hex("FF7A1E"), DyingFire = Color.Hex("FF6A1E"),
        Soot = Color.Hex("5A3A44"), Smoke = Color.Hex("7A6872");

    /// <summary>What flies when something is hit.</summary>
    public static readonly Color
        Spark = Color.Hex("FFD36A"), BulletSpark = Color.Hex("FFE07A"), HitGlow = Color.Hex("FFE29A"),
        Iron = Color.Hex("6C7686"), Cloth = Color.Hex("7B4BB0"), Sawdust = Color.Hex("EFD9B0");

    public static readonly Color Sand = Color.Hex("F0E5CE"), TyreMark = Color.Hex("4A3A4E").WithAlpha(0.5f);

    /// <summary>What only developers see.</summary>
    public static readonly Color Debug = Color.Hex("FF40FF");
}
