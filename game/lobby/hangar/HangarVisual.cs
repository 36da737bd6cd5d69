/*
 * Draws the room's model each time from the same matrix array, one entry per part, with the
 * turntable's current rotation applied to one part.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Lobby;

/// <summary>Draws the room. Its turntable goes round with what stands on it.</summary>
public sealed class HangarVisual : WorldVisual
{
    private readonly Pose _pose = new(ModelLibrary.Load("hangar/hangar"));
    private readonly Matrix4x4[] _parts;
    private readonly int _disc;

    public HangarVisual()
    {
        _parts = new Matrix4x4[_pose.Model.PartCount];
        _disc = _pose.Model.Find("turntable");
    }

    public Transform Turntable { get; set; } = null!;

    protected override void Draw(World3D world)
    {
        // Must precede Place, which works out the matrices from the pose.
        _pose.Rotations[_disc] = Turntable.LocalRotation;
        _pose.Place(Transform.World, _parts);
        world.Submit(_pose.Model, _parts, Look.Plain with { Detail = Detail.Fine });
    }
}
