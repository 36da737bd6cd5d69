using System.ComponentModel;
using System.Diagnostics;
using Engine;
using Game.Client;

namespace Desktop.Services;

/// <summary>Opens web pages in the computer's browser and copies texts to its clipboard.</summary>
public sealed class DesktopSystem : IHostSystem
{
    public void OpenLink(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? link) || link.Scheme != Uri.UriSchemeHttps && link.Scheme != Uri.UriSchemeHttp)
        {
            Log.Error($"\"{url}\" is no web address");
            return;
        }
        // The address is passed as an argument, so no shell interprets it.
        string opener = OperatingSystem.IsWindows() ? "explorer.exe" : OperatingSystem.IsMacOS() ? "open" : "xdg-open";
        try
        {
            Process.Start(new ProcessStartInfo(opener, [link.AbsoluteUri]) { UseShellExecute = false })?.Dispose();
        }
        catch (Win32Exception error)
        {
            Log.Error($"the page cannot be opened: {error.Message}");
        }
    }

    public void CopyText(string text) => GameWindow.Clipboard = text;
}
