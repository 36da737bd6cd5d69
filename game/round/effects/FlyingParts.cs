using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Lets a model break: each part flies by itself, but all are drawn in one call.</summary>
/// <param name="life">Seconds until all parts are gone.</param>
public sealed class FlyingParts(Model model, float life = 0.65f)
{
    private const float Gravity = 24;

    /// <summary>The share of their life after which the parts begin to shrink.</summary>
    private const float ShrinksFrom = 0.7f;

    private readonly Flight[] _flights = new Flight[model.PartCount];
    private readonly Matrix4x4[] _parts = new Matrix4x4[model.PartCount];
    private float _age = float.MaxValue;

    public bool IsFlying => _age < life;

    /// <summary>Puts every part where it is in the unbroken model.</summary>
    public void Start(in Matrix4x4 place)
    {
        _age = 0;
        model.Rest(place, _parts);
        for (int i = 0; i < _flights.Length; i++)
        {
            Matrix4x4.Decompose(_parts[i], out Vector3 scale, out Quaternion rotation, out Vector3 position);
            _flights[i] = new Flight { Position = position, Rotation = rotation, Scale = scale };
        }
    }

    /// <summary>Throws a part. Parts that are never thrown stay invisible.</summary>
    /// <param name="spin">Degrees per second, about a random axis.</param>
    public void Throw(int part, Vector3 velocity, float spin)
    {
        ref Flight flight = ref _flights[part];
        flight.Velocity = velocity;
        flight.Spin = spin;
        flight.Axis = Chance.Show.OnUnitSphere();
        flight.IsThrown = true;
    }

    public Vector3 PositionOf(int part) => _flights[part].Position;

    public void Stop() => _age = float.MaxValue;

    public void Step(float dt)
    {
        if (!IsFlying)
            return;
        _age += dt;
        for (int i = 0; i < _flights.Length; i++)
        {
            ref Flight flight = ref _flights[i];
            flight.Velocity.Y -= Gravity * dt;
            flight.Position += flight.Velocity * dt;
            flight.Rotation = Quaternion.Normalize(Maths.AngleAxis(flight.Spin * dt, flight.Axis) * flight.Rotation);
        }
    }

    public void Submit(World3D world)
    {
        if (!IsFlying)
            return;
        float size = 1 - Maths.InverseLerp(ShrinksFrom, 1, _age / life);
        for (int i = 0; i < _flights.Length; i++)
        {
            ref readonly Flight flight = ref _flights[i];
            Vector3 scale = flight.IsThrown ? flight.Scale * size : Vector3.Zero;
            _parts[i] = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(flight.Rotation);
            _parts[i].Translation = flight.Position;
        }
        world.Submit(model, _parts, Look.Plain);
    }

    /// <summary>The movement of one part.</summary>
    private struct Flight
    {
        public Vector3 Position, Scale, Velocity, Axis;
        public Quaternion Rotation;
        public float Spin;
        public bool IsThrown;
    }
}
