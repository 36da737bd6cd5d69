using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The warning stripes around the large button that starts a ride.</summary>
public sealed class StartButton : UIObject
{
    public StartButton(CapButton key) : base("start")
    {
        Size = new(980, 316);
        Add<Image>(image => image.Sprite = Art.Surface("hazard"));
        (key.Anchor, key.Inset, key.Y) = (Anchor.TopEdge, new Edges(34, 0), -32);
        Content.Add(key);
    }
}
