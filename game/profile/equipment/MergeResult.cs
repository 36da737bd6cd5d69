namespace Game.Client;

/// <summary>What came out of a merge, and what went into it.</summary>
public class MergeResult(EquipmentItem result, EquipmentItem primary, IReadOnlyList<EquipmentItem> secondaries)
{
    public EquipmentItem Result { get; } = result;

    public EquipmentItem Primary { get; } = primary;

    public IReadOnlyList<EquipmentItem> Secondaries { get; } = secondaries;
}
