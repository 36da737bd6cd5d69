using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Vehicle;

/// <summary>Draws a vehicle. The wheels turn and the exhaust flames grow with its real speed.</summary>
public sealed class VehicleVisual : Figure
{
    /// <summary>Metres per second at which the exhaust flames are largest.</summary>
    private const float FullFlameSpeed = 45;

    private readonly List<(int Node, float Radius)> _wheels = [];
    private readonly List<int> _flames = [];
    private int _body;
    private Vector3 _lastPosition;
    private float _way;
    private float _flame;

    /// <summary>Whether the body shakes with the idling engine. Off during a ride, where the road shakes it.</summary>
    public bool IsIdling { get; set; }

    /// <summary>Lets a transform follow a wheel of the model, which also rolls.</summary>
    public void JoinWheel(string node, Transform transform)
    {
        Join(node, transform);
        if (Model.Find(node) is >= 0 and var index)
            _wheels.Add((index, Math.Max(0.2f, Model.RestOf(index).Translation.Y)));
    }

    protected override void Adjust(Pose pose)
    {
        if (!IsIdling && _body >= 0)
            (pose.Positions[_body], pose.Rotations[_body]) = (Model.Nodes[_body].Position, Model.Nodes[_body].Rotation);
        foreach ((int wheel, float radius) in _wheels)
        {
            float angle = MathF.IEEERemainder(_way / radius, MathF.Tau);
            pose.Rotations[wheel] = Quaternion.CreateFromAxisAngle(Maths.Right, angle) * pose.Rotations[wheel];
        }
        foreach (int flame in _flames)
            pose.Scales[flame] *= 0.6f + _flame * 0.9f;
    }

    protected override void OnCreated()
    {
        // The player always looks at it.
        Look = Look with { Detail = Detail.Fine };
        _body = Model.Find("body");
        for (int i = 0; i < Model.Nodes.Count; i++)
        {
            if (Model.Nodes[i].Name.StartsWith("flame_", StringComparison.Ordinal))
                _flames.Add(i);
        }
        Play("idle");
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _lastPosition = Transform.Position;
    }

    protected override void OnLateUpdated()
    {
        if (Time.Delta > 0)
        {
            float way = Vector3.Dot(Transform.Position - _lastPosition, Transform.Forward);
            _lastPosition = Transform.Position;
            _way += way;
            _flame = Maths.Lerp(_flame, Maths.Clamp01(way / Time.Delta / FullFlameSpeed), Time.Delta * 8);
        }
        base.OnLateUpdated();
    }
}
