namespace Core.Client.UI;

/// <summary>What a window is shown with.</summary>
public interface IWindowArgs;
