using Engine;

namespace Game.Client.Vehicle;

/// <summary>A wheel as the movement sees it, with what its axle does.</summary>
public sealed record WheelMovement(WheelCollider Collider, WheelMovementConfig Config);
