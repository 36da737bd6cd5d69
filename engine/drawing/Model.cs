using System.Collections.Concurrent;
using System.Numerics;

namespace Engine.Drawing;

/// <summary>A joint, mount or moving part of a model, in its rest pose. Parents come before their children.</summary>
/// <param name="Parent">The parent's index, or -1.</param>
/// <param name="Part">The index among the drawn parts; -1 for a node that isn't drawn.</param>
public sealed record ModelNode(string Name, int Parent, Vector3 Position, Quaternion Rotation, Vector3 Scale, int Part);

/// <summary>
/// A loaded model: its nodes, animations and coloured triangles. It can be loaded on any thread and without a window; its
/// triangles are sent to the graphics card when it is first drawn.
/// </summary>
public sealed class Model
{
    private static readonly ConcurrentDictionary<string, int> Slots = new();
    private static int _slotCount;

    private readonly FarPart[] _farParts;

    internal Model(string name, ModelNode[] nodes, ModelClip[] clips, ModelMesh mesh, Model? far = null)
    {
        Name = name;
        Nodes = nodes;
        Clips = clips;
        Mesh = mesh;
        Far = far;
        Slot = Slots.GetOrAdd(name, static _ => Interlocked.Increment(ref _slotCount) - 1);

        RestPoses = new Matrix4x4[mesh.Parts.Length];
        var world = new Matrix4x4[nodes.Length];
        for (int i = 0; i < nodes.Length; i++)
        {
            ModelNode node = nodes[i];
            world[i] = Pose.Matrix(node.Position, node.Rotation, node.Scale);
            if (node.Parent >= 0)
                world[i] *= world[node.Parent];
            if (node.Part >= 0)
                RestPoses[node.Part] = world[i];
        }
        NodeRests = world;
        (Min, Max) = mesh.Bounds(RestPoses);
        _farParts = far == null ? [] : Pair(far);
    }

    public string Name { get; }

    public IReadOnlyList<ModelNode> Nodes { get; }

    public IReadOnlyList<ModelClip> Clips { get; }

    /// <summary>The number of parts that move independently. Drawing the model needs a position for each.</summary>
    public int PartCount => Mesh.Parts.Length;

    /// <summary>The corners of the box that contains the model in its rest pose.</summary>
    public Vector3 Min { get; }

    public Vector3 Max { get; }

    public Vector3 Size => Max - Min;

    /// <summary>The simplified model for the distance; null if there is none.</summary>
    public Model? Far { get; }

    internal ModelMesh Mesh { get; }

    /// <summary>A number for sorting. A model that is loaded again gets the same one and is still on the graphics card.</summary>
    internal int Slot { get; }

    /// <summary>The parts' rest positions in the model's space.</summary>
    internal Matrix4x4[] RestPoses { get; }

    internal Matrix4x4[] NodeRests { get; }

    /// <summary>The position and colour of each vertex in the rest pose. For tools.</summary>
    public (Vector3 Place, Color Color)[] GetVertices() => [.. Mesh.Vertices.Select(vertex => (
        Vector3.Transform(vertex.Place, RestPoses[vertex.Part & (ModelMesh.GlowBit - 1)]),
        new Color(vertex.Red / 65535f, vertex.Green / 65535f, vertex.Blue / 65535f)))];

    /// <summary>The vertex indices of all triangles, three for each.</summary>
    public ReadOnlySpan<int> GetTriangles() => Mesh.Indices;

    /// <summary>The node's index, or -1.</summary>
    public int Find(string name)
    {
        for (int i = 0; i < Nodes.Count; i++)
        {
            if (Nodes[i].Name == name)
                return i;
        }
        return -1;
    }

    public ModelClip? Clip(string name)
    {
        for (int i = 0; i < Clips.Count; i++)
        {
            if (Clips[i].Name == name)
                return Clips[i];
        }
        return null;
    }

    /// <summary>A node's rest position in the model's space.</summary>
    public Matrix4x4 RestOf(int node) => NodeRests[node];

    /// <summary>Calculates the parts' positions in the world for the rest pose.</summary>
    public void Rest(in Matrix4x4 place, Span<Matrix4x4> parts)
    {
        for (int i = 0; i < RestPoses.Length; i++)
            parts[i] = RestPoses[i] * place;
    }

    /// <summary>Calculates the positions for the simplified model from those of this model.</summary>
    internal void ToFar(ReadOnlySpan<Matrix4x4> parts, Span<Matrix4x4> far)
    {
        for (int i = 0; i < _farParts.Length; i++)
        {
            FarPart part = _farParts[i];
            far[i] = part.IsSame ? parts[part.Near] : part.Offset * parts[part.Near];
        }
    }

    /// <summary>Finds for each part of the simplified model the part that it follows: the one with the same name, or the first.</summary>
    private FarPart[] Pair(Model far)
    {
        var pairs = new FarPart[far.PartCount];
        foreach (ModelNode node in far.Nodes.Where(n => n.Part >= 0))
        {
            int near = Nodes.FirstOrDefault(n => n.Part >= 0 && n.Name == node.Name)?.Part ?? 0;
            Matrix4x4.Invert(RestPoses[near], out Matrix4x4 back);
            Matrix4x4 offset = far.RestPoses[node.Part] * back;
            pairs[node.Part] = new FarPart(near, (offset - Matrix4x4.Identity).IsNearZero(), offset);
        }
        return pairs;
    }

    /// <summary>How a part of the simplified model follows one of the full model.</summary>
    private readonly record struct FarPart(int Near, bool IsSame, Matrix4x4 Offset);
}
