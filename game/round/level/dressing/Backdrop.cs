using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Dressing;

/// <summary>
/// What is too far away to be reached and travels with the kart: the plain, the horizon's mountains, clouds, moon, and the one
/// landmark at which the road seems to end.
/// </summary>
public sealed class Backdrop
{
    private const float CloudsAhead = 950, DiscAhead = 1100;

    private static readonly Vector3[] CloudPlaces = [new(-130, 96, CloudsAhead), new(100, 122, CloudsAhead), new(190, 84, CloudsAhead)];
    private static readonly Matrix4x4 ToPlayer = Matrix4x4.CreateRotationY(MathF.PI);

    private readonly List<(Model Model, Matrix4x4 Place, Look Look)> _things = [];
    private readonly Landscape.Landmark _landmark;
    private readonly LivingModel _landmarkModel;

    public Backdrop(Landscape landscape, Atmosphere air, int seed)
    {
        Look far = Look.Plain with { Shadow = Shadow.None }, pale = far with { Glow = 1, Detail = Detail.Fine };
        _things.Add((ModelLibrary.Load($"{landscape.Name}/plain"), Matrix4x4.Identity, far));
        foreach (DressedThing thing in new SkylineBuilder(landscape, seed).Ahead())
            _things.Add((ModelLibrary.Load(thing.Model), thing.Place((along, across, up) => new Vector3(across, up, along)), far));
        foreach ((string cloud, Vector3 at) in landscape.Clouds.Zip(CloudPlaces))
            _things.Add((ModelLibrary.Load($"{landscape.Name}/{cloud}"), ToPlayer * Matrix4x4.CreateTranslation(at), pale with { Tint = air.Cloud }));
        if (air.Disc != null)
        {
            float a = air.DiscAzimuth * Maths.DegToRad, h = air.DiscHeight * Maths.DegToRad;
            Vector3 at = new Vector3(MathF.Sin(a) * MathF.Cos(h), MathF.Sin(h), MathF.Cos(a) * MathF.Cos(h)) * DiscAhead;
            _things.Add((ModelLibrary.Load($"skies/{air.Disc}"), ToPlayer * Matrix4x4.CreateTranslation(at), pale));
        }
        _landmark = landscape.Landmarks[new RandomSource(seed).Range(0, landscape.Landmarks.Count)];
        _landmarkModel = new LivingModel(ModelLibrary.Load($"{landscape.Name}/{_landmark.Name}"));
    }

    /// <param name="place">The road's height below the kart.</param>
    /// <param name="heading">Degrees: where the road leads on the whole. Give it smoothed, or the mountains dance.</param>
    /// <param name="time">Seconds; stands still with the game.</param>
    /// <param name="landmarkAhead">Metres; let it come nearer when the level's end does.</param>
    public void Submit(World3D world, Vector3 place, float heading, float time, float landmarkAhead = 262)
    {
        Matrix4x4 root = Matrix4x4.CreateRotationY(heading * Maths.DegToRad) * Matrix4x4.CreateTranslation(place);
        foreach ((Model model, Matrix4x4 at, Look look) in _things)
            world.Submit(model, at * root, look);
        Matrix4x4 mark = ToPlayer * Matrix4x4.CreateTranslation(_landmark.Across, 0, landmarkAhead + _landmark.Along);
        _landmarkModel.Submit(world, mark * root, Look.Plain with { Shadow = Shadow.None, Detail = Detail.Fine }, time);
    }
}
