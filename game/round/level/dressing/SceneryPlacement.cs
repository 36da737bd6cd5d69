using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Dressing;

/// <summary>
/// Turns a place given relative to the road into a position: metres along it, metres right of its middle, and metres above it.
/// </summary>
public delegate Vector3 RoadToPosition(float along, float across, float up);

/// <summary>A piece of scenery and where it stands, told relative to the road.</summary>
/// <param name="Model">The model's name in the library.</param>
/// <param name="Turn">Degrees about the upright axis; at 0 it looks along the road.</param>
/// <param name="Span">Metres along the road over which it is stretched, for wires; 0 for all else.</param>
/// <param name="ThrowsShadow">False for flat things and the skyline.</param>
public readonly record struct SceneryPlacement(
    string Model, float Along, float Across, float Up, float Turn, float Scale, float Span = 0, bool ThrowsShadow = true)
{
    /// <summary>Its transform in the world, on a road that may bend.</summary>
    public Matrix4x4 Place(RoadToPosition road)
    {
        float reach = Span > 0 ? Span / 2 : 0.5f;
        Vector3 back = road(Along - reach, Across, Up), front = road(Along + reach, Across, Up), way = front - back;
        float heading = MathF.Atan2(way.X, way.Z) * Maths.RadToDeg;
        float length = Span > 0 ? way.Length() / Span : Scale;
        Matrix4x4 place = Matrix4x4.CreateScale(Scale, Scale, length) * Matrix4x4.CreateFromQuaternion(Maths.Euler(0, heading + Turn, 0));
        place.Translation = Span > 0 ? (back + front) / 2 : road(Along, Across, Up);
        return place;
    }
}
