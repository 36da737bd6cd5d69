namespace Game.Client.Round;

public static class CollectableTypeExtension
{
    public static bool IsExperience(this CollectableType type) =>
        type is CollectableType.ExperienceCommon or CollectableType.ExperienceRare or CollectableType.ExperienceEpic;

    public static bool IsCoins(this CollectableType type) =>
        type is CollectableType.Coins01 or CollectableType.Coins02 or CollectableType.Coins03;

    /// <summary>Whether the pickup acts at once, such as health or a bomb.</summary>
    public static bool IsBonus(this CollectableType type) =>
        type is CollectableType.Health or CollectableType.Bomb or CollectableType.Magnet || type.IsCoins();

    /// <summary>Whether the pickup is one of the ride's rewards, which the player keeps.</summary>
    public static bool IsItem(this CollectableType type) => type >= CollectableType.ItemDesign && Enum.IsDefined(type);
}
