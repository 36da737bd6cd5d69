namespace Core.Client.UI;

/// <summary>A cell that changes its look with its distance from the middle of the list.</summary>
public interface ScrollSnapItem
{
    /// <param name="factor">1 in the middle, 0 when it is at least half a cell away.</param>
    void SetSnapFactor(float factor);
}
