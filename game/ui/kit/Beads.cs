using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A decorative chain of beads between two parts of a frame.</summary>
public sealed class Beads : UIObject
{
    public Beads() : base("beads")
    {
        Height = 18;
        Add<Image>(image => image.Sprite = Art.Surface("beads"));
    }
}
