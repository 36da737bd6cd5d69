namespace Engine.UI;

/// <summary>Makes everything below its object transparent, or ignores touches there.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>0 for invisible, 1 for completely visible. Values of groups inside each other are multiplied.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether anything in the group can be touched; if not, touches go through to what lies behind.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>Whether the group's buttons can be pressed.</summary>
    public bool IsInteractable { get; set; } = true;
}
