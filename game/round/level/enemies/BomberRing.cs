using System.Numerics;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round.Enemy;

/// <summary>A red ring on the road that shows how far a bomber's explosion will reach. It pulses faster when the kart comes near.</summary>
public sealed class BomberRing : Component
{
    private const float SeenFrom = 34;
    private const float NearFrom = 14;
    private const float CalmBeat = 1.6f;
    private const float NearBeat = 5.5f;

    /// <summary>Metres above the road, as for all marks painted on it.</summary>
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
