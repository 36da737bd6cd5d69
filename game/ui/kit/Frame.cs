using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A steel frame with scrap corners, one of them always a yellow spare. It holds things below each other; give it a width,
/// and it is as high as they need.
/// </summary>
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

    /// <summary>Taken away where a close button sits.</summary>
    public UIObject TopRight { get; }

    /// <summary>On a plate across the upper rim.</summary>
    public string Title
    {
        get => _title?.Text ?? "";
        set
        {
            if (_title == null && value.Length > 0)
            {
                _title = new Plate(value, _titleLetters, _titleLetters * 1.35f) { Anchor = Anchor.Top.By(0.5f, 0.5f), IgnoresLayout = true };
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

    /// <summary>A scrap corner, for frames of another make too.</summary>
    public static Picture Corner(string color, Anchor corner) => new(Art.Surface($"corner-{color}"))
    {
        Anchor = corner, IgnoresLayout = true,
        // It is drawn for the upper left.
        Angle = (corner.Min.X, corner.Min.Y) switch { (0, 1) => 0, (1, 1) => -90, (1, 0) => 180, _ => 90 },
    };
}
