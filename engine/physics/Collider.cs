using System.Numerics;

namespace Engine;

/// <summary>
/// The shape by which queries find an object. It follows the object's transform and its scale, and is gone while the
/// object or the component is off. Below a <see cref="RigidBody"/> it is part of that body.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>Found by queries and told of contacts, but stops nothing.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>In the object's own space.</summary>
    public Vector3 Center { get; set; }

    /// <summary>The body this is a part of, if any.</summary>
    public RigidBody? Body { get; internal set; }
}

public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set; } = Vector3.One;
}

public sealed class SphereCollider : Collider
{
    public float Radius { get; set; } = 0.5f;
}

/// <summary>Upright: its length lies along the object's y.</summary>
public class CapsuleCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    /// <summary>From end to end, round caps included.</summary>
    public float Height { get; set; } = 2;
}

/// <summary>Triangles, solid from outside only: where (b − a) × (c − a) points. For things that do not move by themselves.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>Replaces the triangles at once; the spans are copied.</summary>
    public void SetMesh(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> triangles) => throw new NotImplementedException();
}
