namespace Game.Client.Tutorial;

/// <summary>On which side of the explained element a hint should be.</summary>
public enum TutorialHintPosition
{
    Default = 0,
    Top = 1,
    Bottom = 2,
}
