namespace Game.Client.Round;

/// <summary>Which level is ridden, and whether it is the tutorial ride.</summary>
public sealed class RoundConfig(string levelId, bool isTutorial)
{
    public readonly string LevelId = levelId;
    public readonly bool IsTutorial = isTutorial;
}
