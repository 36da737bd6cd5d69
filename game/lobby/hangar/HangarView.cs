using Engine;

namespace Game.Client.Lobby;

/// <summary>Where the eye stands, seen from the turntable, and how far it looks down. Each tab leaves room elsewhere.</summary>
public readonly record struct HangarView(float Away, float Above, float Down)
{
    /// <summary>The vehicle below the middle, the open gate over it.</summary>
    public static readonly HangarView Race = new(31.5f, 21, 17.3f);

    /// <summary>In the upper half, between the slots.</summary>
    public static readonly HangarView Gear = new(37, 15, 22.4f);

    /// <summary>Large and alone.</summary>
    public static readonly HangarView Vehicles = new(27.5f, 15, 17.2f);

    public static HangarView Lerp(HangarView from, HangarView to, float t) =>
        new(Maths.Lerp(from.Away, to.Away, t), Maths.Lerp(from.Above, to.Above, t), Maths.Lerp(from.Down, to.Down, t));

    public void Place(Transform eye) =>
        eye.SetLocalPose(Maths.Euler(Above, 180, 0).Rotate(-Maths.Forward) * Away, Maths.Euler(Down, 180, 0));
}
