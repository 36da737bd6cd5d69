namespace Game.Client;

public static class EquipmentItemTool
{
    /// <summary>The same piece once more, not yet owned.</summary>
    public static EquipmentItem Copy(EquipmentItem item) =>
        new() { EquipmentId = item.EquipmentId, Level = item.Level, Grade = item.Grade };
}
