using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Game.Client.Round.Enemy;

/// <summary>
/// The speeds, in metres per second, at which a figure's feet don't slide while its clips "walk" and "run" play at normal pace.
/// </summary>
public sealed record WalkingSpeeds(float Walking, float Running)
{
    private const int Samples = 24;
    private const float Slowest = 0.5f;

    private static readonly ConditionalWeakTable<Model, WalkingSpeeds> Known = [];

    /// <summary>Above this speed the figure runs.</summary>
    public float Change => (Walking + Running) / 2;

    public static WalkingSpeeds Of(Model model) =>
        Known.GetValue(model, static model => new WalkingSpeeds(Measure(model, "walk"), Measure(model, "run")));

    /// <summary>Measures how fast the foot on the ground moves backwards: that is the speed at which the clip carries the figure.</summary>
    private static float Measure(Model model, string name)
    {
        int left = FindFoot(model, "left"), right = FindFoot(model, "right");
        if (model.Clip(name) is not { } clip || left < 0 || right < 0)
            return 1;
        var pose = new Pose(model);
        Vector3 footLeft = SoleOf(model, left), footRight = SoleOf(model, right), lastLeft = default, lastRight = default;
        float way = 0;
        for (int i = 0; i <= Samples; i++)
        {
            clip.Apply(pose, clip.Length * i / Samples);
            Vector3 nowLeft = Place(pose, left, footLeft), nowRight = Place(pose, right, footRight);
            if (i > 0)
                way += Math.Max(0, nowLeft.Y < nowRight.Y ? lastLeft.Z - nowLeft.Z : lastRight.Z - nowRight.Z);
            (lastLeft, lastRight) = (nowLeft, nowRight);
        }
        return Math.Max(Slowest, way / clip.Length);
    }

    private static int FindFoot(Model model, string side) =>
        model.Find($"shin_{side}") is >= 0 and var shin ? shin : model.Find($"thigh_{side}");

    /// <summary>The point of the ground below a foot's joint, in the joint's own space.</summary>
    private static Vector3 SoleOf(Model model, int node)
    {
        Matrix4x4.Invert(model.RestOf(node), out Matrix4x4 back);
        return Vector3.Transform(model.RestOf(node).Translation with { Y = 0 }, back);
    }

    private static Vector3 Place(Pose pose, int node, Vector3 point)
    {
        (Vector3 position, Quaternion rotation) = pose.PlaceOf(node);
        return position + Vector3.Transform(point, rotation);
    }
}
