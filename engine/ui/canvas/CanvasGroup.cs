namespace Engine.UI;

/// <summary>Fades, or switches off, everything below its object at once. A disabled group changes nothing.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>0 hides everything in the group, 1 shows it. Groups inside groups multiply.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether anything in the group can be touched; if not, touches go through to what lies behind.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>Whether the group's buttons can be pressed.</summary>
    public bool IsInteractable { get; set; } = true;
}
