using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Dressing;
using Game.Client.Round.Level.Scenery;

namespace Game.Client.Lobby;

/// <summary>
/// The road that waits behind the hangar's gate: a piece of the ride's own desert. The lobby looks down so steeply that it would
/// never see the sky; so the road runs downhill, and is small enough to fit through the gate.
/// </summary>
public static class GateView
{
    private const string Sector = "sector_desert_straight";

    private const float Threshold = 9, Downhill = 10, Scale = 0.45f;

    private const float HalfRoad = 7.5f, HalfGround = 60, Thickness = 1;

    /// <summary>Chooses the landmark and the horizon.</summary>
    private const int Seed = 3;

    public static void Build(Scene scene)
    {
        var view = new SceneObject("gate_view", scene) { IsActive = false };
        view.Transform.SetPose(new Vector3(0, -0.1f, -Threshold), Maths.Euler(Downhill, 180, 0));
        view.Transform.LocalScale = new Vector3(Scale);
        var backdrop = view.Add<RoadBackdrop>(backdrop => backdrop.Stays = true);
        Fill(view, backdrop, view.Add<RoadScenery>(), [view.Add<MeshVisual>(), view.Add<MeshVisual>(), view.Add<MeshVisual>()]).Forget();
    }

    /// <summary>On other threads: nobody shall wait for a view before he can press start.</summary>
    private static async Task Fill(SceneObject view, RoadBackdrop backdrop, RoadScenery scenery, MeshVisual[] strips)
    {
        (Surface lanes, Surface ground) = await MainThread.Run(() =>
        {
            RoadPiece piece = scenery.Road = RoadPiece.Load(Sector);
            backdrop.Build(Landscape.Load(piece.Theme), Seed);
            var builder = new RoadMeshBuilder();
            Lay(strips[0], -HalfRoad, HalfRoad, 0);
            Lay(strips[1], -HalfGround, -HalfRoad, RoadDresser.GroundUp);
            Lay(strips[2], HalfRoad, HalfGround, RoadDresser.GroundUp);
            float metres = RoadColours.Load(piece.Theme).GroundMetres;
            return (new Surface($"Models/road/lanes_{piece.Theme}_3") { Tiling = new Vector2(1, piece.Tiling) },
                new Surface($"Models/road/ground_{piece.Theme}") { Tiling = new Vector2(1, MathF.Round(piece.Path.Length / metres)) });

            void Lay(MeshVisual strip, float near, float far, float up)
            {
                builder.Build(piece.Path, Matrix4x4.Identity, near, far, up, Thickness);
                builder.Fill(strip.Mesh);
            }
        });
        await scenery.Dress(HalfRoad * 2);
        strips[0].Surfaces = [lanes];
        strips[1].Surfaces = strips[2].Surfaces = [ground];
        view.IsActive = true;
    }
}
