/*
 * Flattens the default scene's node tree into one list, and everything else refers to nodes by
 * their position in that list. Nodes, animation tracks and mesh parts are gathered separately and
 * joined in a Model at the end. MeshBuilder holds the state shared while the nodes are read: each
 * node with a mesh adds one part to it, and Build is called after the last. The change of
 * handedness is spread over the code: X is mirrored in places, normals, rotations and keyframes,
 * and the corners of triangles are reordered to match.
 */
using System.Numerics;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Engine.Drawing;

/// <summary>Reads .glb files and converts them from right-handed to left-handed coordinates.</summary>
internal static class ModelFile
{
    private static readonly ReadSettings Settings = new() { Validation = ValidationMode.Skip };

    public static Model Read(string name, string path, Model? far)
    {
        ModelRoot file = ModelRoot.Load(path, Settings);
        List<Node> order = [];
        foreach (Node root in file.DefaultScene.VisualChildren)
            Collect(root, order);
        // Maps the file's own node index to the position in the list, which parents and animation
        // tracks use.
        var numbers = order.Select((node, i) => (node, i)).ToDictionary(p => p.node.LogicalIndex, p => p.i);

        var nodes = new ModelNode[order.Count];
        MeshBuilder mesh = new();
        for (int i = 0; i < nodes.Length; i++)
        {
            Node node = order[i];
            var local = node.LocalTransform.GetDecomposed();
            int parent = node.VisualParent == null ? -1 : numbers[node.VisualParent.LogicalIndex];
            // Two nodes that share a mesh get a part and a copy of the vertices each, since parts
            // move independently.
            int part = node.Mesh == null ? -1 : mesh.Add(node.Mesh);
            nodes[i] = new ModelNode(node.Name ?? "", parent, Mirror(local.Translation), Mirror(local.Rotation), local.Scale, part);
        }
        return new Model(name, nodes, [.. file.LogicalAnimations.Select(a => Clip(a, numbers))], mesh.Build(), far);
    }

    /// <summary>
    /// Adds a node before its children, because the constructor of Model multiplies by the parent's
    /// matrix in a single pass.
    /// </summary>
    private static void Collect(Node node, List<Node> order)
    {
        order.Add(node);
        foreach (Node child in node.VisualChildren)
            Collect(child, order);
    }

    private static ModelClip Clip(Animation animation, Dictionary<int, int> numbers)
    {
        List<ModelClip.Track<Vector3>> positions = [], scales = [];
        List<ModelClip.Track<Quaternion>> rotations = [];
        foreach (AnimationChannel channel in animation.Channels)
        {
            // Throws if the animation moves a node outside the default scene, as only collected
            // nodes have a number.
            int node = numbers[channel.TargetNode.LogicalIndex];
            if (channel.GetTranslationSampler()?.GetLinearKeys().ToArray() is { } moves)
                positions.Add(new(node, [.. moves.Select(k => k.Key)], [.. moves.Select(k => Mirror(k.Value))]));
            // Scales stay as they are: mirroring X before and after a scale along the axes cancels
            // out.
            if (channel.GetScaleSampler()?.GetLinearKeys().ToArray() is { } sizes)
                scales.Add(new(node, [.. sizes.Select(k => k.Key)], [.. sizes.Select(k => k.Value)]));
            if (channel.GetRotationSampler()?.GetLinearKeys().ToArray() is { } turns)
                rotations.Add(new(node, [.. turns.Select(k => k.Key)], [.. turns.Select(k => Mirror(k.Value))]));
        }
        return new ModelClip(animation.Name, [.. positions], [.. rotations], [.. scales]);
    }

    private static Vector3 Mirror(Vector3 v) => new(-v.X, v.Y, v.Z);

    /// <summary>
    /// Mirroring X keeps the axis part along X and reverses turns around Y and Z, so a turn of 90
    /// degrees around Y becomes one of -90.
    /// </summary>
    private static Quaternion Mirror(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    /// <summary>Collects the meshes of a file in one mesh.</summary>
    private sealed class MeshBuilder
    {
        private readonly List<ModelVertex> _vertices = [];
        private readonly List<int> _paint = [], _glow = [];
        private readonly List<PartBounds> _parts = [];

        public int Add(Mesh mesh)
        {
            int part = _parts.Count;
            // Part numbers end at 63, so that number plus glow bit is at most 127 and fits an
            // sbyte. A glowing part 5 is stored as 69, and 69 & 63 gives 5 again.
            if (part >= ModelMesh.GlowBit)
                throw new InvalidDataException($"more than {ModelMesh.GlowBit} parts");
            Vector3 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (MeshPrimitive piece in mesh.Primitives)
            {
                bool glows = piece.Material?.Name == "glow";
                // Indices in the file count from the start of their piece, so they are shifted by
                // the vertices already collected.
                int first = _vertices.Count;
                var places = piece.GetVertexAccessor("POSITION").AsVector3Array();
                var normals = piece.GetVertexAccessor("NORMAL").AsVector3Array();
                var colors = piece.GetVertexAccessor("COLOR_0").AsColorArray();
                for (int i = 0; i < places.Count; i++)
                {
                    Vector3 place = Mirror(places[i]), normal = Mirror(normals[i]) * 127;
                    Vector4 color = colors[i] * 65535;
                    min = Vector3.Min(min, place);
                    max = Vector3.Max(max, place);
                    _vertices.Add(new ModelVertex
                    {
                        Place = place,
                        NormalX = (sbyte)MathF.Round(normal.X),
                        NormalY = (sbyte)MathF.Round(normal.Y),
                        NormalZ = (sbyte)MathF.Round(normal.Z),
                        Part = (sbyte)(part + (glows ? ModelMesh.GlowBit : 0)),
                        Red = (ushort)color.X,
                        Green = (ushort)color.Y,
                        Blue = (ushort)color.Z,
                        Open = (ushort)color.W,
                    });
                }
                List<int> indices = glows ? _glow : _paint;
                foreach ((int a, int b, int c) in piece.GetTriangleIndices())
                {
                    indices.Add(first + a);
                    // Mirroring turns a triangle's visible side away; swapping two corners turns
                    // it back. With first = 100, the corners 0, 1, 2 become 100, 102, 101.
                    indices.Add(first + c);
                    indices.Add(first + b);
                }
            }
            // The sphere is centred on the part's box and reaches its corners: a box of 2 x 2 x 1
            // has a diagonal of 3 and gets radius 1.5.
            _parts.Add(new PartBounds((min + max) / 2, Vector3.Distance(min, max) / 2));
            return part;
        }

        /// <summary>
        /// The count of painted indices marks where the glowing ones begin.
        /// </summary>
        public ModelMesh Build() => new([.. _vertices], [.. _paint, .. _glow], _paint.Count, [.. _parts]);
    }
}
