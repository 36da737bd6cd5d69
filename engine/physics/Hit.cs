using System.Numerics;

namespace Engine;

/// <summary>
/// What a ray or a moving shape has hit. If the shape touched it from the beginning, the distance is 0, the point is the shape's
/// centre, and the normal is zero.
/// </summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Object;

    /// <summary>The object with the rigid body that was hit; without one, the collider's object.</summary>
    public SceneObject Body => Collider.Body?.Object ?? Collider.Object;
}
