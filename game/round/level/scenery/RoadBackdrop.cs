using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level.Dressing;

namespace Game.Client.Round.Level.Scenery;

/// <summary>
/// The distant landscape: the plain, the horizon, clouds, the moon, and a landmark where the road seems to end. It moves along
/// with the camera and so is never reached; only at the level's end the kart comes nearer to the landmark.
/// </summary>
public sealed class RoadBackdrop : WorldVisual
{
    private const float CloudDistance = 950, DiscDistance = 1100, LandmarkDistance = 262;

    /// <summary>Metres from the finish to the landmark.</summary>
    private const float BehindFinish = 130;

    /// <summary>Metres per second at which the clouds move.</summary>
    private const float Wind = 1.5f;

    private static readonly (float Across, float Up, float Scale)[] CloudPlaces = [(-130, 96, 1), (100, 122, 1), (190, 84, 0.9f)];

    private Model _plain = null!;
    private Model[] _clouds = [];
    private (Model Model, Matrix4x4 Place)[] _horizon = [];
    private Model _landmark = null!;
    private Model? _disc;
    private Landscape.Landmark _landmarkRule = null!;

    /// <summary>The level whose road the landmark follows; without one it stands straight ahead.</summary>
    public LevelModule? Level { get; set; }

    /// <summary>Whether the landscape stays at its object's place instead of moving along with the camera.</summary>
    public bool Stays { get; set; }

    /// <param name="seed">Chooses the horizon and the landmark.</param>
    public void Build(Landscape landscape, int seed)
    {
        _plain = ModelLibrary.Load($"{landscape.Name}/plain");
        _clouds = [.. landscape.Clouds.Select(name => ModelLibrary.Load($"{landscape.Name}/{name}"))];
        _horizon =
        [
            .. new SkylineBuilder(landscape, seed).Ahead()
                .Select(thing => (ModelLibrary.Load(thing.Model), thing.Place((along, across, up) => new Vector3(across, up, along)))),
        ];
        _landmarkRule = landscape.Landmarks[Math.Abs(seed) % landscape.Landmarks.Count];
        _landmark = ModelLibrary.Load($"{landscape.Name}/{_landmarkRule.Name}");
    }

    protected override void Draw(World3D world)
    {
        Atmosphere sky = world.Atmosphere;
        Vector3 eye = world.Camera.Eye;
        Matrix4x4 place = Stays
            ? Transform.World
            : Matrix4x4.CreateRotationY(sky.Heading * Maths.DegToRad) * Matrix4x4.CreateTranslation(eye with { Y = 0 });
        Look far = Look.Plain with { Shadow = Shadow.None };

        world.Submit(_plain, Stays ? Matrix4x4.CreateTranslation(0, 0, -_plain.Min.Z) * place : place, far);
        foreach ((Model model, Matrix4x4 own) in _horizon)
            world.Submit(model, own * place, far);
        DrawClouds(world, place, far with { Tint = sky.Cloud, Glow = 1 });
        if (sky.Disc != null)
        {
            Vector3 way = sky.Direction(sky.DiscAzimuth, sky.DiscHeight);
            // Seen through the gate, from above, it lies in the thickest fog.
            Look look = far with { Glow = Stays ? 3 : 1 };
            world.Submit(_disc ??= ModelLibrary.Load($"skies/{sky.Disc}"), Facing(-way, eye + way * DiscDistance), look);
        }
        DrawLandmark(world, place, far with { Detail = Detail.Fine });
    }

    private static Matrix4x4 Facing(Vector3 direction, Vector3 position)
    {
        Matrix4x4 place = Matrix4x4.CreateFromQuaternion(Maths.LookRotation(direction with { Y = 0 }));
        place.Translation = position;
        return place;
    }

    private void DrawClouds(World3D world, in Matrix4x4 place, in Look look)
    {
        for (int i = 0; i < _clouds.Length; i++)
        {
            (float across, float up, float scale) = CloudPlaces[i % CloudPlaces.Length];
            across = Maths.Repeat(across + (float)Time.Now * Wind + 400, 800) - 400;
            Matrix4x4 own = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(MathF.PI);
            own.Translation = new Vector3(across, up, CloudDistance);
            world.Submit(_clouds[i], own * place, look);
        }
    }

    private void DrawLandmark(World3D world, in Matrix4x4 place, in Look look)
    {
        if (Level == null)
        {
            Matrix4x4 own = Matrix4x4.CreateRotationY(MathF.PI)
                * Matrix4x4.CreateTranslation(_landmarkRule.Across, 0, LandmarkDistance + _landmarkRule.Along);
            world.Submit(_landmark, own * place, look);
            return;
        }
        if (Level.CurrentSector?.Player == null)
            return;
        float ahead = Math.Min(LandmarkDistance + _landmarkRule.Along, Level.LevelTotalLength - Level.Progress.PathTraveled + BehindFinish);
        Vector3 position = Level.GetNextPositionOffset(ahead, isCast: false);
        Vector3 way = (position - Level.GetNextPositionOffset(ahead - 10, isCast: false)) with { Y = 0 };
        Vector3 right = Vector3.Cross(Maths.Up, way.Normalized());
        world.Submit(_landmark, Facing(-way, (position + right * _landmarkRule.Across) with { Y = 0 }), look);
    }
}
