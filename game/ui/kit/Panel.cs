using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A surface that holds things below each other, with the air it needs round them. As high as its content unless it is
/// given a height; as wide too.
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
