using System.Globalization;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Scenery;
using Game.Client.Round.Level.Tools;

namespace Tools.Levels;

/// <summary>Tools for building roads and placing enemies and obstacles on them.</summary>
public static class LevelTools
{
    public const string DefaultRoad = "sector_desert_straight";

    /// <summary>The least width of a road (three lanes) and the least length of a sector, in metres.</summary>
    private const float MinWidth = 15, MinLength = 100;

    /// <summary>Checks one road, or all of them.</summary>
    public static bool Check(string? road)
    {
        Stage.Build();
        int lost = 0, count = 0;
        foreach (string name in road == null ? RoadPiece.FindAll() : [road])
        {
            Scene scene = Stage.Load(name);
            lost += new SceneObject("tool", scene).Add<SceneTool>().CheckAABB();
            count++;
            Console.WriteLine($"{name}: {Scenes.Find<SectorMeshRoad>(includeInactive: true)!.Path.Length:F0} m");
            Scenes.Unload(scene);
        }
        Console.WriteLine(lost == 0 ? $"{count} roads, nothing lies astray" : $"{count} roads, {lost} objects lie astray");
        return lost == 0;
    }

    /// <summary>Prints the colours that a model is painted in.</summary>
    public static void TellColors(string model)
    {
        Stage.Build();
        Dictionary<string, int> colors = new SceneObject("tool").Add<MeshRoadMarkup>(tool => tool.Mesh = Load(model)).TestMesh();
        Console.WriteLine($"{model} has {colors.Values.Sum()} vertices in {colors.Count} colours");
    }

    /// <summary>Prints the path of a road, as its file needs it, from a mesh that marks the road in red, yellow and green.</summary>
    public static bool FindPath(string model)
    {
        Stage.Build();
        SectorSpline spline = new SceneObject("tool").Add<SectorSpline>();
        if (!spline.Markup(Load(model)))
            return false;
        Console.WriteLine("\"path\": [" + string.Join(", ", spline.Spline3d.Select(knot => Write(knot.Position))) + "]");
        Console.WriteLine($"{spline.Spline3d.Count} points"
            + $" from {Write(spline.AnchorStart.Position)} to {Write(spline.AnchorEnd.Position)}");
        return true;
    }

    /// <summary>Turns a model into a road that can be driven on, and checks it.</summary>
    public static bool MarkRoad(string model)
    {
        Stage.Build();
        Scene scene = Stage.Load(DefaultRoad);
        var tool = new SceneObject("tool", scene);
        new SceneObject("mesh", tool).Add<ModelVisual>(visual => visual.Model = Load(model));
        SectorMarkup markup = tool.Add<SectorMarkup>();
        if (!markup.Markup())
            return false;
        (float width, float length) = MeasureTop(markup.Mesh!.Model!);
        if (width < MinWidth || length < MinLength)
        {
            Console.WriteLine($"{model} is no road: what a kart could drive on is {width:0.#} m wide and {length:0.#} m long,"
                + $" and a road at least {MinWidth} and {MinLength}");
            return false;
        }
        Console.WriteLine($"{model} is a sector now: {markup.Mesh!.Model!.GetTriangles().Length / 3} triangles to drive on");
        return true;
    }

    /// <summary>
    /// Calculates the edges of each part of a road's surroundings: while none of them is visible, the part can be switched off.
    /// </summary>
    /// <param name="model">A model of the surroundings in which each part has a name of its own.</param>
    public static void FindEdges(string model, string road)
    {
        Stage.Build();
        Scene scene = Stage.Load(road);
        var things = new List<SceneObject> { new("environment", scene) };
        foreach (ModelNode node in Load(model).Nodes)
        {
            var thing = new SceneObject(node.Name, things[node.Parent + 1]);
            thing.Transform.LocalPosition = node.Position;
            thing.Transform.LocalRotation = node.Rotation;
            thing.Transform.LocalScale = node.Scale;
            if (node.Part >= 0)
                thing.Add<ModelVisual>();
            things.Add(thing);
        }
        List<SceneObject> combined = [.. things[0].Children
            .Select(part => new SceneObject($"{SectorEnvironmentTool.CombinedMeshPrefix}_{part.Name}", scene))];
        SectorEnvironmentTool tool = new SceneObject("tool", scene).Add<SectorEnvironmentTool>();
        tool.AutoFill();
        int count = tool.SetupFrustumCulling();
        foreach (SceneObject part in combined)
        {
            IEnumerable<string> edges = part.Children.Select(edge => $"{edge.Name} {Write(edge.Transform.Position)}");
            Console.WriteLine($"{part.Name}: {string.Join(", ", edges)}");
        }
        Console.WriteLine($"{count} parts of {model} have their edges on {road}");
    }

    /// <summary>Prints how a mask of obstacles stands on a road.</summary>
    public static void ShowObstacles(string mask, int lines, string road, float time)
    {
        Stage.Build();
        Scene scene = Stage.Load(road);
        ObstacleGroupTest preview = new SceneObject("preview", scene).Add<ObstacleGroupTest>(test =>
        {
            test.Code = mask;
            test.Lines = lines;
            test.Width = lines * 5;
            test.Time = time;
        });
        preview.Generate();
        foreach (SceneObject thing in preview.Object.Children)
            Console.WriteLine($"{thing.Name} at {Write(thing.Transform.Position)}");
        string unknown = string.Concat(mask
            .Where(letter => letter is not ('-' or '_') && !Enum.IsDefined(typeof(ObstacleStaticId), letter.ToString()))
            .Distinct());
        if (unknown.Length > 0)
        {
            string known = string.Join(", ", Enum.GetNames<ObstacleStaticId>());
            Console.WriteLine($"nothing is called \"{unknown}\": there are {known}, and - for a free lane");
        }
        Console.WriteLine($"\"{mask}\" puts {preview.Object.Children.Count} obstacles onto {lines} lanes of {road}");
    }

    /// <summary>Prints places for enemies around a point of a road, in rows or at random.</summary>
    public static void PlaceEnemies(bool isRandom, int count, string road, float time)
    {
        Stage.Build();
        Scene scene = Stage.Load(road);
        VertexPath path = Scenes.Find<SectorMeshRoad>(includeInactive: true)!.Path;
        var place = new SceneObject("group", scene);
        place.Transform.SetPose(path.PointAt(time), path.RotationAt(time));
        EnemyGroup group = isRandom
            ? MakeRandom(place, count, path, time)
            : place.Add<StrictEnemyGroup>(strict => strict.Rows = (count + strict.Columns - 1) / strict.Columns);
        // The rows have room for a few more than wanted.
        List<Vector3> points = [.. group.GetPoints().Take(count)];
        Console.WriteLine(string.Join("\n", points.Select(Write)));
        Console.WriteLine($"room for {points.Count} enemies at {time} of {road}");
    }

    /// <summary>Random places on the next twenty metres of the road, or on its last ones, up to seven metres to each side.</summary>
    private static RandomEnemyGroup MakeRandom(SceneObject place, int count, VertexPath path, float time)
    {
        const float length = 20;
        float end = Math.Min(1, time + length / path.Length), begin = end - length / path.Length;
        SectorBounds bounds = new SceneObject("bounds", place).Add<SectorBounds>();
        foreach ((float side, float at) in ((float, float)[])[(-7, begin), (7, begin), (7, end), (-7, end)])
        {
            Vector3 corner = path.PointAt(at) + path.GetRoadRotation(at).Rotate(Maths.Right) * side;
            new SceneObject("corner", bounds.Object).Transform.Position = corner;
        }
        RandomEnemyGroup group = place.Add<RandomEnemyGroup>(random => (random.Count, random.Bounds) = (count, bounds));
        group.RaycastToRoad();
        Console.WriteLine($"between {string.Join(", ", bounds.Object.Children.Select(corner => Write(corner.Transform.Position)))}:");
        return group;
    }

    /// <summary>The width and length of those parts of a model that are flat enough to drive on.</summary>
    private static (float Width, float Length) MeasureTop(Model model)
    {
        Vector3[] places = [.. model.GetVertices().Select(vertex => vertex.Place)];
        Vector3[] top = [.. model.GetTriangles().ToArray().Chunk(3)
            .Select(corners => corners.Select(corner => places[corner]).ToArray())
            .Where(IsFlat)
            .SelectMany(corners => corners)];
        if (top.Length == 0)
            return default;
        return (top.Max(place => place.X) - top.Min(place => place.X), top.Max(place => place.Z) - top.Min(place => place.Z));

        static bool IsFlat(Vector3[] triangle) =>
            Vector3.Normalize(Vector3.Cross(triangle[1] - triangle[0], triangle[2] - triangle[0])).Y > 0.7f;
    }

    private static Model Load(string model) => Resources.Locate($"Models/{model}", ".glb") != null
        ? ModelLibrary.Load(model) : throw new ArgumentException($"there is no resources/Models/{model}.glb");

    private static string Write(Vector3 place) =>
        string.Create(CultureInfo.InvariantCulture, $"[{place.X:0.##}, {place.Y:0.##}, {place.Z:0.##}]");
}
