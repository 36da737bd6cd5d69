using Engine;

namespace Game.Client.Round;

/// <summary>A sign that shows a path time, by which a sector's obstacles and pickups are placed.</summary>
public sealed class SectorDebugMeterBehaviour : Component
{
    public WorldLabel Label { get; set; } = null!;

    public void Setup(float time) => Label.Text = $"[{time}]";
}
