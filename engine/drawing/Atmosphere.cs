using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Engine.Drawing;

/// <summary>
/// The light, fog and sky of a place, and the colour correction of its picture. Angles are in degrees: 0 is straight ahead,
/// positive to the right.
/// </summary>
public sealed class Atmosphere
{
    /// <summary>Rotates the sun and the sky about the upright axis, to follow a road.</summary>
    public float Heading { get; set; }

    public Color Sun { get; set; } = Color.White;
    public float SunStrength { get; set; } = 1.2f;
    public float SunAzimuth { get; set; } = -125;
    public float SunHeight { get; set; } = 35;

    /// <summary>The light from the sky above, and that reflected by the ground.</summary>
    public Color SkyLight { get; set; } = Color.Hex("5D9FC7");
    public Color GroundLight { get; set; } = Color.Hex("C3935A");

    public Color Fog { get; set; } = Color.Hex("F9C396");
    public Color FogGlow { get; set; } = Color.Hex("FFDDA4");

    /// <summary>
    /// The fog: metres from the camera where it begins, its increase per metre, its greatest strength, and the height up to which
    /// it reaches.
    /// </summary>
    public float FogFrom { get; set; } = 42;
    public float FogDensity { get; set; } = 0.005f;
    public float FogMost { get; set; } = 0.9f;
    public float FogThin { get; set; } = 60;

    /// <summary>Colours by degrees above the horizon, rising; at most six.</summary>
    public (float Height, Color Color)[] Sky { get; set; } = [(0, Color.Hex("FFE6B0")), (12, Color.Hex("5AABBC"))];

    public Color Glow { get; set; } = Color.Hex("FFF6D0");
    public float GlowAzimuth { get; set; }
    public float GlowHeight { get; set; }
    public float GlowStrength { get; set; }
    public float GlowPower { get; set; } = 90;

    public float Contrast { get; set; } = 1.12f;
    public float Saturation { get; set; } = 1.1f;
    public float Bloom { get; set; } = 0.35f;
    public float BloomFrom { get; set; } = 0.85f;

    /// <summary>Darkens the picture's corners, 0 to 1.</summary>
    public float Vignette { get; set; }

    /// <summary>The model of the sun or moon, and the colour of the clouds.</summary>
    public string? Disc { get; set; }
    public float DiscAzimuth { get; set; }
    public float DiscHeight { get; set; }
    public Color Cloud { get; set; } = Color.White;

    /// <summary>Loads one of the skies described in resources/Models/sky.json.</summary>
    public static Atmosphere Load(string name)
    {
        var skies = JObject.Parse(Resources.ReadText("Models/sky") ?? throw new FileNotFoundException("no skies"));
        return Read(skies[name] ?? throw new KeyNotFoundException($"no sky \"{name}\""));
    }

    /// <summary>The direction to a point of the sky, with length 1.</summary>
    public Vector3 Direction(float azimuth, float height)
    {
        float a = (azimuth + Heading) * Maths.DegToRad, h = height * Maths.DegToRad;
        return new Vector3(MathF.Sin(a) * MathF.Cos(h), MathF.Sin(h), MathF.Cos(a) * MathF.Cos(h));
    }

    internal static Atmosphere Read(JToken sky)
    {
        Color At(string path, Color otherwise = default) => (string?)sky.SelectToken(path) is { } text ? Color.Hex(text) : otherwise;
        float Number(string path) => (float?)sky.SelectToken(path) ?? 0;
        return new Atmosphere
        {
            Sun = At("sun.colour"),
            SunStrength = Number("sun.strength"),
            SunAzimuth = Number("sun.azimuth"),
            SunHeight = Number("sun.height"),
            SkyLight = At("light.sky"),
            GroundLight = At("light.ground"),
            Fog = At("fog.colour"),
            FogGlow = At("fog.glow"),
            FogFrom = Number("fog.from"),
            FogDensity = Number("fog.density"),
            FogMost = Number("fog.most"),
            FogThin = Number("fog.thin"),
            Sky = [.. sky["sky"]!.Select(step => ((float)step[0]!, Color.Hex((string)step[1]!)))],
            Glow = At("glow.colour"),
            GlowAzimuth = Number("glow.azimuth"),
            GlowHeight = Number("glow.height"),
            GlowStrength = Number("glow.strength"),
            GlowPower = Number("glow.power"),
            Contrast = Number("grade.contrast"),
            Saturation = Number("grade.colour"),
            Bloom = Number("grade.bloom"),
            BloomFrom = Number("grade.bloom_from"),
            Disc = (string?)sky.SelectToken("disc.model"),
            DiscAzimuth = Number("disc.azimuth"),
            DiscHeight = Number("disc.height"),
            Cloud = At("cloud", Color.White),
        };
    }
}
