using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A button with an icon and a text. It is as wide as its content unless it is given a width. More elements can be added to its
/// content.
/// </summary>
public class CapButton : UIObject
{
    private readonly Surface _socket, _lip, _cap;
    private readonly Picture _icon;
    private readonly Caption _caption;
    private readonly RowLayout _layout;
    private Cap _paint;
    private bool _isOff, _isRaised;

    public CapButton(string text, Cap paint = Cap.Blue, CapSize? size = null) : base(text)
    {
        Measures = size ?? CapSize.M;
        _paint = paint;
        _layout = Add<RowLayout>(layout => (layout.Align, layout.Spacing) = (Align.Center, Measures.Height * 0.14f));
        _socket = new Surface("round", Measures.Radius) { Color = Theme.Ink, IgnoresLayout = true };
        _lip = new Surface("round", Measures.Radius - CapPaint.Rim) { Inset = new Edges(CapPaint.Rim), IgnoresLayout = true };
        _cap = new Surface(paint.Surface(Measures.Art), Measures.Radius - CapPaint.Rim) { IgnoresLayout = true };
        _icon = new Picture((Sprite?)null, Measures.Icon) { IsActive = false };
        _caption = new Caption(text, Measures.Letters) { IsActive = text.Length > 0 };
        Content.Add([_socket, _lip, _cap, _icon, _caption]);
        Height = Measures.Height;
        Rect.FitWidth = true;
        Button = AddButton();
        Repaint();
    }

    public CapSize Measures { get; }

    public ExtendedButton Button { get; }

    public Label Label => _caption.Label;

    public string Text
    {
        get => _caption.Text;
        set
        {
            _caption.Text = value;
            _caption.IsActive = value.Length > 0;
        }
    }

    /// <summary>The name of the icon before the text.</summary>
    public string Icon
    {
        set => IconSprite = Art.Icon(value);
    }

    public Sprite? IconSprite
    {
        get => _icon.Sprite;
        set
        {
            _icon.Sprite = value;
            _icon.IsActive = value != null;
        }
    }

    public Cap Paint
    {
        get => _paint;
        set
        {
            _paint = value;
            Repaint();
        }
    }

    /// <summary>Whether it looks as if it couldn't be used. It still reacts to presses, because some buttons then explain why.</summary>
    public bool IsOff
    {
        get => _isOff;
        set
        {
            _isOff = value;
            Repaint();
        }
    }

    /// <summary>Whether it is drawn higher, like a switch that is off.</summary>
    public bool IsRaised
    {
        get => _isRaised;
        set
        {
            _isRaised = value;
            Repaint();
        }
    }

    /// <summary>Called when the button is pressed and released.</summary>
    public Action Clicked
    {
        set => Button.Clicked += value;
    }

    /// <summary>Adds the component that reacts to presses; subclasses can use another one.</summary>
    protected virtual ExtendedButton AddButton() => Add<ExtendedButton>();

    private void Repaint()
    {
        Cap paint = _isOff ? Cap.Off : _paint;
        float lip = Measures.Lip + (_isRaised ? 12 : 0), rim = CapPaint.Rim;
        _lip.Color = paint.Lip();
        _cap.Image.Sprite = Art.Surface(paint.Surface(Measures.Art));
        _cap.Inset = new Edges(rim, rim, rim, rim + lip);
        _layout.Padding = new Edges(Measures.Padding, rim, Measures.Padding, rim + lip);
        _icon.IsGrey = _isOff;
        _caption.Color = _isOff ? Color.Hex("b9c3c8") : Color.White;
    }
}
