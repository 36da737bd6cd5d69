using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A chain of beads between the parts of a frame.</summary>
public sealed class Beads : UIObject
{
    public Beads() : base("beads")
    {
        Height = 18;
        Add<Image>(image => image.Sprite = Art.Surface("beads"));
    }
}
