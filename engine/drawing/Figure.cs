using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// A jointed model that moves: <c>Play("run")</c>, <c>PlayOnce("hit")</c>, <see cref="Speed"/>, <see cref="Flash"/>, <see cref="Tint"/>.
/// Hang guns and effects on <c>Mount("muzzle_1")</c> and aim at <c>Mount("aim")</c>: mounts go with their joints, without a window too.
/// </summary>
public class Figure : WorldVisual
{
    /// <summary>Seconds from one clip into the next.</summary>
    private const float BlendTime = 0.12f;

    /// <summary>Seconds to full light, and as many back.</summary>
    private const float FlashTime = 0.1f;

    private readonly List<Joint> _joints = [];
    private readonly List<(int Node, Transform Transform)> _mounts = [];
    private Matrix4x4[] _parts = [];
    private Pose? _pose;
    private ModelClip? _loop, _once, _before;
    private float _loopTime, _onceTime, _beforeTime;
    private float _blend = 1;
    private float _flash, _flashStrength, _glare;
    private bool _isFlashing, _staysLit;

    /// <summary>Set it in the template, before clips and mounts are asked for.</summary>
    public Model Model
    {
        get => _pose!.Model;
        set
        {
            _pose = new Pose(value);
            _parts = new Matrix4x4[value.PartCount];
        }
    }

    public Look Look { get; set; } = Look.Plain;

    public Color Tint
    {
        set => Look = Look with { Tint = value };
    }

    /// <summary>Of all clips; 1 is as they were made.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>A movement that comes once is still under way.</summary>
    public bool IsPlayingOnce => _once != null;

    /// <summary>Repeats a clip from now on. Going on with the same one changes nothing; one that the model lacks leaves it at rest.</summary>
    public void Play(string clip)
    {
        ModelClip? next = Model.Clip(clip);
        if (next == _loop)
            return;
        if (_once == null)
            Leave(_loop, _loopTime);
        // A crowd does not march in step.
        (_loop, _loopTime) = (next, next == null ? 0 : Chance.Show.Range(0, next.Length));
    }

    /// <summary>Plays a clip from its beginning to its end, then goes on with the one that repeats.</summary>
    public void PlayOnce(string clip)
    {
        Leave(_once ?? _loop, _once == null ? _loopTime : _onceTime);
        (_once, _onceTime) = (Model.Clip(clip), 0);
    }

    /// <summary>Lights up and fades again, as after a hit; a new flash starts over. It ends when the figure is switched off.</summary>
    /// <param name="strength">1 is all white.</param>
    /// <param name="stays">Stays lit until then.</param>
    public void Flash(float strength = 0.5f, bool stays = false) => (_isFlashing, _staysLit, _flash, _flashStrength, _glare) = (true, stays, 0, strength, 0);

    /// <summary>All white at once, for so many seconds; then it fades.</summary>
    public void Glare(float seconds) => (_isFlashing, _staysLit, _flash, _flashStrength, _glare) = (true, false, 1, 1, seconds);

    /// <summary>An object that stays at a node of the model. Ask for it in the template.</summary>
    public Transform Mount(string node)
    {
        int index = Model.Find(node);
        if (index < 0)
            throw new ArgumentException($"{Model.Name} has no \"{node}\"");
        foreach ((int known, Transform transform) in _mounts)
        {
            if (known == index)
                return transform;
        }
        Transform mount = new SceneObject(node, Object).Transform;
        _mounts.Add((index, mount));
        Place(index, mount);
        return mount;
    }

    /// <summary>Turns and moves a part by how an object is turned and moved below its parent: a turret that aims, a wheel that steers.</summary>
    public void Join(string node, Transform transform)
    {
        if (Model.Find(node) is >= 0 and var index)
            _joints.Add(new Joint(index, transform));
    }

    /// <summary>What moves by neither clip nor joint.</summary>
    protected virtual void Adjust(Pose pose)
    {
    }

    protected internal override void Draw(World3D world)
    {
        if (_pose == null)
            return;
        _pose.Place(Transform.World, _parts);
        world.Submit(Model, _parts, _flash > 0 ? Look with { Flash = Ease.InOutSine.Apply(Math.Min(_flash, 2 - _flash)) * _flashStrength } : Look);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        (_isFlashing, _flash, _once, _blend) = (false, 0, null, 1);
        Move();
    }

    protected internal override void OnLateUpdated()
    {
        Step(Time.Delta);
        Move();
    }

    private void Step(float delta)
    {
        _glare -= delta;
        if (_isFlashing && _glare <= 0)
        {
            _flash = Math.Min(_flash + delta / FlashTime, _staysLit ? 1 : 2);
            if (_flash >= 2)
                (_isFlashing, _flash) = (false, 0);
        }
        _blend = Math.Min(1, _blend + delta / BlendTime);
        if (_loop != null)
            _loopTime = Maths.Repeat(_loopTime + delta * Speed, _loop.Length);
        if (_once == null)
            return;
        _onceTime += delta * Speed;
        if (_onceTime < _once.Length)
            return;
        Leave(_once, _once.Length);
        _once = null;
    }

    private void Leave(ModelClip? clip, float time) => (_before, _beforeTime, _blend) = (clip, time, clip == null ? 1 : 0);

    private void Move()
    {
        if (_pose == null)
            return;
        _pose.Rest();
        if (_blend < 1)
            _before?.Apply(_pose, _beforeTime);
        if (_once != null)
            _once.Apply(_pose, _onceTime, _blend);
        else
            _loop?.Apply(_pose, _loopTime, _blend);
        Adjust(_pose);
        foreach (Joint joint in _joints)
        {
            _pose.Rotations[joint.Node] = joint.Transform.LocalRotation * _pose.Rotations[joint.Node];
            _pose.Positions[joint.Node] += joint.Transform.LocalPosition;
        }
        foreach ((int node, Transform mount) in _mounts)
            Place(node, mount);
    }

    private void Place(int node, Transform mount)
    {
        (Vector3 position, Quaternion rotation) = _pose!.PlaceOf(node);
        mount.SetLocalPose(position, rotation);
    }

    private readonly record struct Joint(int Node, Transform Transform);
}
