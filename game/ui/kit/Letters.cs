using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The text styles of the interface. Words are never smaller than 42 units, numbers never smaller than 36.</summary>
public static class Letters
{
    /// <summary>For the largest messages, such as "VICTORY!".</summary>
    public static readonly LetterStyle Event = Outlined(240, 20, 12);

    /// <summary>For the start button.</summary>
    public static readonly LetterStyle Hero = Outlined(128, 14, 8);

    public static readonly LetterStyle CardTitle = Outlined(96, 14, 8);
    public static readonly LetterStyle Heading = Outlined(72, 10, 5);
    public static readonly LetterStyle Row = Outlined(60, 8, 4);

    /// <summary>For the names of buttons, on or below them.</summary>
    public static readonly LetterStyle SmallRow = Outlined(52, 8, 4);

    /// <summary>For numbers that change.</summary>
    public static readonly LetterStyle Counter = new(Font.Black, 48, Color.White);

    /// <summary>For explanations on a light background.</summary>
    public static readonly LetterStyle Reading = new(Font.ExtraBold, 54, Theme.BoneText);

    /// <summary>For less important remarks on a dark background.</summary>
    public static readonly LetterStyle Quiet = new(Font.ExtraBold, 46, Theme.QuietText);

    /// <summary>For titles.</summary>
    public static readonly LetterStyle Plate = new(Font.Black, 80, Theme.BoneText);

    /// <summary>For the damage that enemies take, in three strengths, and for what the kart loses and gains.</summary>
    public static readonly LetterStyle Hit = Outlined(84, 14, 6);
    public static readonly LetterStyle HeavyHit = Hit with { Color = Color.Hex("ffd95a") };
    public static readonly LetterStyle ExtremeHit = Hit with { Color = Color.Hex("ff7a3c") };
    public static readonly LetterStyle Hurt = new(Font.Black, 100, Color.White, 18, 8) { OutlineColor = Color.Hex("b3261a") };
    public static readonly LetterStyle Healed = Outlined(84, 14, 8) with { Color = Theme.Gain };

    public static LetterStyle Outlined(float size, float outline, float shadow) =>
        new(Font.Black, size, Color.White, outline, shadow) { OutlineColor = Theme.Ink };
}
