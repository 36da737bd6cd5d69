using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

public sealed class Tab : UIObject
{
    private readonly Image _image;
    private readonly Caption _caption;
    private readonly Lamp _lamp = new() { IsActive = false };

    public Tab(string title, Action pressed) : base(title)
    {
        Grow = 1;
        _image = Add<Image>();
        _caption = new Caption(title, Letters.Outlined(64, 10, 5)) { Y = -6 };
        Content.Add([_caption, _lamp]);
        Button = Add<ExtendedButton>();
        Button.Clicked += pressed;
        IsChosen = false;
    }

    public ExtendedButton Button { get; }

    public bool IsChosen
    {
        set
        {
            _image.Sprite = Art.Surface(value ? "tab-on" : "tab-off");
            _caption.Color = value ? Color.White : Theme.QuietText;
            _caption.Label.Size = value ? 64 : 58;
            Height = value ? 154 : 138;
        }
    }

    /// <summary>What waits there; nothing takes the lamp away.</summary>
    public string Lamp
    {
        set
        {
            _lamp.Text = value;
            _lamp.IsActive = value.Length > 0;
        }
    }
}
