using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Colours and measures of the interface. All lengths are canvas units; the canvas is 1440 wide.</summary>
public static class Theme
{
    /// <summary>Outlines and shadows.</summary>
    public static readonly Color Ink = Color.Hex("10191f");

    public static readonly Color SteelDark = Color.Hex("1b323d");
    public static readonly Color Steel = Color.Hex("2b4d5a");
    public static readonly Color SteelLight = Color.Hex("4c7585");
    public static readonly Color SteelPale = Color.Hex("8fb3bf");

    /// <summary>Behind live numbers.</summary>
    public static readonly Color Recess = Color.Hex("152630");

    public static readonly Color Bone = Color.Hex("fff6e2");
    public static readonly Color BoneText = Color.Hex("2a2018");
    public static readonly Color BoneQuietText = Color.Hex("5b4028");

    public static readonly Color QuietText = Color.Hex("b7cfd7");
    public static readonly Color Gain = Color.Hex("a5ee63");
    public static readonly Color Record = Color.Hex("ffd95a");

    /// <summary>A price that the player cannot pay.</summary>
    public static readonly Color TooDear = Color.Hex("ea4719");

    /// <summary>Lies over what is behind a popup.</summary>
    public static readonly Color Shade = Color.Hex("091b24").WithAlpha(0.76f);

    public const float ScreenEdge = 40;
    public const float BetweenCards = 24;
    public const float InsideFrame = 56;
    public const float BetweenSections = 64;
    public const float SmallestToPress = 110;
}

/// <summary>The kinds of text. Words are never smaller than 42, numbers never than 36.</summary>
public static class Letters
{
    /// <summary>VICTORY!</summary>
    public static readonly LetterStyle Event = Outlined(240, 20, 12);

    /// <summary>On the start button.</summary>
    public static readonly LetterStyle Hero = Outlined(128, 14, 8);

    public static readonly LetterStyle CardTitle = Outlined(96, 14, 8);
    public static readonly LetterStyle Heading = Outlined(72, 10, 5);
    public static readonly LetterStyle Row = Outlined(60, 8, 4);

    /// <summary>Below or on what it names.</summary>
    public static readonly LetterStyle SmallRow = Outlined(52, 8, 4);

    /// <summary>Live numbers in a recess.</summary>
    public static readonly LetterStyle Counter = new(Font.Black, 48, Color.White);

    /// <summary>Explanations on bone.</summary>
    public static readonly LetterStyle Reading = new(Font.ExtraBold, 54, Theme.BoneText);

    /// <summary>Side remarks on steel.</summary>
    public static readonly LetterStyle Quiet = new(Font.ExtraBold, 46, Theme.QuietText);

    /// <summary>Titles on a plate.</summary>
    public static readonly LetterStyle Plate = new(Font.Black, 80, Theme.BoneText);

    /// <summary>Damage that an enemy takes, on three levels, and what the kart loses and gets back.</summary>
    public static readonly LetterStyle Hit = Outlined(84, 14, 6);
    public static readonly LetterStyle HeavyHit = Hit with { Color = Color.Hex("ffc21a") };
    public static readonly LetterStyle ExtremeHit = Hit with { Color = Color.Hex("ff5a3c") };
    public static readonly LetterStyle Hurt = Outlined(104, 14, 8) with { OutlineColor = Color.Hex("c2281a"), ShadowColor = Color.Hex("7a130a") };
    public static readonly LetterStyle Healed = Hit with { Color = Color.Hex("8be04e") };

    public static LetterStyle Outlined(float size, float outline, float shadow) =>
        new(Font.Black, size, Color.White, outline, shadow) { OutlineColor = Theme.Ink };
}
