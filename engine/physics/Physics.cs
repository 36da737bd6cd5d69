using System.Numerics;

namespace Engine;

/// <summary>
/// What is where, and what stops what. Queries fill the caller's buffer, allocate nothing, find solid things and triggers
/// alike, and see what moved, appeared or was switched off earlier in the same frame, in a pause too.
/// </summary>
public static class Physics
{
    public const int EveryLayer = ~0;

    /// <summary>The index of a named layer. 0 is "Default"; a new name gets the next free index.</summary>
    public static int Layer(string name) => throw new NotImplementedException();

    public static string LayerName(int layer) => throw new NotImplementedException();

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers)
            mask |= 1 << layer;
        return mask;
    }

    /// <summary>Whether things of two layers stop each other. Whether a query finds them is another matter.</summary>
    public static void SetSolid(int layerA, int layerB, bool solid = true) => throw new NotImplementedException();

    public static bool IsSolid(int layerA, int layerB) => throw new NotImplementedException();

    /// <summary>Lets two colliders pass through each other, or not any more. Forgotten when one of them is destroyed.</summary>
    public static void Ignore(Collider a, Collider b, bool ignore = true) => throw new NotImplementedException();

    /// <summary>The nearest thing on a ray. The direction needs no unit length.</summary>
    public static bool Raycast(Vector3 origin, Vector3 direction, float distance, int mask, out Hit hit) => throw new NotImplementedException();

    /// <summary>The nearest thing that a moving sphere meets.</summary>
    public static bool SphereCast(Vector3 origin, float radius, Vector3 direction, float distance, int mask, out Hit hit) =>
        throw new NotImplementedException();

    /// <summary>All that a moving sphere meets, nearest first, each collider once. A full buffer keeps the nearest.</summary>
    public static int SphereCast(Vector3 origin, float radius, Vector3 direction, float distance, int mask, Span<Hit> hits) =>
        throw new NotImplementedException();

    /// <summary>The colliders that touch a sphere, in no order. What does not fit into the buffer is dropped.</summary>
    public static int OverlapSphere(Vector3 center, float radius, int mask, Span<Collider> found) => throw new NotImplementedException();

    public static int OverlapCapsule(Vector3 from, Vector3 to, float radius, int mask, Span<Collider> found) => throw new NotImplementedException();

    public static int OverlapBox(Vector3 center, Vector3 size, Quaternion rotation, int mask, Span<Collider> found) =>
        throw new NotImplementedException();
}
