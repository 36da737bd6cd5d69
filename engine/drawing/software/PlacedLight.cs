/*
 * Works out, on the processor, the light, fog and shadow map place of single vertices. The
 * constructor unpacks one WorldBlock, so PlacedTriangles.Begin makes a new value for each picture.
 * Each Shine gets the fog from Air, the indirect light from Around and the shadow place from
 * InMap; ShineThrough builds on the first Shine. Writing Lit also replaces the NaN by which
 * PlacedTriangles knows that a vertex still needs light.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>Lights vertices like "things.vert", "ground.vert" and "world.glsl", which graphics cards use; they must agree.</summary>
internal readonly struct PlacedLight
{
    private readonly Vector3 _eye, _toSun, _sun, _skyLight, _groundLight, _fog, _fogGlow, _toGlow;
    private readonly float _ground, _fogFrom, _fogDensity, _fogMost, _fogThin, _softness;

    public PlacedLight(in WorldBlock world)
    {
        (_eye, _ground) = (world.Eye.AsVector3(), world.Eye.W);
        (_toSun, _sun) = (world.ToSun.AsVector3(), world.Sun.AsVector3());
        (_skyLight, _groundLight) = (world.SkyLight.AsVector3(), world.GroundLight.AsVector3());
        (_fog, _fogFrom) = (world.Fog.AsVector3(), world.Fog.W);
        (_fogGlow, _fogDensity) = (world.FogGlow.AsVector3(), world.FogGlow.W);
        (_fogMost, _fogThin) = (world.FogShape.X, world.FogShape.Y);
        // Height is dropped, so the glow depends on the compass direction; X and Z must not both
        // be zero, or this becomes NaN.
        _toGlow = Vector3.Normalize(new Vector3(world.ToGlow.X, 0, world.ToGlow.Z));
        // On the map, Y / W is map.Z + map.W / W, so an equal step there spans a distance that
        // grows with W * W. InMap multiplies by that square.
        _softness = 6 * world.MapSlide.Z / Math.Abs(world.Map.W);
        // W is 40 on the ground below the eye and changes linearly from there. Z is -0.5 times the
        // height above _ground, so 2 m up gives -1 before the division by W.
        Vector4 map = world.Map, axes = world.MapAxes, slide = world.MapSlide;
        // Measured from the eye, because differences between large numbers are inexact.
        ToMap = Matrix4x4.CreateTranslation(-_eye.X, -_ground, -_eye.Z) * new Matrix4x4(
            map.X * axes.X + map.Y * axes.Z, map.Z * axes.Z, 0, axes.Z,
            -map.X * slide.X - map.Y * slide.Y, -map.Z * slide.Y, -0.5f, -slide.Y,
            map.X * axes.Y + map.Y * axes.W, map.Z * axes.W, 0, axes.W,
            map.Y * 40, map.Z * 40 + map.W, 0, 40);
    }

    /// <summary>From the world to the shadow map.</summary>
    public Matrix4x4 ToMap { get; }

    /// <param name="tint">The object's colour and opacity.</param>
    /// <param name="look">Its flash, own light, glow and rim.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Shine(in ModelVertex vertex, in Matrix4x4 toWorld, Vector4 tint, Vector4 look, ref PlacedVertex placed)
    {
        Vector3 at = Vector3.Transform(vertex.Place, toWorld);
        Vector3 n = Vector3.Normalize(Vector3.TransformNormal(new Vector3(vertex.NormalX, vertex.NormalY, vertex.NormalZ), toWorld));
        Vector3 paint = new Vector3(vertex.Red, vertex.Green, vertex.Blue) / ushort.MaxValue * tint.AsVector3();
        Vector3 color = Vector3.Lerp(paint, Shading.FlashColor, Shading.FlashShare * look.X);
        float facingSun = Vector3.Dot(n, _toSun), own = Shading.OwnLight + Shading.OwnLightToSun * facingSun;

        (Vector3 haze, float thick) = Air(at);
        Vector3 lit, direct;
        // The bits below GlowBit number the part's matrix. Glowing vertices get no Direct, so no
        // shadow can darken them.
        if (vertex.Part >= ModelMesh.GlowBit)
            (lit, direct) = (color * (look.Z * own), Vector3.Zero);
        else
        {
            // Own light displaces light from outside: 0.25 leaves 75% of it, 1 or more leaves
            // none. Further brightness still counts below, where look.Y isn't capped.
            float shine = Math.Min(look.Y, 1);
            Vector3 around = Around(n.Y) * (vertex.Open / (float)ushort.MaxValue * (1 - shine));
            lit = color * (around + new Vector3(Shading.FlashLight * look.X + look.Y * own));
            direct = color * _sun * (Math.Max(facingSun, 0) * (1 - shine));
        }
        // The haze goes into Lit alone; Direct is only dimmed, or the fog would be counted twice.
        placed.Lit = Vector3.Lerp(lit, haze, thick) * 0.5f;
        placed.Direct = direct * ((1 - thick) * 0.5f);

        placed.InMap = InMap(at, n);
    }

    /// <summary>Lights a transparent object, whose outline depends on the direction of its surface.</summary>
    public void ShineThrough(in ModelVertex vertex, in Matrix4x4 toWorld, Vector4 tint, Vector4 look,
        ref PlacedVertex placed, ref PlacedSurface surface)
    {
        Shine(vertex, toWorld, tint, look, ref placed);
        // Must follow Shine, which overwrites Lit. Direct keeps its value, so adding it again
        // would count the sun twice.
        placed.Lit += placed.Direct;
        surface.Normal = Vector3.TransformNormal(new Vector3(vertex.NormalX, vertex.NormalY, vertex.NormalZ), toWorld);
        surface.Way = Vector3.Transform(vertex.Place, toWorld) - _eye;
    }

    /// <summary>Lights a surface with a texture.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Shine(in MeshVertex vertex, in MeshCall call, ref PlacedVertex placed, ref PlacedSurface surface)
    {
        Vector3 at = Vector3.Transform(vertex.Place, call.Place), n = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, call.Place));
        (Vector3 haze, float thick) = Air(at);
        Vector3 tint = LinearColor.From(call.Surface.Tint) * ((1 - thick) * 0.5f);
        // Level ground gets pure sky light, while walls and overhangs keep what Around gives.
        Vector3 around = Vector3.Lerp(Around(n.Y), _skyLight, Math.Max(n.Y, 0));
        placed.Lit = Shading.GroundOpen * around * tint;
        placed.Direct = _sun * tint * Math.Max(Vector3.Dot(n, _toSun), 0);
        // Kept apart from Lit, unlike for models, because the texture's colour isn't known yet.
        surface.Haze = haze * (thick * 0.5f);
        surface.Texture = vertex.Texture * call.Surface.Tiling + call.Surface.Offset;
        placed.InMap = InMap(at, n);
    }

    private Vector3 Around(float up) => Vector3.Lerp(_groundLight, _skyLight, Shading.SkyShare + Shading.SkyShareUp * up);

    /// <summary>The colour of the fog, and how much of it lies before a place.</summary>
    public (Vector3 Color, float Thick) Air(Vector3 at)
    {
        Vector3 way = at - _eye;
        float far = way.Length();
        // Nothing up to _fogFrom, then rising towards _fogMost: 63% of it where the exponent
        // reaches -1.
        float fog = _fogMost * (1 - MathF.Exp(-_fogDensity * Math.Max(far - _fogFrom, 0)));
        float thick = fog * MathF.Exp(-Math.Max(at.Y - _ground, 0) * _fogThin);
        float warm = Math.Max(Vector3.Dot(way, _toGlow) / far, 0);
        // Squared here and again below, so the glow stays narrow: a cosine of 0.5 leaves 0.0625.
        warm *= warm;
        return (Vector3.Lerp(_fog, _fogGlow, warm * warm), thick);
    }

    /// <summary>Slightly above the surface, so that it doesn't throw a shadow onto itself.</summary>
    private Vector4 InMap(Vector3 at, Vector3 normal)
    {
        // A first pass finds W, which sets the shift. Without the lower limit, a W of -10 would
        // shift as far as 10.
        float w = Math.Max(Vector4.Transform(at, ToMap).W, 1);
        return Vector4.Transform(at + normal * (0.02f + _softness * w * w), ToMap);
    }
}
