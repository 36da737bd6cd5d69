using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A decorated frame for a window. Its elements are placed below each other; it is as high as they need.</summary>
public class Frame : Panel
{
    private readonly float _titleLetters;
    private Plate? _title;

    public Frame(string title = "", float titleLetters = 80) : base("frame")
    {
        _titleLetters = titleLetters;
        Name = "frame";
        Spacing = 40;
        StretchesAcross = true;
        TopRight = Corner("steel", Anchor.TopRight);
        Content.Add([Corner("steel", Anchor.TopLeft), TopRight, Corner("steel", Anchor.BottomLeft), Corner("yellow", Anchor.BottomRight)]);
        Title = title;
    }

    /// <summary>The decoration of the upper right corner, which has to be removed for a close button.</summary>
    public UIObject TopRight { get; }

    /// <summary>The title, shown on the upper edge.</summary>
    public string Title
    {
        get => _title?.Text ?? "";
        set
        {
            if (_title == null && value.Length > 0)
            {
                _title = new Plate(value, _titleLetters, _titleLetters * 1.35f)
                {
                    Anchor = Anchor.Top.By(0.5f, 0.5f), IgnoresLayout = true,
                };
                Content.Add(_title);
                Padding = Padding with { Top = Padding.Top + 50 };
            }
            if (_title != null)
            {
                _title.Text = value;
                _title.IsActive = value.Length > 0;
            }
        }
    }

    /// <summary>The decoration of a corner, which other frames can use too.</summary>
    public static Picture Corner(string color, Anchor corner) => new(Art.Surface($"corner-{color}"))
    {
        Anchor = corner, IgnoresLayout = true,
        // The picture is made for the upper left corner and turned for the others.
        Angle = (corner.Min.X, corner.Min.Y) switch { (0, 1) => 0, (1, 1) => -90, (1, 0) => 180, _ => 90 },
    };
}
