using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Boss;

/// <summary>Animates a boss's body: its wheels roll, it swings its arm before a throw, and it can lose parts.</summary>
public sealed class BossFigure : Figure
{
    /// <summary>Seconds into the clip "throw" at which the arm is drawn back, and at which the object leaves the hand.</summary>
    private const float DrawnBack = 0.18f, Release = 0.42f;

    /// <summary>With fewer seconds than this to the next throw, the arm swings back at once.</summary>
    private const float ShortSwing = 0.35f;

    private readonly List<int> _wheels = [];
    private readonly List<(int Node, float Scale)> _shrunk = [];
    private ModelClip? _throw;
    private float _time, _weight;

    /// <summary>Moves the arm.</summary>
    /// <param name="seconds">Seconds until the next throw.</param>
    public void Swing(float seconds, float dt)
    {
        _throw ??= Model.Clip("throw");
        if (_throw == null)
            return;
        bool isComing = seconds < (_time >= Release && _weight > 0 ? ShortSwing : BossPhase.AnnouncementTime);
        if (isComing)
            _time = Maths.MoveTowards(_time, Math.Max(DrawnBack, Release - seconds), 4 * dt);
        else if (_weight > 0)
            _time += dt;
        _weight = Maths.MoveTowards(_weight, isComing || _time < _throw.Length - 0.15f && _weight > 0 ? 1 : 0, dt / 0.12f);
        if (_weight == 0)
            _time = 0;
    }

    /// <summary>Scales a part and everything attached to it; 0 hides it.</summary>
    public void Shrink(string node, float scale)
    {
        if (Model.Find(node) is >= 0 and var index)
            _shrunk.Add((index, scale));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < Model.Nodes.Count; i++)
        {
            if (Model.Nodes[i].Name.StartsWith("wheel", StringComparison.Ordinal))
                _wheels.Add(i);
        }
    }

    protected override void Adjust(Pose pose)
    {
        if (_weight > 0)
            Throw(pose);
        foreach ((int node, float scale) in _shrunk)
            pose.Scales[node] *= scale;
    }

    private void Throw(Pose pose)
    {
        Span<System.Numerics.Quaternion> rolling = stackalloc System.Numerics.Quaternion[_wheels.Count];
        for (int i = 0; i < rolling.Length; i++)
            rolling[i] = pose.Rotations[_wheels[i]];
        _throw!.Apply(pose, _time, _weight);
        for (int i = 0; i < rolling.Length; i++)
            pose.Rotations[_wheels[i]] = rolling[i];
    }
}
