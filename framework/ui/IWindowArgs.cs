namespace Core.Client.UI;

/// <summary>The arguments that a window is shown with.</summary>
public interface IWindowArgs;
