namespace Game.Client;

/// <summary>Functions of the operating system that the game uses.</summary>
public interface IHostSystem
{
    /// <summary>Opens a web page in the browser. Other kinds of addresses are rejected.</summary>
    void OpenLink(string url);

    void CopyText(string text);
}
