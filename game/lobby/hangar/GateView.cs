using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Dressing;
using Game.Client.Round.Level.Scenery;

namespace Game.Client.Lobby;

/// <summary>
/// The road visible through the hangar's open gate, in the landscape of the chosen level. The lobby's camera looks down steeply
/// and would not see the sky, so this road slopes down and is very small.
/// </summary>
public sealed class GateView : Component
{
    private const float Threshold = 9, Downhill = 10, Scale = 0.45f;

    private const float HalfRoad = 7.5f, HalfGround = 60, Thickness = 1;

    /// <summary>Chooses the landmark and the horizon; always the same.</summary>
    private const int Seed = 3;

    private readonly Restartable _loading = new();
    private SceneObject? _road;
    private string? _coloring;

    /// <summary>The lobby's world, which gets the road's light.</summary>
    public World3D World { get; set; } = null!;

    /// <summary>
    /// Shows the road of a level. The old one stays until the new one is ready, so that the player can start without waiting.
    /// </summary>
    /// <param name="coloring">The level's landscape and light, as named in its description.</param>
    public void Show(string coloring)
    {
        if (coloring == _coloring)
            return;
        _coloring = coloring;
        Atmosphere light = Atmosphere.Load($"hangar_{coloring}");
        if (_road == null)
            World.Atmosphere = light;
        Open(coloring.Split('_')[0], light, _loading.Restart(Life)).Forget();
    }

    protected override void OnCreated()
    {
        Transform.SetPose(new Vector3(0, -0.1f, -Threshold), Maths.Euler(Downhill, 180, 0));
        Transform.LocalScale = new Vector3(Scale);
    }

    private async Task Open(string landscape, Atmosphere light, CancellationToken token)
    {
        var road = new SceneObject(landscape, Object) { IsActive = false };
        try
        {
            await Fill(road, $"sector_{landscape}_straight");
            token.ThrowIfCancellationRequested();
        }
        catch
        {
            road.Destroy();
            throw;
        }
        _road?.Destroy();
        _road = road;
        World.Atmosphere = light;
        road.IsActive = true;
    }

    private static async Task Fill(SceneObject road, string sector)
    {
        var backdrop = road.Add<RoadBackdrop>(backdrop => backdrop.Stays = true);
        var scenery = road.Add<RoadScenery>();
        MeshVisual[] strips = [road.Add<MeshVisual>(), road.Add<MeshVisual>(), road.Add<MeshVisual>()];
        (Surface lanes, Surface ground) = await MainThread.Offload(() =>
        {
            RoadPiece piece = scenery.Road = RoadPiece.Load(sector);
            backdrop.Build(piece.Landscape, Seed);
            var builder = new RoadMeshBuilder();
            Lay(strips[0], -HalfRoad, HalfRoad, 0);
            Lay(strips[1], -HalfGround, -HalfRoad, SceneryPlacer.GroundUp);
            Lay(strips[2], HalfRoad, HalfGround, SceneryPlacer.GroundUp);
            float metres = RoadColors.Load(piece.Landscape.Name).GroundMetres;
            Vector2 laneTiling = new(1, piece.Tiling), groundTiling = new(1, MathF.Round(piece.Path.Length / metres));
            return (new Surface($"Models/road/lanes_{piece.Landscape.Name}_3") { Tiling = laneTiling },
                new Surface($"Models/road/ground_{piece.Landscape.Name}") { Tiling = groundTiling });

            void Lay(MeshVisual strip, float near, float far, float up)
            {
                builder.Build(piece.Path, Matrix4x4.Identity, near, far, up, Thickness);
                builder.Fill(strip.Mesh);
            }
        });
        await scenery.Dress(HalfRoad * 2);
        strips[0].Surfaces = [lanes];
        strips[1].Surfaces = strips[2].Surfaces = [ground];
    }
}
