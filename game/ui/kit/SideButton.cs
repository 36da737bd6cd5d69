using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>An icon button for the side of the screen, with its name below.</summary>
public sealed class SideButton : IconButton
{
    private readonly Caption _title;

    public SideButton(string icon, string title, Cap paint = Cap.Steel) : base(icon, paint, CapSize.Side)
    {
        _title = new Caption(title, Letters.SmallRow with { Size = 46 })
        {
            Name = "title", Anchor = Anchor.Bottom.By(0.5f, 1), Y = -2, IgnoresLayout = true,
        };
        Content.Add(_title);
    }

    public string Title
    {
        set => _title.Text = value;
    }
}
