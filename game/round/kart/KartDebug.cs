using System.Numerics;
using Engine;

namespace Game.Client.Round;

/// <summary>Markers that show where the kart steers to. Hidden until somebody moves them.</summary>
public sealed class KartDebug : Component
{
    public Transform Aim { get; set; } = null!;

    public Transform Line { get; set; } = null!;

    public void UpdateInputTargetAim(Vector3 position) => Show(Aim, position);

    public void UpdateInputTargetLine(Vector3 position) => Show(Line, position);

    protected override void OnCreated() => Aim.Object.IsActive = Line.Object.IsActive = false;

    private static void Show(Transform marker, Vector3 position)
    {
        marker.Position = position;
        marker.Object.IsActive = true;
    }
}
