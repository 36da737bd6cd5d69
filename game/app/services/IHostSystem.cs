namespace Game.Client;

/// <summary>The system around the program.</summary>
public interface IHostSystem
{
    /// <summary>Opens a page outside the game. Anything but a web address is refused.</summary>
    void OpenLink(string url);

    void CopyText(string text);
}
