using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// An animated model with joints. Play clips with <c>Play("run")</c> or <c>PlayOnce("hit")</c>. Attach guns and effects to
/// <c>Mount("muzzle_1")</c>: mounts follow their joints, also without a window.
/// </summary>
public class Figure : WorldVisual
{
    /// <summary>Seconds for the transition from one clip to the next.</summary>
    private const float BlendTime = 0.12f;

    /// <summary>Seconds in which a flash reaches its full strength, and in which it fades.</summary>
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

    /// <summary>The model. Must be set in the template, before clips and mounts are used.</summary>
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

    /// <summary>The speed at which clips play; 1 is normal.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Whether a clip started with <see cref="PlayOnce"/> is still playing.</summary>
    public bool IsPlayingOnce => _once != null;

    /// <summary>Repeats a clip. Has no effect if it is playing already. If the model doesn't have it, the figure stands still.</summary>
    public void Play(string clip)
    {
        ModelClip? next = Model.Clip(clip);
        if (next == _loop)
            return;
        if (_once == null)
            Leave(_loop, _loopTime);
        // Starts at a random point, so that a crowd doesn't move in step.
        (_loop, _loopTime) = (next, next == null ? 0 : Chance.Show.Range(0, next.Length));
    }

    /// <summary>Plays a clip once and then continues with the repeated one.</summary>
    public void PlayOnce(string clip)
    {
        Leave(_once ?? _loop, _once == null ? _loopTime : _onceTime);
        (_once, _onceTime) = (Model.Clip(clip), 0);
    }

    /// <summary>Lights the figure up for a moment, for example after a hit.</summary>
    /// <param name="strength">1 for completely white.</param>
    /// <param name="stays">Whether it stays lit until the figure is switched off.</param>
    public void Flash(float strength = 0.5f, bool stays = false)
    {
        _isFlashing = true;
        _staysLit = stays;
        _flash = 0;
        _flashStrength = strength;
        _glare = 0;
    }

    /// <summary>Makes the figure completely white at once, and lets it fade after this many seconds.</summary>
    public void Glare(float seconds)
    {
        _isFlashing = true;
        _staysLit = false;
        _flash = 1;
        _flashStrength = 1;
        _glare = seconds;
    }

    /// <summary>An object that follows a node of the model. Must first be used in the template.</summary>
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

    /// <summary>Lets a part of the model follow an object, for example a turret that aims or a wheel that steers.</summary>
    public void Join(string node, Transform transform)
    {
        if (Model.Find(node) is >= 0 and var index)
            _joints.Add(new Joint(index, transform));
    }

    /// <summary>Called in each frame so that subclasses can move parts by themselves.</summary>
    protected virtual void Adjust(Pose pose)
    {
    }

    protected internal override void Draw(World3D world)
    {
        if (_pose == null)
            return;
        _pose.Place(Transform.World, _parts);
        Look look = _flash > 0 ? Look with { Flash = Ease.InOutSine.Apply(Math.Min(_flash, 2 - _flash)) * _flashStrength } : Look;
        world.Submit(Model, _parts, look);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        _isFlashing = false;
        _flash = 0;
        _once = null;
        _blend = 1;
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

    /// <summary>A node of the model that is additionally moved and turned by a transform.</summary>
    private readonly record struct Joint(int Node, Transform Transform);
}
