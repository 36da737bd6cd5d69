using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level.Dressing;

namespace Game.Client.Round.Level.Scenery;

/// <summary>Draws everything that stands beside a piece of road.</summary>
public sealed class RoadScenery : WorldVisual
{
    /// <summary>Metres up to which wheels turn and lamps shine.</summary>
    private const float LivelyDistance = 160;

    private const float ShadeDistance = 70;

    private const float AppearTime = 3;

    private const float FlameDistance = 320;

    /// <summary>Things above the road fade out between these distances from the camera, before they hide the kart.</summary>
    private const float FadesFrom = 50, FadesTo = 36;

    private const string ArrowBoard = "/sign_arrow", Warning = "/sign_warning";

    /// <summary>The road counts as a bend if it has turned by at least this many degrees this many metres further on.</summary>
    private const float BendAhead = 60, LeastBend = 8;

    private static readonly Color LampColor = Color.Hex("FFC56A"), FlameColor = Color.Hex("FF9040");

    private static readonly ConditionalWeakTable<Model, Pose> Poses = [];

    private Piece[] _pieces = [];
    private Matrix4x4 _place;
    private float _width;
    private double _appeared = double.NegativeInfinity;

    public RoadPiece Road { get; set; } = null!;

    /// <summary>Gives each sector that is made from the same road file different scenery.</summary>
    public int Variant { get; set; }

    /// <summary>Places the scenery for a road of this width; does nothing if that is done already.</summary>
    public async Task Dress(float width)
    {
        if (width == _width)
            return;
        _width = width;
        Piece[] pieces = await MainThread.Offload(() => MakePieces(width));
        if (width != _width)
            return;
        _pieces = pieces;
        _place = default;
    }

    /// <summary>Lets the scenery fade in instead of popping up.</summary>
    public void Appear() => _appeared = Time.Now;

    protected override void Draw(World3D world)
    {
        float shown = (float)(Time.Now - _appeared) / AppearTime;
        Matrix4x4 place = Transform.World;
        if (place != _place)
        {
            _place = place;
            for (int i = 0; i < _pieces.Length; i++)
                _pieces[i].World = _pieces[i].Local * place;
        }

        Vector3 eye = world.Camera.Eye, forward = world.Camera.Forward;
        foreach (ref Piece piece in _pieces.AsSpan())
        {
            Vector3 way = piece.World.Translation - eye;
            float distance = Vector3.Dot(way, forward);
            if (shown < 1)
            {
                world.Submit(piece.Model, piece.World, piece.Look with { Tint = Color.White.WithAlpha(shown) });
                continue;
            }
            if (piece.IsOverRoad && distance < FadesFrom)
            {
                // Never quite 0, so that the shadow stays.
                Color tint = Color.White.WithAlpha(Math.Max(Maths.InverseLerp(FadesTo, FadesFrom, distance), 0.001f));
                world.Submit(piece.Model, piece.World, piece.Look with { Tint = tint });
                continue;
            }
            if (piece.Idle != null && distance is > 0 and < LivelyDistance)
                DrawMoving(world, piece);
            else
                world.Submit(piece.Model, piece.World, piece.Look);
            if (piece.Shade > 0 && distance is > 0 and < ShadeDistance)
            {
                float strength = 0.35f * (1 - distance / ShadeDistance);
                world.Soft.Shade(piece.World.Translation, Maths.Forward, Maths.Up, new Vector2(piece.Shade), strength);
            }
            if (piece.Lamp >= 0 && distance is > -5 and < LivelyDistance)
                DrawLamp(world, piece, 1 - distance / LivelyDistance);
            if (piece.Flame >= 0 && distance is > 0 and < FlameDistance)
                DrawFlame(world, piece);
        }
    }

    private static void DrawMoving(World3D world, in Piece piece)
    {
        Pose pose = Poses.GetValue(piece.Model, static model => new Pose(model));
        Span<Matrix4x4> parts = stackalloc Matrix4x4[piece.Model.PartCount];
        // Each model starts its movement at another time, so that no two move in step.
        float time = (float)(Time.Now + Math.Abs(piece.Local.M41 + piece.Local.M43)) % piece.Idle!.Length;
        piece.Idle.Apply(pose, time);
        pose.Place(piece.World, parts);
        world.Submit(piece.Model, parts, piece.Look);
    }

    private static void DrawLamp(World3D world, in Piece piece, float strength)
    {
        Vector3 lamp = (piece.Model.RestOf(piece.Lamp) * piece.World).Translation;
        world.Soft.Halo(lamp, 1.6f, LampColor, strength);
        world.Soft.Decal(lamp with { Y = piece.World.Translation.Y - SceneryPlacer.GroundUp }, Maths.Forward, Maths.Up,
            new Vector2(6), LampColor.WithAlpha(0.3f * strength), SoftShape.Halo, 1);
    }

    private static void DrawFlame(World3D world, in Piece piece)
    {
        Vector3 flame = (piece.Model.RestOf(piece.Flame) * piece.World).Translation + Maths.Up * 2;
        float flicker = 1 + 0.15f * MathF.Sin((float)Time.Now * 9 + piece.Local.M43) + 0.1f * MathF.Sin((float)Time.Now * 23);
        world.Soft.Halo(flame, 10, FlameColor.WithAlpha(0.6f * flicker), 1.5f);
    }

    private Piece[] MakePieces(float width)
    {
        Landscape landscape = Road.Landscape;
        var ground = new RoadGround(Road.Path);
        int seed = Road.Seed + Variant * 1000;
        float length = Road.Path.Length;
        // In a list first, because its length is then known: otherwise each thread would keep large temporary buffers.
        List<SceneryPlacement> things = [.. new SceneryPlacer(landscape, seed, width / 2).Dress(0, length)
            .Concat(new SkylineBuilder(landscape, seed).Beside(0, length))
            .Concat(Road.Things.Select(thing => new SceneryPlacement(
                $"{landscape.Name}/{(string)thing[0]!}", (float)thing[1], (float)thing[2] + Math.Sign((float)thing[2]) * (width / 2 - 7.5f),
                SceneryPlacer.GroundUp, 180 - (float)thing[3], 1)))];
        return [.. things.Select(thing => new Piece(Point(thing), thing.Place(ground.Point)))];
    }

    /// <summary>Boards with arrows point the way in bends. On a straight road a warning sign takes their place.</summary>
    private SceneryPlacement Point(in SceneryPlacement thing)
    {
        if (!thing.Model.EndsWith(ArrowBoard, StringComparison.Ordinal))
            return thing;
        float time = thing.Along / Road.Path.Length, soon = time + BendAhead / Road.Path.Length;
        float bend = Maths.SignedAngle(Road.Path.DirectionAt(time), Road.Path.DirectionAt(soon), Maths.Up);
        return Math.Abs(bend) < LeastBend ? thing with { Model = thing.Model.Replace(ArrowBoard, Warning) }
            : bend > 0 ? thing with { Model = thing.Model + "_right" }
            : thing;
    }

    /// <summary>One piece of scenery, ready to be drawn.</summary>
    private struct Piece
    {
        public readonly Model Model;
        public readonly Matrix4x4 Local;
        public readonly Look Look;
        public readonly ModelClip? Idle;
        public readonly int Lamp, Flame;
        public readonly bool IsOverRoad;
        public readonly float Shade;
        public Matrix4x4 World;

        public Piece(in SceneryPlacement thing, in Matrix4x4 local)
        {
            Model = ModelLibrary.Load(thing.Model);
            Local = World = local;
            Look = Look.Plain with { Shadow = thing.ThrowsShadow ? Shadow.Paint : Shadow.None, Detail = Detail.Scenery };
            Idle = Model.Clip("idle");
            Lamp = Model.Find("light");
            Flame = Model.Find("flame");
            IsOverRoad = thing.Across == 0 && Model.Size.Y > 5;
            bool stands = thing is { ThrowsShadow: true, Span: 0 } && Model.Size.Y > 0.8f;
            Shade = stands ? Math.Clamp(Math.Max(Model.Size.X, Model.Size.Z) * 0.62f * thing.Scale, 0.4f, 6) : 0;
        }
    }
}
