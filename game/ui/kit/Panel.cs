using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A background with elements below each other and a margin around them. As large as its content unless it is given a size.
/// </summary>
public class Panel : Stack<ColumnLayout>
{
    public Panel(string surface, float radius = 0)
    {
        Sprite? sprite = Art.Surface(surface);
        Name = surface;
        Image = Add<Image>(image => (image.Sprite, image.Radius) = (sprite, radius));
        Padding = sprite?.Pad ?? default;
    }

    public Image Image { get; }
}
