using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The title of a section, followed by a line to the edge of the page.</summary>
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
