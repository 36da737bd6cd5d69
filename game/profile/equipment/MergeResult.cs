namespace Game.Client;

/// <summary>The new item of a merge, and the items used for it.</summary>
public class MergeResult(EquipmentItem result, EquipmentItem primary, IReadOnlyList<EquipmentItem> secondaries)
{
    public EquipmentItem Result { get; } = result;

    public EquipmentItem Primary { get; } = primary;

    public IReadOnlyList<EquipmentItem> Secondaries { get; } = secondaries;
}
