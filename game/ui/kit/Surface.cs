using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A background picture that is stretched to any size without distorting its edges. Fills its parent unless it is placed.
/// </summary>
public class Surface : UIObject
{
    public Surface(string name, float radius = 0) : base(name)
    {
        Image = Add<Image>(image => (image.Sprite, image.Radius) = (Art.Surface(name), radius));
        Anchor = Anchor.Fill;
        IgnoresLayout = true;
    }

    public Image Image { get; }

    public Color Color
    {
        get => Image.Color;
        set => Image.Color = value;
    }
}
