using Engine;
using Engine.Drawing;

namespace Game.Client.Vehicle;

/// <summary>One wheel of a vehicle's template: what carries the vehicle and what is seen of it.</summary>
public sealed class WheelConfiguration
{
    public required WheelLocation WheelLocation { get; init; }

    public required WheelCollider WheelCollider { get; init; }

    /// <summary>Goes up and down with the wheel, but does not roll; marks and smoke hang on it.</summary>
    public required Transform Suspension { get; init; }

    public required Transform WheelTransform { get; init; }

    public TrailVisual? SkidMarkRenderer { get; init; }

    public ParticlesVisual? SkidSmokeParticles { get; init; }
}
