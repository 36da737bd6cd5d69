using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A vertex that has its place in the picture and its light. It fills one line of the processor's fast memory.</summary>
[StructLayout(LayoutKind.Sequential, Size = 64)]
internal struct PlacedVertex
{
    /// <summary>In pixels from the middle of the picture, times the distance, which is the last number.</summary>
    public Vector4 Place;

    /// <summary>See <see cref="PlacedLight.ToMap"/>.</summary>
    public Vector4 InMap;

    /// <summary>Its colour without direct sunlight; not a number while it isn't known.</summary>
    public Vector3 Lit;

    /// <summary>What sunlight adds.</summary>
    public Vector3 Direct;

    /// <summary>In pixels from the lower left corner; not a number if it lies behind the camera or too near.</summary>
    public Vector2 Pixel;
}

/// <summary>What only some surfaces need.</summary>
internal struct PlacedSurface
{
    public Vector2 Texture;

    /// <summary>The light of the fog before it.</summary>
    public Vector3 Haze;

    /// <summary>The way from the camera to it, and the direction in which it faces.</summary>
    public Vector3 Way, Normal;
}
