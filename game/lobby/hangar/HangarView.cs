using Engine;

namespace Game.Client.Lobby;

/// <summary>
/// A position of the hangar's camera: metres from the turntable, metres above it, and degrees that it looks down. Each tab has
/// its own, so that the vehicle isn't covered.
/// </summary>
public readonly record struct HangarView(float Away, float Above, float Down)
{
    /// <summary>For the battle tab: the vehicle is below the middle, with the open gate above it.</summary>
    public static readonly HangarView Race = new(31.5f, 21, 17.3f);

    /// <summary>For the equipment tab: the vehicle is in the upper half, between the slots.</summary>
    public static readonly HangarView Gear = new(37, 15, 22.4f);

    /// <summary>For choosing a vehicle: it is large.</summary>
    public static readonly HangarView Vehicles = new(27.5f, 15, 17.2f);

    public static HangarView Lerp(HangarView from, HangarView to, float t) =>
        new(Maths.Lerp(from.Away, to.Away, t), Maths.Lerp(from.Above, to.Above, t), Maths.Lerp(from.Down, to.Down, t));

    public void Place(Transform eye) =>
        eye.SetLocalPose(Maths.Euler(Above, 180, 0).Rotate(-Maths.Forward) * Away, Maths.Euler(Down, 180, 0));
}
