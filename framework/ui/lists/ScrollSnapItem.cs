namespace Core.Client.UI;

/// <summary>A cell that shows how near it is to the middle.</summary>
public interface ScrollSnapItem
{
    /// <param name="factor">1 in the middle, 0 half a step or more away.</param>
    void SetSnapFactor(float factor);
}
