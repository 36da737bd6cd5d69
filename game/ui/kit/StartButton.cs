using Core.Client.UI;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The large button with warning stripes that starts a ride.</summary>
public sealed class StartButton : UIObject
{
    public StartButton(string text, string priceIcon, string price) : base("start")
    {
        Size = new(980, 316);
        Add<Image>(image => image.Sprite = Art.Surface("hazard"));
        Price = new Price(priceIcon, price, Cap.Yellow, 84);
        Key = new CapButton(text, Cap.Yellow, CapSize.L with { Letters = Letters.Hero })
        {
            Anchor = Anchor.TopEdge, Inset = new Edges(34, 0), Y = -32, Content = { Price },
        };
        Content.Add(Key);
    }

    public CapButton Key { get; }

    public Price Price { get; }

    public ExtendedButton Button => Key.Button;
}
