using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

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
    public static readonly LetterStyle HeavyHit = Hit with { Color = Color.Hex("ffd95a") };
    public static readonly LetterStyle ExtremeHit = Hit with { Color = Color.Hex("ff7a3c") };
    public static readonly LetterStyle Hurt = new(Font.Black, 100, Color.White, 18, 8) { OutlineColor = Color.Hex("b3261a") };
    public static readonly LetterStyle Healed = Outlined(84, 14, 8) with { Color = Theme.Gain };

    public static LetterStyle Outlined(float size, float outline, float shadow) =>
        new(Font.Black, size, Color.White, outline, shadow) { OutlineColor = Theme.Ink };
}
