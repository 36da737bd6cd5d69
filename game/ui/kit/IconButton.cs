namespace Game.Client.UI.Kit;

/// <summary>A square button with only an icon.</summary>
public class IconButton : CapButton
{
    public IconButton(string icon, Cap paint = Cap.Steel, CapSize? size = null) : base("", paint, size ?? CapSize.Square)
    {
        Name = icon;
        Icon = icon;
        Width = Measures.Height;
    }
}
