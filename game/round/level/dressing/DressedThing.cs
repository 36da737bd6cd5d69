using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Dressing;

/// <summary>A place beside the road: metres along it, metres from its middle (positive to the right), metres above it.</summary>
public delegate Vector3 RoadPoint(float along, float across, float up);

/// <summary>A piece of scenery and where it stands, told relative to the road.</summary>
/// <param name="Model">The model's name in the library.</param>
/// <param name="Turn">Degrees about up, 0 looks along the road.</param>
/// <param name="Span">Above 0 it is stretched between two spots so far apart along the road: wires.</param>
/// <param name="ThrowsShadow">Flat things and the skyline do not.</param>
public readonly record struct DressedThing(
    string Model, float Along, float Across, float Up, float Turn, float Scale, float Span = 0, bool ThrowsShadow = true)
{
    /// <summary>Its pose in the world on a road that may bend.</summary>
    public Matrix4x4 Place(RoadPoint road)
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
