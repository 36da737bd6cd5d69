using Engine;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A key that shows one kind of equipment alone, or all of it.</summary>
public sealed class LobbyMergeWindowFilterItem : Component
{
    public CapButton Key { get; set; } = null!;

    /// <summary>Nothing for all kinds.</summary>
    public EquipmentTypeId? EquipmentTypeId { get; set; }

    public bool IsAll => EquipmentTypeId == null;

    public void SetSelected(bool value)
    {
        Key.Paint = value ? Cap.Green : Cap.Steel;
        Key.Find("check")!.IsActive = value;
    }
}
