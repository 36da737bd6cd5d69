namespace Game.Client.Round;

public static class CollectableTypeExtension
{
    public static bool IsExperience(this CollectableType type) =>
        type is CollectableType.ExperienceCommon or CollectableType.ExperienceRare or CollectableType.ExperienceEpic;

    public static bool IsCoins(this CollectableType type) =>
        type is CollectableType.Coins01 or CollectableType.Coins02 or CollectableType.Coins03;

    /// <summary>Has its effect at once: the kart's bonus abilities.</summary>
    public static bool IsBonus(this CollectableType type) =>
        type is CollectableType.Health or CollectableType.Bomb or CollectableType.Magnet || type.IsCoins();

    /// <summary>Belongs to the rewards of the ride.</summary>
    public static bool IsItem(this CollectableType type) => type >= CollectableType.ItemDesign && Enum.IsDefined(type);
}
