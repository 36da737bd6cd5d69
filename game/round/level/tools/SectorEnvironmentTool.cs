/*
 * Gives combined meshes a FrustumCullingObject with five edge markers that outline the scenery
 * each mesh stands for. AutoFill has to run first, since the other methods work on the list it
 * collects. SetupFrustumCulling pairs each collected object with a root by name, and Equip derives
 * the markers from the object's models and the road's path. Clear shows the single objects again
 * and destroys the combined roots.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Culling;

namespace Game.Client.Round.Level.Tools;

/// <summary>Prepares a road's scenery for being switched off while the camera doesn't see it.</summary>
public sealed class SectorEnvironmentTool : Component
{
    /// <summary>
    /// Looked for anywhere in a root's name, both to pair meshes with their objects and to remove
    /// them.
    /// </summary>
    public const string CombinedMeshPrefix = "CombinedMesh";

    private const float MaxBounds = 150;
    private const float TopBounds = 10;

    private readonly List<SceneObject> _environments = [];

    public float CullingForwardRatio { get; set; } = 1.2f;

    public float CullingSideRatio { get; set; } = 1.2f;

    private IReadOnlyList<SceneObject> Roots => Object.Scene!.Roots;

    /// <summary>Collects the objects below the one named "environment".</summary>
    public void AutoFill()
    {
        _environments.Clear();
        if (Roots.FirstOrDefault(root => root.Name == "environment") is { } environment)
            _environments.AddRange(environment.Children);
    }

    /// <summary>Removes the combined meshes and shows the single objects again.</summary>
    public void Clear()
    {
        foreach (SceneObject thing in _environments)
            thing.IsActive = true;
        // Copied to a list first, so that destroying roots can't disturb the search through them.
        foreach (SceneObject root in Roots.Where(root => root.Name.Contains(CombinedMeshPrefix)).ToList())
            root.Destroy();
    }

    public void Setup()
    {
        Clear();
        SetupFrustumCulling();
    }

    /// <returns>How many objects have been given edge markers.</returns>
    public int SetupFrustumCulling()
    {
        int count = 0;
        foreach (SceneObject thing in _environments)
        {
            // The first root whose name contains both the prefix and the object's name is taken.
            // Objects without such a root are skipped and not counted.
            if (Roots.FirstOrDefault(root => root.Name.Contains(CombinedMeshPrefix) && root.Name.Contains(thing.Name)) is not { } combined)
                continue;
            Equip(combined, thing);
            count++;
        }
        return count;
    }

    private void Equip(SceneObject combined, SceneObject thing)
    {
        // Markers from an earlier run are destroyed together with their component, so that
        // repeated runs don't pile them up.
        if (combined.Get<FrustumCullingObject>() is { } old)
        {
            foreach (Transform? edge in old.Edges)
                edge?.Object.Destroy();
            old.Destroy();
        }
        VertexPath path = Scenes.Find<SectorMeshRoad>(includeInactive: true)!.Path;
        Vector3 centre = FindCentre(thing), forward = path.DirectionAt(path.ClosestTime(centre)).Normalized();
        float radius = FindRadius(thing, centre);
        // The markers start at the road's height beside the centre, not at the height of the
        // models.
        Vector3 bottom = centre with { Y = path.ClosestPoint(centre).Y }, up = Maths.Up * TopBounds;
        // A radius of 50 m with a ratio of 1.2 puts the left and right markers 60 m from the
        // centre.
        Vector3 side = Maths.AngleAxis(90, Maths.Up).Rotate(forward) * (radius * CullingSideRatio);
        // The forward marker lies an even share of the road ahead, times its ratio: 300 m shared
        // by 6 objects with a ratio of 1.2 gives 60 m.
        Transform[] edges =
        [
            AddEdge("top", bottom + up), AddEdge("bottom", bottom), AddEdge("left", bottom - side), AddEdge("right", bottom + side),
            AddEdge("forward", bottom + forward * (CullingForwardRatio * path.Length / _environments.Count) + up),
        ];
        combined.Add<FrustumCullingObject>(culling => culling.Edges = edges);

        Transform AddEdge(string name, Vector3 place)
        {
            Transform edge = new SceneObject(name, combined).Transform;
            edge.Position = place;
            return edge;
        }
    }

    /// <summary>
    /// Averages level by level, so a group weighs as much as a single model: models at x 10 and 20
    /// in one group beside a lone one at 30 give 22.5. Zero means that no model was found, and such
    /// branches are left out.
    /// </summary>
    private static Vector3 FindCentre(SceneObject thing)
    {
        List<Vector3> centres = [.. thing.Children.Select(FindCentre).Where(centre => centre != Vector3.Zero)];
        if (centres.Count > 0)
            return centres.Aggregate(Vector3.Add) / centres.Count;
        return thing.Get<ModelVisual>() != null ? thing.Transform.Position : Vector3.Zero;
    }

    /// <summary>
    /// The distance from the centre to the farthest model. Only objects without children are
    /// measured; a parent passes on its children's largest value.
    /// </summary>
    private static float FindRadius(SceneObject thing, Vector3 centre)
    {
        if (thing.Children.Count > 0)
            return thing.Children.Max(child => FindRadius(child, centre));
        if (thing.Get<ModelVisual>() == null)
            return 0;
        float distance = Vector3.Distance(thing.Transform.Position, centre);
        if (distance <= MaxBounds)
            return distance;
        // A stray model counts as 0, so it can't push the side markers far out.
        Log.Error($"object [{thing.Name}] to far = {distance}, ignoring");
        return 0;
    }
}
