/*
 * Draws a pickup in one of two states, held in _isLying. Show selects model and colour and makes
 * it lie, and must run before the first drawing; Draw then adds the glow and, for looks with a
 * beam, the column and ring. After Leave, OnLateUpdated feeds the ribbon with positions and Draw
 * submits it instead. Bobbing, hopping and turning are computed from the clock while drawing, so
 * the object's own transform stays unchanged.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>Draws a pickup: it bobs and turns in a glow of its own colour, and leaves a ribbon on its way to the kart.</summary>
public sealed class PickupVisual : WorldVisual
{
    private const float TurnSpeed = 180;
    private const float Lift = 0.3f;
    private const float HopTime = 0.34f;
    private const float HopHeight = 1.5f;
    private const float BeamWidth = 2.2f;
    private const float BeamHeight = 8;
    private const float RingRadius = 2.1f;

    private static readonly Look Shiny = Look.Plain with { Glow = 1, Shadow = Shadow.All };

    private readonly Trail _ribbon = new(16) { Width = 0.5f, Life = 0.16f, Step = 0.4f, Light = 1 };
    private PickupLook _look = null!;
    private Model _model = null!;
    private Quaternion _rotation = Quaternion.Identity;
    /// <summary>
    /// A start so far back that the hop counts as finished, and adds no height, until Hop is
    /// called.
    /// </summary>
    private double _hopStart = double.MinValue;
    private bool _isLying;

    /// <summary>Whether it turns; everything but designs does.</summary>
    public bool IsSpinning { get; private set; }

    public void Show(CollectableType type)
    {
        _look = PickupLook.Of(type);
        _model = ModelLibrary.Load(_look.ModelName);
        _ribbon.Color = _look.Color.WithAlpha(0.7f);
        // Drops the points of an earlier flight, or a reused visual would draw a ribbon from its
        // old place.
        _ribbon.Clear();
        _isLying = true;
    }

    /// <summary>Turns its front towards the approaching kart.</summary>
    public void Face(Quaternion road, bool isSpinning)
    {
        _rotation = road * Maths.AngleAxis(90, Maths.Up);
        IsSpinning = isSpinning;
    }

    /// <summary>Lets the picture hop; the pickup can be collected meanwhile.</summary>
    public void Hop() => _hopStart = Time.Now;

    /// <summary>The pickup starts to fly to the kart: what marks its place on the road is no longer drawn.</summary>
    public void Leave() => _isLying = false;

    protected override void OnLateUpdated()
    {
        if (!_isLying)
            _ribbon.Move(Middle(), Time.Delta);
    }

    protected override void Draw(World3D world)
    {
        // The remainder is taken as a double before the cast, so the turning stays smooth at large
        // clock values. At 2.5 s, 450 degrees become 90.
        float turn = IsSpinning ? (float)(Time.Now * TurnSpeed % 360) : 0;
        Quaternion rotation = Transform.Rotation * _rotation * Maths.AngleAxis(turn, Maths.Up);
        Matrix4x4 place = Matrix4x4.CreateScale(Transform.WorldScale) * Matrix4x4.CreateFromQuaternion(rotation);
        place.Translation = Transform.Position + Maths.Up * Rise();
        world.Submit(_model, place, Shiny);
        if (_isLying)
            Mark(world, place.Translation);
        else
            _ribbon.Submit(world);
    }

    private void Mark(World3D world, Vector3 place)
    {
        float size = Transform.WorldScale.X;
        world.Soft.Halo(place + Maths.Up * 0.8f, _look.Radius * size, _look.Color.WithAlpha(0.55f));
        if (_look.Beam <= 0)
            return;
        // At right angles to both the upright and the line to the camera, so the flat column turns
        // its broad side to the viewer. The foot uses the transform, not the bobbing place, so
        // column and ring stay put.
        Vector3 foot = Transform.Position, side = Vector3.Cross(Maths.Up, foot - world.Camera.Eye).Normalized() * (BeamWidth / 2 * size);
        // A beam of 0.7 at scale 1 gives a column 5.6 high.
        Vector3 top = Maths.Up * (BeamHeight * _look.Beam * size);
        world.Soft.Quad(foot - side, foot + side, foot + side + top, foot - side + top,
            _look.Color.WithAlpha(0.75f), _look.Color.WithAlpha(0), SoftShape.Plain, 1, 0);
        float breath = 1 + 0.08f * MathF.Sin((float)(Time.Now % 60) * 5);
        world.Soft.Decal(foot, Maths.Forward, Transform.Up, new Vector2(RingRadius * breath * size), _look.Color, SoftShape.Ring, 1);
    }

    private Vector3 Middle() => Transform.Position + Maths.Up * 0.8f;

    private float Rise()
    {
        float hop = Maths.Clamp01((float)(Time.Now - _hopStart) / HopTime);
        // The position along Z shifts the phase, so pickups in a row don't bob in step. The hop is
        // a parabola: 4 * 0.5 * 0.5 = 1 at its middle, so it peaks at 1.5 after 0.17 s and is 0 at
        // both ends.
        return Lift + 0.12f * MathF.Sin((float)(Time.Now % 60) * 3 + Transform.Position.Z) + HopHeight * 4 * hop * (1 - hop);
    }
}
