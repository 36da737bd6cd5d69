using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Scenery;

/// <summary>
/// A piece of scenery that flies off when the kart hits it, together with the pieces linked to it, and is put back after a while.
/// </summary>
public sealed class ElementDestroyBehaviour : Component, IContactListener
{
    /// <summary>The physics step in which touching pieces are linked; by then all of them are in place.</summary>
    private const int LinkStep = 2;

    private readonly List<ElementDestroyBehaviour> _links = [];
    private readonly Stopwatch _timerDisable = new(), _timerRestore = new();
    private Vector3 _defaultPosition;
    private Quaternion _defaultRotation;
    private bool _defaultIsKinematic;
    private bool _defaultIsTrigger;
    private RigidBody? _defaultJointRoot;
    private float _defaultJointBreak;
    private bool _isJointed;
    private int _steps;

    public Collider Collider { get; set; } = null!;

    public RigidBody Rigidbody { get; set; } = null!;

    public BreakableJoint? Joint { get; set; }

    /// <summary>The component that draws the piece.</summary>
    public Component Renderer { get; set; } = null!;

    public ParticlesVisual? Particles { get; set; }

    /// <summary>Metres per second; slower collisions have no effect.</summary>
    public float ThresholdRelativeVelocity { get; set; } = 5;

    /// <summary>Seconds after which the flying piece disappears; if negative, it lies there until it is put back.</summary>
    public float TimeDisable { get; set; }

    /// <summary>Seconds until the piece is back in its place; if negative, it never is.</summary>
    public float TimeRestore { get; set; } = 5;

    /// <summary>Whether its children and the pieces that touch it fall with it.</summary>
    public bool HasLinks { get; set; }

    public bool IsHandled { get; private set; }

    /// <summary>Takes the collider, the body and the joint from the same object, unless they have been set.</summary>
    public void Validate()
    {
        Collider ??= Get<Collider>()!;
        Rigidbody ??= Get<RigidBody>()!;
        Joint ??= Get<BreakableJoint>();
    }

    public void OnContactBegan(in Contact contact)
    {
        if (!_isJointed && LayersConfig.IsVehicle(contact.Character.Object) && contact.Velocity.Length() > ThresholdRelativeVelocity)
            Handle();
    }

    /// <summary>Lets the piece fly off; has no effect again until it is put back.</summary>
    public void Handle()
    {
        if (IsHandled)
            return;
        IsHandled = true;
        foreach (ElementDestroyBehaviour link in _links)
        {
            if (link.Exists())
                link.Handle();
        }
        Rigidbody.IsKinematic = false;
        Particles?.Restart();
        if (TimeDisable == 0)
            Disable(false);
        (TimeDisable > 0 ? _timerDisable : _timerRestore).Restart();
    }

    /// <param name="all">Whether its children are switched off too.</param>
    public void Disable(bool all)
    {
        Renderer.IsEnabled = false;
        Collider.IsEnabled = false;
        Rigidbody.IsKinematic = true;
        Collider.IsTrigger = _defaultIsTrigger;
        if (all)
            SetChildren(false);
    }

    public void Restore()
    {
        IsHandled = false;
        Rigidbody.Velocity = Rigidbody.AngularVelocity = Vector3.Zero;
        Rigidbody.IsKinematic = _defaultIsKinematic;
        // In local space, because its road may have been moved meanwhile.
        Transform.SetLocalPose(_defaultPosition, _defaultRotation);
        Collider.IsTrigger = _defaultIsTrigger;
        Collider.IsEnabled = true;
        Renderer.IsEnabled = true;
        SetChildren(true);
        Particles?.Stop();
        if (_isJointed)
            Join();
    }

    /// <summary>Sets the place to which the piece is put back.</summary>
    public void SetPlace(Vector3 localPosition, Quaternion localRotation)
    {
        (_defaultPosition, _defaultRotation) = (localPosition, localRotation);
        _timerDisable.Reset();
        _timerRestore.Reset();
        Restore();
    }

    protected override void OnCreated()
    {
        Validate();
        (_defaultPosition, _defaultRotation) = (Transform.LocalPosition, Transform.LocalRotation);
        (_defaultIsKinematic, _defaultIsTrigger) = (Rigidbody.IsKinematic, Collider.IsTrigger);
        _isJointed = Joint != null;
        if (Joint == null)
            return;
        (_defaultJointRoot, _defaultJointBreak) = (Joint.ConnectedBody, Joint.BreakForce);
        Joint.Broken = OnJointBroken;
    }

    protected override void OnFixedUpdated()
    {
        if (!HasLinks || _steps >= LinkStep || ++_steps < LinkStep)
            return;
        foreach (SceneObject child in Object.Children)
            Link(child.Get<ElementDestroyBehaviour>());
        if (Collider is not BoxCollider box)
            return;
        var touching = new Collider[16];
        Vector3 middle = Transform.TransformPoint(box.Center), size = box.Size * Transform.WorldScale * 1.05f;
        int count = Physics.OverlapBox(middle, size, Transform.Rotation, 1 << Object.Layer, touching);
        for (int i = 0; i < count; i++)
            Link(touching[i].Get<ElementDestroyBehaviour>());
    }

    protected override void OnUpdated()
    {
        if (TimeDisable >= 0 && _timerDisable.ElapsedSeconds > TimeDisable)
        {
            _timerDisable.Reset();
            _timerRestore.Restart();
            Disable(true);
        }
        if (TimeRestore >= 0 && _timerRestore.ElapsedSeconds > TimeRestore)
        {
            _timerRestore.Reset();
            Restore();
        }
    }

    private void OnJointBroken()
    {
        Joint!.Destroy();
        Joint = null;
        Handle();
    }

    private void Join() => Joint ??= Object.Add<BreakableJoint>(joint =>
    {
        joint.ConnectedBody = _defaultJointRoot;
        joint.BreakForce = _defaultJointBreak;
        joint.Broken = OnJointBroken;
    });

    private void Link(ElementDestroyBehaviour? other)
    {
        if (other != null && other != this && !_links.Contains(other))
            _links.Add(other);
    }

    private void SetChildren(bool isActive)
    {
        foreach (SceneObject child in Object.Children)
            child.IsActive = isActive;
    }
}
