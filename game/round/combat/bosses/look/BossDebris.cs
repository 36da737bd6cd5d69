/*
 * Throws off named parts of a boss's model and moves and draws them until their flight ends. Lose
 * uses the two flights in turn, so a second loss leaves the first one's parts in the air. Model
 * must be set before Lose is called: with no flights, the remainder would divide by zero.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Boss;

/// <summary>Parts that a boss has lost, flying past the kart.</summary>
public sealed class BossDebris : WorldVisual
{
    private const float FlightTime = 1.1f;

    private FlyingParts[] _flights = [];
    private int _next;

    /// <summary>The model of the whole boss.</summary>
    public Model Model
    {
        get;
        set
        {
            field = value;
            _flights = [new FlyingParts(value, FlightTime), new FlyingParts(value, FlightTime)];
        }
    } = null!;

    /// <param name="velocity">The boss's speed and direction.</param>
    public void Lose(string[] parts, Vector3 velocity)
    {
        FlyingParts flight = _flights[_next++ % _flights.Length];
        flight.Start(Transform.World);
        foreach (string name in parts)
        {
            // Skips names that the model lacks and nodes that have no part of their own.
            if (Model.Find(name) is not (>= 0 and var node) || Model.Nodes[node].Part is not (>= 0 and var part))
                continue;
            float side = Math.Sign(Transform.InverseTransformPoint(flight.PositionOf(part)).X);
            // Parts fly outwards on their own side; one exactly in the middle has side 0 and only
            // goes up.
            var aside = new Vector3(side * Chance.Show.Range(3, 6), Chance.Show.Range(10, 13), 0);
            // With three quarters of the boss's speed, parts fall behind it: at 20 metres per
            // second they lose 5 each second.
            flight.Throw(part, velocity * 0.75f + Transform.TransformDirection(aside), Chance.Show.Range(300, 600));
        }
    }

    protected override void OnLateUpdated()
    {
        foreach (FlyingParts flight in _flights)
            flight.Step(Time.Delta);
    }

    protected override void Draw(World3D world)
    {
        foreach (FlyingParts flight in _flights)
            flight.Submit(world);
    }
}
