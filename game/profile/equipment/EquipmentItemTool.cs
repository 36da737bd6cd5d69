namespace Game.Client;

public static class EquipmentItemTool
{
    /// <summary>A copy that nobody owns yet, so without an id.</summary>
    public static EquipmentItem Copy(EquipmentItem item) =>
        new() { EquipmentId = item.EquipmentId, Level = item.Level, Grade = item.Grade };
}
