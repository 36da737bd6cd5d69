using System.Numerics;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round.Enemy;

/// <summary>How far a bomber's blast will reach, red on the road below it. It beats faster when the kart comes near.</summary>
public sealed class BomberRing : Component
{
    private const float SeenFrom = 34;
    private const float NearFrom = 14;
    private const float CalmBeat = 1.6f;
    private const float NearBeat = 5.5f;

    /// <summary>All marks lie so high above the road.</summary>
    private const float Height = 0.07f;

    public EnemyBehaviour Bomber { get; set; } = null!;

    public DangerRing Ring { get; set; } = null!;

    protected override void OnLateUpdated()
    {
        float distance = Bomber.TransformTarget is { } kart ? Vector3.Distance(kart.Position, Transform.Position) : float.MaxValue;
        Ring.IsEnabled = distance < SeenFrom;
        if (!Ring.IsEnabled)
            return;
        (Vector3 road, Vector3 normal) = SectorRoadTool.GetRoadRaycastWithNormal(Transform.Position);
        if (normal == Vector3.Zero)
            return;
        Ring.Transform.SetPose(road + normal * Height, Maths.LookRotation(Maths.Forward, normal));
        (Ring.Radius, Ring.Beat) = (Bomber.Config.SpecialRadius, distance < NearFrom ? NearBeat : CalmBeat);
    }
}
