using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Slowly rotating rays behind a reward. They disappear when the player has seen it.</summary>
public sealed class Rays : UIObject
{
    public Rays(Color color, float size = 3900) : base("rays")
    {
        Size = new(size);
        Add<Image>(image => (image.Sprite, image.Color) = (Art.Surface("sunburst"), color));
        Add<ElementRotation>(rotation => (rotation.Duration, rotation.Lasting) = (90, 6));
    }
}
