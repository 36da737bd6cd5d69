using Engine;

namespace Game.Client.UI.Kit;

/// <summary>Colours and measures of the interface. All lengths are canvas units.</summary>
public static class Theme
{
    /// <summary>For outlines and shadows.</summary>
    public static readonly Color Ink = Color.Hex("10191f");

    public static readonly Color Steel = Color.Hex("2b4d5a");
    public static readonly Color SteelPale = Color.Hex("8fb3bf");

    /// <summary>The background of numbers that change.</summary>
    public static readonly Color Recess = Color.Hex("152630");

    public static readonly Color Bone = Color.Hex("fff6e2");
    public static readonly Color BoneText = Color.Hex("2a2018");
    public static readonly Color BoneQuietText = Color.Hex("5b4028");

    public static readonly Color QuietText = Color.Hex("b7cfd7");
    public static readonly Color Gain = Color.Hex("a5ee63");
    public static readonly Color Record = Color.Hex("ffd95a");

    /// <summary>For a price that the player can't pay.</summary>
    public static readonly Color TooDear = Color.Hex("ea4719");

    /// <summary>Covers what is behind a popup.</summary>
    public static readonly Color Shade = Color.Hex("091b24").WithAlpha(0.76f);

    /// <summary>The width of every canvas.</summary>
    public const float CanvasWidth = 1440;

    /// <summary>The heights of the lobby's two bars, which cover the upper and the lower edge of its pages.</summary>
    public const float ResourcesBar = 190, TabBar = 256;

    public const float ScreenEdge = 40;
    public const float BetweenCards = 24;
    public const float BetweenSections = 64;
}
