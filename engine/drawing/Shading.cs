using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// The numbers that decide how things are lit, for both ways of drawing: the processor uses them directly, and the shaders of
/// graphics cards know them by the same names.
/// </summary>
internal static class Shading
{
    /// <summary>A thing that is hit takes on this colour, at most to this share, and shines a little.</summary>
    public static readonly Vector3 FlashColor = new(1, 0.86f, 0.58f);
    public const float FlashShare = 0.8f, FlashLight = 0.4f;

    /// <summary>The brightness of what shines by itself, and how much it rises towards the sun.</summary>
    public const float OwnLight = 0.8f, OwnLightToSun = 0.35f;

    /// <summary>
    /// The sky's share in the light from around on an upright surface, and how much it rises the more a surface faces up.
    /// </summary>
    public const float SkyShare = 0.45f, SkyShareUp = 0.25f;

    /// <summary>The part of the light from around that reaches the ground.</summary>
    public const float GroundOpen = 0.9f;

    /// <summary>The sunlight in all of a ball of dust, and what is added on its side towards the sun.</summary>
    public const float DustSun = 0.28f, DustToSun = 0.52f;

    /// <summary>The brightness of the band of light that runs over parts of the interface.</summary>
    public const float Shine = 0.8f;

    /// <summary>The same for the shaders.</summary>
    public static string ForShaders { get; } = string.Concat(typeof(Shading).GetFields().Select(field => field.GetValue(null) switch
    {
        Vector3 color => $"const vec3 {field.Name} = vec3({color.X}, {color.Y}, {color.Z});\n",
        var number => $"const float {field.Name} = {number};\n",
    }));
}
