using Engine;

namespace Game.Client.Vehicle;

/// <summary>A wheel's collider with the settings of its axle.</summary>
public sealed record WheelMovement(WheelCollider Collider, WheelMovementConfig Config);
