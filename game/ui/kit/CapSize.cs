using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The measures of a button.</summary>
/// <param name="Lip">How much of the button's lower edge is visible, which makes it look thick.</param>
public sealed record CapSize(float Height, float Radius, float Lip, LetterStyle Letters, float Icon, float Padding)
{
    public static readonly CapSize L = new(248, 60, 28, Kit.Letters.CardTitle, 130, 125);
    /// <summary>As high as L, with larger letters: for the main button of a popup.</summary>
    public static readonly CapSize Confirm = L with { Letters = Kit.Letters.Outlined(112, 14, 8), Icon = 140 };

    public static readonly CapSize M = new(172, 46, 18, Kit.Letters.Outlined(64, 10, 5), 84, 84);
    public static readonly CapSize S = new(128, 38, 14, Kit.Letters.Outlined(48, 8, 4), 68, 80);

    /// <summary>As high as L, with larger letters: for the button that continues.</summary>
    public static readonly CapSize Go = L with { Letters = Kit.Letters.Outlined(120, 14, 8) };

    /// <summary>As high as M, with larger letters: for buttons with a price.</summary>
    public static readonly CapSize Pay = M with { Letters = Kit.Letters.Outlined(80, 12, 6), Icon = 96, Padding = 52 };

    /// <summary>Square, for an icon alone, such as "close" or "pause".</summary>
    public static readonly CapSize Square = new(150, 46, 16, Kit.Letters.Outlined(48, 8, 4), 76, 37);

    /// <summary>Square and larger, for the buttons at the sides of the battle tab.</summary>
    public static readonly CapSize Side = new(200, 56, 20, Kit.Letters.Outlined(48, 8, 4), 150, 25);

    internal string Art => (Height - Lip - 2 * CapPaint.Rim) switch
    {
        < 116 => "s",
        < 169 => "m",
        < 374 => "l",
        _ => "xl",
    };
}
