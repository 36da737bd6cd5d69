using Engine;
using Engine.Drawing;

namespace Game.Client.Vehicle;

/// <summary>One wheel of a vehicle's template: its collider and its visible parts.</summary>
public sealed class WheelConfiguration
{
    public required WheelLocation WheelLocation { get; init; }

    public required WheelCollider WheelCollider { get; init; }

    /// <summary>Moves up and down with the wheel but doesn't roll; the tyre mark and the dust are attached to it.</summary>
    public required Transform Suspension { get; init; }

    public required Transform WheelTransform { get; init; }

    public TrailVisual? SkidMarkRenderer { get; init; }

    public ParticlesVisual? SkidSmokeParticles { get; init; }
}
