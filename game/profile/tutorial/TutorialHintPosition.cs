namespace Game.Client.Tutorial;

/// <summary>Where a hint prefers to stand, seen from what it speaks of.</summary>
public enum TutorialHintPosition
{
    Default = 0,
    Top = 1,
    Bottom = 2,
}
