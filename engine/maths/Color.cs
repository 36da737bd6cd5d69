using System.Globalization;

namespace Engine;

/// <summary>An sRGB colour. Each part goes from 0 to 1; red, green and blue aren't multiplied by alpha.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(1, 1, 1, 0);

    /// <summary>Reads "rrggbb" or "rrggbbaa", with or without "#".</summary>
    public static Color Hex(string text)
    {
        ReadOnlySpan<char> digits = text.AsSpan().TrimStart('#');
        uint value = uint.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        if (digits.Length == 6)
            value = value << 8 | 0xff;
        return FromNumber(value);
    }

    /// <summary>The colour as "rrggbb", without alpha.</summary>
    public string ToHex() => $"{(int)MathF.Round(R * 255):x2}{(int)MathF.Round(G * 255):x2}{(int)MathF.Round(B * 255):x2}";

    /// <summary>Creates a colour from a number with red in the highest byte and alpha in the lowest.</summary>
    public static Color FromNumber(uint value) =>
        new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color a, Color b, float t) => LerpFree(a, b, Maths.Clamp01(t));

    public static Color LerpFree(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
}
