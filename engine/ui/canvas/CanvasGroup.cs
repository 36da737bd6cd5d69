namespace Engine.UI;

/// <summary>Speaks for everything below its object. Switched off, it says nothing.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>Multiplied down the tree.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Off, touches go through all of it.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>Off, its buttons are as if they were switched off.</summary>
    public bool IsInteractable { get; set; } = true;
}
