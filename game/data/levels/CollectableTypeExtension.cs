namespace Game.Client.Round;

public static class CollectableTypeExtension
{
    public static bool IsExperience(this CollectableType type) =>
        type is CollectableType.ExperienceCommon or CollectableType.ExperienceRare or CollectableType.ExperienceEpic;
}
