using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A steel frame with scrap corners, one of them always a yellow spare. It holds things below each other; give it a width,
/// and it is as high as they need.
/// </summary>
public class Frame : Panel
{
    private const string Steel = "corner-steel";

    private readonly float _titleLetters;
    private Plate? _title;

    public Frame(string title = "", float titleLetters = 80) : base("frame")
    {
        _titleLetters = titleLetters;
        Name = "frame";
        Spacing = 40;
        StretchesAcross = true;
        Corner(Steel, Anchor.TopLeft, 0);
        TopRight = Corner(Steel, Anchor.TopRight, -90);
        Corner(Steel, Anchor.BottomLeft, 90);
        Corner("corner-yellow", Anchor.BottomRight, 180);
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

    private Picture Corner(string name, Anchor anchor, float angle)
    {
        // Turned about its middle, so it is held there.
        var corner = new Picture(Art.Surface(name)) { Anchor = anchor.By(0.5f, 0.5f), Angle = angle, IgnoresLayout = true };
        float half = (Art.Surface(name)?.Size.X ?? 0) / 2;
        corner.Position = new(anchor.Min.X == 0 ? half : -half, anchor.Min.Y == 0 ? half : -half);
        Content.Add(corner);
        return corner;
    }
}
