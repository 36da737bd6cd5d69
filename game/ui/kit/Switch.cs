using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A large button with an icon that switches something on or off and shows which.</summary>
public sealed class Switch : CapButton
{
    private readonly Caption _on = new("[settings_window_on]", new LetterStyle(Font.Black, 56, Theme.Gain));
    private readonly Caption _off = new("[settings_window_off]", new LetterStyle(Font.Black, 56, Color.Hex("a9bcc4")));
    private bool _isOn;

    public Switch(string icon, float width = 351, float height = 329)
        : base("", Cap.Steel, new CapSize(height, 60, 14, Letters.Row, 140, 20))
    {
        Name = icon;
        Width = width;
        // On a low button the text is beside the icon instead of below it.
        bool isLow = height < width / 2;
        Recess word = new() { Width = isLow ? 200 : width * 0.6f, Height = isLow ? 90 : 80, Content = { _on, _off } };
        Picture picture = new(icon, isLow ? 126 : 154);
        Content.Add(isLow
            ? new Row { Spacing = 40, Content = { picture, word } }
            : new Column { Spacing = 12, Content = { picture, word } });
        IsOn = true;
    }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            _isOn = value;
            Paint = value ? Cap.Green : Cap.Steel;
            IsRaised = !value;
            (_on.IsActive, _off.IsActive) = (value, !value);
        }
    }
}
