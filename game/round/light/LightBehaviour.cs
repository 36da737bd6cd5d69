using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>
/// The sun. It turns with the road, so that the sides that the player sees are always lit. It turns slowly, because the sky turns
/// with it.
/// </summary>
public sealed class LightBehaviour : Component
{
    private const float TurnRate = 1.5f;

    private bool _isTurned;

    public WorldCamera Camera { get; set; } = null!;

    public void Rotate(Quaternion roadRotation)
    {
        Atmosphere air = Camera.World.Atmosphere;
        float heading = roadRotation.ToEuler().Y;
        air.Heading = _isTurned ? Maths.LerpAngle(air.Heading, heading, Time.Delta * TurnRate) : heading;
        _isTurned = true;
    }
}
