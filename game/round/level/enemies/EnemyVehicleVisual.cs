/*
 * Replaces a dying truck by its separate parts and a fire that follows the body. The base class
 * calls OnDied once, when any delay is over, then Show on each update until it returns false.
 * OnCreated must have run before, since it builds the flying parts from Model.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Enemy;

/// <summary>The death of a truck: its wheels, its body and its driver fly off the road.</summary>
public sealed class EnemyVehicleVisual : EnemyVisual
{
    private const float FlightTime = 0.85f;

    // Speeds of the parts as shares of the kart's speed. Slower ones are soon behind the kart.
    private const float WheelSpeed = 0.9f;
    private const float BodySpeed = 1.2f;
    private const float SlowestKart = 25;

    private readonly Particles _fire = new(EnemyEffects.TruckFire);
    private FlyingParts _parts = null!;
    private int _body;

    public Model Model { get; set; } = null!;

    public SceneObject Geometry { get; set; } = null!;

    public override void Reset()
    {
        base.Reset();
        _parts.Stop();
        _fire.Clear();
    }

    protected override void OnCreated()
    {
        _parts = new FlyingParts(Model, FlightTime);
        _body = Model.Nodes[Model.Find("body")].Part;
    }

    protected override void OnDied(Vector3 along, Vector3 aside)
    {
        Geometry.IsActive = false;
        _parts.Start(Geometry.Transform.World);
        Vector3 right = Transform.Right;
        // The lower limit also covers a death without a ramming kart. With 25, the body flies
        // forward at 30 and the wheels at 22.5.
        float speed = Math.Max(Rammer?.Dynamics.Speed ?? 0, SlowestKart);
        foreach (ModelNode node in Model.Nodes)
        {
            // Nodes without a part have nothing to throw, and flames are left out because the
            // particles show the fire.
            if (node.Part < 0 || node.Name.StartsWith("flame", StringComparison.Ordinal))
                continue;
            if (node.Name.StartsWith("wheel", StringComparison.Ordinal))
            {
                // Gives 1 for a wheel right of the truck's middle and -1 for one on the left, so
                // each flies off on its own side; exactly in the middle, 0 means no sideways push.
                float side = Math.Sign(Vector3.Dot(_parts.PositionOf(node.Part) - Transform.Position, right));
                Vector3 apart = right * (side * Chance.Show.Range(5f, 11f));
                Vector3 velocity = along * (speed * WheelSpeed) + apart + Maths.Up * Chance.Show.Range(9f, 15f);
                _parts.Throw(node.Part, velocity, Chance.Show.Range(400f, 900f));
            }
            else
            {
                // The body gets a fixed lift and spin, other parts a random lift and a faster
                // spin.
                bool isBody = node.Part == _body;
                Vector3 up = Maths.Up * (isBody ? 13 : Chance.Show.Range(14f, 19f));
                _parts.Throw(node.Part, along * (speed * BodySpeed) + aside * 13 + up, isBody ? 330 : 700);
            }
        }
        (_fire.Position, _fire.Velocity) = (_parts.PositionOf(_body), along * (speed * BodySpeed));
        _fire.Restart();
    }

    protected override bool Show(float delta)
    {
        _parts.Step(delta);
        // Moved after the parts have stepped, so that the fire sits at the body's new position.
        _fire.Position = _parts.PositionOf(_body);
        _fire.Step(delta);
        return _parts.IsFlying;
    }

    protected override void Draw(World3D world)
    {
        _parts.Submit(world);
        _fire.Submit(world);
    }
}
