using System.Numerics;

namespace Engine;

/// <summary>What a ray or a sweep met. What a sweep already touches at its start has distance 0, the sphere's centre as its point and no normal.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Object;

    /// <summary>The object of the body that the collider belongs to, or the collider's own.</summary>
    public SceneObject Body => Collider.Body?.Object ?? Collider.Object;
}
