using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Vehicle;

/// <summary>
/// Draws a vehicle's model with its moving parts where the game has put them. Wheels roll and flames grow by the way the
/// vehicle really goes.
/// </summary>
public sealed class VehicleVisual : WorldVisual
{
    /// <summary>Metres a second at which the exhausts burn fully.</summary>
    private const float FullFlameSpeed = 45;

    private readonly List<Joint> _joints = [];
    private readonly List<int> _flames = [];
    private Matrix4x4[] _parts = [];
    private Pose _pose = null!;
    private ModelClip? _idle;
    private int _body;
    private Vector3 _lastPosition;
    private float _way;
    private float _flame;
    private float _time;

    public Model Model
    {
        get => _pose.Model;
        set
        {
            _pose = new Pose(value);
            _parts = new Matrix4x4[value.PartCount];
            _idle = value.Clip("idle");
            _body = value.Find("body");
            for (int i = 0; i < value.Nodes.Count; i++)
            {
                if (value.Nodes[i].Name.StartsWith("flame_", StringComparison.Ordinal))
                    _flames.Add(i);
            }
        }
    }

    /// <summary>The body shakes with its engine. In a ride it is the road that shakes it.</summary>
    public bool IsIdling { get; set; }

    public float Flash { get; set; }

    /// <summary>Lets a part follow how an object is turned and moved.</summary>
    /// <param name="isWheel">It also rolls.</param>
    public void Join(string node, Transform transform, bool isWheel = false)
    {
        int index = Model.Find(node);
        if (index >= 0)
            _joints.Add(new Joint(index, transform, isWheel ? Math.Max(0.2f, Model.RestOf(index).Translation.Y) : 0));
    }

    protected override void Draw(World3D world)
    {
        _pose.Rest();
        _idle?.Apply(_pose, Maths.Repeat(_time, _idle.Length));
        if (!IsIdling && _body >= 0)
            (_pose.Positions[_body], _pose.Rotations[_body]) = (Model.Nodes[_body].Position, Model.Nodes[_body].Rotation);
        foreach (Joint joint in _joints)
        {
            Quaternion rotation = joint.Transform.LocalRotation;
            if (joint.Radius > 0)
                rotation *= Quaternion.CreateFromAxisAngle(Maths.Right, MathF.IEEERemainder(_way / joint.Radius, MathF.Tau));
            _pose.Rotations[joint.Node] = rotation * _pose.Rotations[joint.Node];
            _pose.Positions[joint.Node] += joint.Transform.LocalPosition;
        }
        foreach (int flame in _flames)
            _pose.Scales[flame] *= 0.6f + _flame * 0.9f;
        _pose.Place(Transform.World, _parts);
        world.Submit(Model, _parts, Look.Plain with { Flash = Flash * 0.5f });
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _lastPosition = Transform.Position;
    }

    protected override void OnLateUpdated()
    {
        if (Time.Delta == 0)
            return;
        _time += Time.Delta;
        float way = Vector3.Dot(Transform.Position - _lastPosition, Transform.Forward);
        _lastPosition = Transform.Position;
        _way += way;
        _flame = Maths.Lerp(_flame, Maths.Clamp01(way / Time.Delta / FullFlameSpeed), Time.Delta * 8);
    }

    private readonly record struct Joint(int Node, Transform Transform, float Radius);
}
