/*
 * Builds a road's curves from the marked vertices of a mesh. Markup clears the last results,
 * gathers the vertices of each colour through Find, and gives up through Miss when a colour has
 * none. Otherwise it sorts the route, poses both anchors, thins the route into knots and derives
 * the flat curve from the one with heights.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Tools;

/// <summary>
/// Finds the path of a road in a mesh whose vertices are coloured: one colour marks the start, one the end, and one the route.
/// Makes two smooth curves of it, one with its heights and one on flat ground.
/// </summary>
public sealed class SectorSpline : Component
{
    /// <summary>
    /// Limit for a squared distance over all four channels, alpha included, so channels may differ
    /// by about 0.00001.
    /// </summary>
    private const float SameColor = 1e-10f;

    public Color ColorStart { get; set; } = new(1, 0, 0);

    public Color ColorEnd { get; set; } = new(0, 1, 0);

    public Color ColorRoute { get; set; } = new(1, 1, 0);

    public int SplineMaxKnots { get; set; } = 30;

    public Transform AnchorStart { get; private set; } = null!;

    public Transform AnchorEnd { get; private set; } = null!;

    /// <summary>The points of the flat curve, each with the road's direction there.</summary>
    public IReadOnlyList<(Vector3 Position, Quaternion Rotation)> Spline2d { get; private set; } = [];

    public IReadOnlyList<(Vector3 Position, Quaternion Rotation)> Spline3d { get; private set; } = [];

    /// <summary>Finds the path; false when a colour is missing.</summary>
    public bool Markup(Model mesh)
    {
        // Removes the anchors of an earlier run too. A run that then fails leaves new, unposed
        // anchors and empty curves.
        while (Object.Children.Count > 0)
            Object.Children[^1].Destroy();
        AnchorStart = new SceneObject("anchor_start", Object).Transform;
        AnchorEnd = new SceneObject("anchor_end", Object).Transform;
        Spline2d = Spline3d = [];

        (Vector3 Place, Color Color)[] vertices = mesh.GetVertices();
        List<Vector3> starts = Find(vertices, ColorStart), ends = Find(vertices, ColorEnd), route = Find(vertices, ColorRoute);
        if (ends.Count == 0)
            return Miss($"[error] no vertex with color {ColorEnd.ToHex()} - end of the route");
        if (starts.Count == 0)
            return Miss($"[error] no vertex with color {ColorStart.ToHex()} - start of the route");
        if (route.Count == 0)
            return Miss($"[error] no any vertexes with color {ColorRoute.ToHex()} - route markup");

        Vector3 start = starts[^1], end = ends[^1];
        // Sorts by straight distance from the start, so the order follows the road only while the
        // road keeps leading away from there.
        route = [.. route.OrderBy(point => Vector3.Distance(point, start))];
        AnchorStart.SetPose(start, SectorMeshRoad.DisableTiltingSide(Maths.LookRotation(route[0] - start)));
        AnchorEnd.SetPose(end, SectorMeshRoad.DisableTiltingSide(Maths.LookRotation(end - route[^1])));

        // Rounds to the nearest step, at least 1, as a step of 0 would never end the loop. With
        // 100 route vertices and a setting of 30, 3.33 becomes 3: the loop takes 33 vertices, and
        // start and end make 35 knots, so the setting is no hard limit.
        int step = Math.Max(1, (int)(route.Count / (float)SplineMaxKnots + 0.5f));
        Log.Info($"[info] vertexes = {route.Count}; max = {SplineMaxKnots}; accuracy = {step}");
        List<(Vector3 From, Vector3 To)> knots = [(start, route[0])];
        for (int i = 0; i < route.Count - 1; i += step)
            knots.Add((route[i], route[i + 1]));
        // No point follows the end, so one is mirrored beyond it to carry on the direction from
        // the last route vertex.
        knots.Add((end, end + end - route[^1]));

        Spline3d = [.. knots.Select(knot => (knot.From, Maths.LookRotation(knot.To - knot.From, Transform.Up)))];
        Spline2d = [.. Spline3d.Select(knot => (knot.Position with { Y = 0 }, SectorMeshRoad.DisableTiltingSide(knot.Rotation)))];
        return true;
    }

    private static bool Miss(string what)
    {
        Log.Error(what);
        return false;
    }

    private static List<Vector3> Find((Vector3 Place, Color Color)[] vertices, Color color) =>
        [.. vertices.Where(vertex => Differ(vertex.Color, color) < SameColor).Select(vertex => vertex.Place)];

    private static float Differ(Color a, Color b) =>
        (new Vector4(a.R, a.G, a.B, a.A) - new Vector4(b.R, b.G, b.B, b.A)).LengthSquared();
}
