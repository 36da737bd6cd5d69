/*
 * Holds one figure's node transforms, relative to their parents, and turns them into world
 * matrices. The constructor sizes the arrays by the model's node count and fills them through
 * Rest; callers can then change the arrays and call Place to combine them down the node tree.
 * PlaceOf climbs the tree using the arrays alone, so it needs no earlier call to Place.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>The pose of a figure: a position, rotation and scale for each node. Clips only change the nodes that they animate.</summary>
public sealed class Pose
{
    private readonly Matrix4x4[] _world;

    public Pose(Model model)
    {
        Model = model;
        int count = model.Nodes.Count;
        Positions = new Vector3[count];
        Rotations = new Quaternion[count];
        Scales = new Vector3[count];
        _world = new Matrix4x4[count];
        Rest();
    }

    public Model Model { get; }

    public Vector3[] Positions { get; }

    public Quaternion[] Rotations { get; }

    public Vector3[] Scales { get; }

    public void Rest()
    {
        for (int i = 0; i < Positions.Length; i++)
        {
            ModelNode node = Model.Nodes[i];
            (Positions[i], Rotations[i], Scales[i]) = (node.Position, node.Rotation, node.Scale);
        }
    }

    /// <summary>Calculates the parts' positions in the world.</summary>
    public void Place(in Matrix4x4 place, Span<Matrix4x4> parts)
    {
        IReadOnlyList<ModelNode> nodes = Model.Nodes;
        // One pass is enough only if a parent stands before its children in Nodes; otherwise a
        // child would read a matrix left from the previous call.
        for (int i = 0; i < _world.Length; i++)
        {
            ModelNode node = nodes[i];
            _world[i] = Matrix(Positions[i], Rotations[i], Scales[i]) * (node.Parent < 0 ? place : _world[node.Parent]);
            // Nodes with a negative Part only carry their children; for the others, parts must be
            // longer than their Part.
            if (node.Part >= 0)
                parts[node.Part] = _world[i];
        }
    }

    /// <summary>A node's present position in the model's space.</summary>
    public (Vector3 Position, Quaternion Rotation) PlaceOf(int node)
    {
        Vector3 position = default;
        Quaternion rotation = Quaternion.Identity;
        // Climbs from the node to its root, so a negative index gives the origin and no rotation.
        for (; node >= 0; node = Model.Nodes[node].Parent)
        {
            position = Positions[node] + Rotations[node].Rotate(position * Scales[node]);
            rotation = Rotations[node] * rotation;
        }
        return (position, Quaternion.Normalize(rotation));
    }

    internal static Matrix4x4 Matrix(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Matrix4x4 matrix = Matrix4x4.CreateFromQuaternion(rotation);
        // Multiplied from the left, the scale acts before the rotation, along the node's own axes.
        if (scale != Vector3.One)
            matrix = Matrix4x4.CreateScale(scale) * matrix;
        matrix.Translation = position;
        return matrix;
    }
}

internal static class MatrixExtensions
{
    public static bool IsNearZero(this Matrix4x4 m, float limit = 1e-4f)
    {
        for (int row = 0; row < 4; row++)
        {
            for (int column = 0; column < 4; column++)
            {
                if (Math.Abs(m[row, column]) > limit)
                    return false;
            }
        }
        return true;
    }
}
