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

/// <summary>A section's name on a plate, and a line to the edge of the page.</summary>
public sealed class SectionTitle : UIObject
{
    public SectionTitle(string text) : base("section")
    {
        Height = 130;
        Add<RowLayout>(layout => (layout.Align, layout.Spacing) = (Align.Left, 30));
        var line = new UIObject("line") { Grow = 1, Height = 16 };
        line.Add<Image>(image => image.Sprite = Art.Surface("rule"));
        Content.Add([new Plate(text, 64), line]);
    }
}

/// <summary>A number on a shield: the account's level, a season's step.</summary>
public sealed class Badge : UIObject
{
    private readonly Caption _caption;

    public Badge(string text, string surface = "badge-level", float size = 132) : base("badge")
    {
        Size = new(size);
        Add<Image>(image => image.Sprite = Art.Surface(surface));
        _caption = new Caption(text, Letters.Outlined(size * 0.42f, 10, 0));
        Content.Add(_caption);
    }

    public string Text
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }
}
