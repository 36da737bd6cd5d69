using Engine;

namespace Game.Client.Round;

/// <summary>Tells the time of a sector's path, by which its obstacles and pickups are placed.</summary>
public sealed class SectorDebugMeterBehaviour : Component
{
    public WorldLabel Label { get; set; } = null!;

    public void Setup(float time) => Label.Text = $"[{time}]";
}
