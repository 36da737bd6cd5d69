/*
 * Throws the parts of an obstacle's model through the air when ObstacleDestroyable breaks it.
 * OnCreated picks which model parts may fly, Setup fills in the modules once, and Play launches
 * those parts from the point of impact. After that OnLateUpdated moves them by the frame time and
 * Draw submits them, until Stop is called when the obstacle is enabled for its next use.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>Shows an obstacle breaking ahead of the kart. Light ones splinter; a solid one is knocked over in one piece.</summary>
public sealed class ObstacleBreaking : WorldVisual
{
    /// <summary>The pieces' speed as a multiple of the kart's, so that it doesn't drive into them.</summary>
    private const float SpeedShare = 1.35f;

    [FromContext] private readonly EffectModule _effectModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;

    private readonly List<int> _pieces = [];
    private FlyingParts _parts = null!;
    private bool _isSolid;
    private bool _isSetup;

    public Model Model { get; set; } = null!;

    public void Setup(IClientContext context)
    {
        // A reused obstacle gets Setup at each spawn, but its modules are filled in only the first
        // time.
        if (!_isSetup)
            context.Fill(this);
        _isSetup = true;
    }

    /// <param name="position">The place of whatever has broken the obstacle.</param>
    public void Play(Vector3 position)
    {
        if (!_isSetup)
            return;
        Transform thing = Transform;
        Vector3 speed = _heroModule.Kart.Controller.Velocity with { Y = 0 };
        // Projects the given place onto the obstacle's width and keeps it within the model: with a
        // model from -1 to 1, a place 3 metres to the right gives 1.
        float aside = Math.Clamp(Vector3.Dot(position - thing.Position, thing.Right), Model.Min.X, Model.Max.X);
        Vector3 hit = thing.Position + thing.Right * aside + Maths.Up * 1.2f;

        _parts.Start(thing.World);
        foreach (int part in _pieces)
        {
            float side = Vector3.Dot(_parts.PositionOf(part) - hit, thing.Right);
            float outwards = (side == 0 ? Chance.Show.Range(-1f, 1f) : Math.Sign(side)) * (_isSolid ? 5 : Chance.Show.Range(4f, 10f));
            float up = _isSolid ? 8 : Chance.Show.Range(3f, 9f), spin = _isSolid ? 260 : Chance.Show.Range(250f, 800f);
            // At a kart speed of 20 the parts get 27 forwards, plus their sideways and upward
            // share.
            _parts.Throw(part, speed * SpeedShare + thing.Right * outwards + Maths.Up * up, spin);
        }
        _effectModule.Play(_isSolid ? KartEffects.Crash : RoadEffects.Splinters, hit, rotation: thing.Rotation);
    }

    public void Stop() => _parts.Stop();

    protected override void OnCreated()
    {
        _parts = new FlyingParts(Model);
        foreach (ModelNode node in Model.Nodes)
        {
            if (node.Part >= 0 && node.Name.StartsWith("piece_", StringComparison.Ordinal))
                _pieces.Add(node.Part);
        }
        // Without any "piece_" node the model counts as solid, and its parts are thrown except the
        // "lamp_on" ones.
        _isSolid = _pieces.Count == 0;
        if (!_isSolid)
            return;
        foreach (ModelNode node in Model.Nodes)
        {
            if (node.Part >= 0 && !node.Name.StartsWith("lamp_on", StringComparison.Ordinal))
                _pieces.Add(node.Part);
        }
    }

    protected override void OnLateUpdated() => _parts.Step(Time.Delta);

    protected override void Draw(World3D world) => _parts.Submit(world);
}
