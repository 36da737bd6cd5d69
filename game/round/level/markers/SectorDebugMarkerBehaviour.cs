using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>A sign that shows a sector's name at its beginning.</summary>
public sealed class SectorDebugMarkerBehaviour : Component
{
    public WorldLabel LabelTitle { get; set; } = null!;

    public WorldLabel LabelInfo { get; set; } = null!;

    public void Setup(SectorBehaviour behaviour)
    {
        LabelTitle.Text = $"sector {behaviour.Index:00}";
        LabelInfo.Text = $"scene: {behaviour.SceneName}\nlength: {(int)behaviour.Length}m";
    }
}
