using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Scenery;

/// <summary>A heap of things that scatter when the kart drives through, once.</summary>
public sealed class DecorationDestroyable : Component, IContactListener
{
    private readonly List<RigidBody> _items = [];
    private readonly Dictionary<RigidBody, (Vector3 position, Quaternion rotation)> _data = [];
    private bool _isTriggered;

    public float UpImpulseMin { get; set; } = 10;

    public float UpImpulseMax { get; set; } = 20;

    /// <summary>How much the pieces' directions differ, in hundredths of the kart's speed.</summary>
    public float Spread { get; set; } = 4;

    public void OnContactBegan(in Contact contact)
    {
        if (_isTriggered || !LayersConfig.IsVehicle(contact.Character.Object))
            return;
        _isTriggered = true;
        Process(contact.Character.Velocity);
    }

    public void Process(Vector3 velocity)
    {
        float speed = velocity.Length();
        Vector3 direction = velocity.Normalized();
        foreach (RigidBody item in _items)
        {
            float up = Chance.Range(UpImpulseMin, UpImpulseMax);
            Vector3 offset = new Vector3(Chance.Range(-Spread, Spread), Chance.Range(-Spread, Spread), Chance.Range(-Spread, Spread)) / 100;
            _data[item] = (item.Transform.LocalPosition, item.Transform.LocalRotation);
            item.IsKinematic = false;
            item.AddImpulse((direction + offset) * speed + Maths.Up * up);
        }
    }

    /// <summary>Scatters the heap as a fast kart would that comes from ahead, for looking at it.</summary>
    public void Test() => Process(Transform.Forward * -50);

    /// <summary>Puts all pieces back in their places.</summary>
    public void Reset()
    {
        _isTriggered = false;
        foreach ((RigidBody item, (Vector3 position, Quaternion rotation)) in _data)
        {
            item.Velocity = item.AngularVelocity = Vector3.Zero;
            item.IsKinematic = true;
            item.Transform.SetLocalPose(position, rotation);
        }
    }

    protected override void OnCreated()
    {
        foreach (SceneObject child in Object.Children)
        {
            if (!child.IsActive || child.Get<RigidBody>() is not { } body)
                continue;
            _items.Add(body);
            _data[body] = (child.Transform.LocalPosition, child.Transform.LocalRotation);
        }
    }
}
