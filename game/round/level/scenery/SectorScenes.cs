/*
 * Register ties each road file's name to Build, which makes the scene's objects from that file.
 * Build loads the piece away from the main thread, sets up the road mesh with its path and
 * materials, and adds slopes if the road is raised. It finishes once the scenery has been placed
 * for a first road width.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Scenery;

/// <summary>Registers the road files as scenes and builds those scenes.</summary>
public static class SectorScenes
{
    /// <summary>
    /// Width in metres for the first placing; a later RoadScenery.Dress with another width places
    /// everything anew.
    /// </summary>
    private const float RuleWidth = 15;

    /// <summary>
    /// Pieces by scene name, so a road used again isn't read again. Scenes of the same name share
    /// one piece.
    /// </summary>
    private static readonly Dictionary<string, RoadPiece> Known = [];

    public static void Register()
    {
        foreach (string name in RoadPiece.FindAll())
            Scenes.Register(name, Build);
    }

    private static async Task Build(Scene scene)
    {
        if (!Known.TryGetValue(scene.Name, out RoadPiece? piece))
            Known[scene.Name] = piece = await MainThread.Offload(() => RoadPiece.Load(scene.Name));
        RoadColors colors = RoadColors.Load(piece.Landscape.Name);

        RoadScenery scenery = Template.Make(() =>
        {
            var road = new SceneObject("road", scene);
            road.Add<SectorMeshRoad>(mesh =>
            {
                // This path follows the road object, while the shared piece.Path stays in the
                // piece's own space.
                mesh.Path = piece.MakePath(road.Transform);
                mesh.BoundsSize = piece.Bounds;
                mesh.RoadTextureTiling = piece.Tiling;
                // Rounded so that the texture repeats a whole number of times along the road: 100
                // m with 12 m per repeat gives 8.
                mesh.GroundTextureTiling = new Vector2(1, MathF.Round(mesh.Path.Length / colors.GroundMetres));
                mesh.RoadMaterial = new Surface($"Models/road/lanes_{piece.Landscape.Name}_3");
                mesh.RoadSideMaterial = new Surface { Tint = colors.RoadSide };
                mesh.GroundMaterial = new Surface($"Models/road/ground_{piece.Landscape.Name}");
                mesh.GroundSideMaterial = new Surface { Tint = colors.GroundSide };
            });
            road.Add<SectorBehaviour>();
            var surroundings = new SceneObject("scenery", scene);
            if (RoadSlopes.IsNeeded(piece))
            {
                surroundings.Add<MeshVisual>(sides =>
                {
                    RoadSlopes.Fill(sides.Mesh, piece);
                    // The slopes' texture coordinates are in metres, so this scale makes one
                    // repeat GroundMetres long.
                    var tiling = new Vector2(1 / colors.GroundMetres);
                    sides.Surfaces = [new Surface($"Models/road/ground_{piece.Landscape.Name}") { Tiling = tiling }];
                });
            }
            return surroundings.Add<RoadScenery>(part =>
            {
                part.Road = piece;
                // With two loaded scenes of this name the variant is 1, which moves the scenery's
                // seed by 1000.
                part.Variant = Scenes.Loaded.Count(other => other.Name == scene.Name) - 1;
            });
        });
        await scenery.Dress(RuleWidth);
    }
}
