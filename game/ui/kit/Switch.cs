using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A large key with an icon that says ON or OFF: on sits low and lit.</summary>
public sealed class Switch : CapButton
{
    private readonly Recess _word;
    private bool _isOn;

    public Switch(string icon, float width = 351, float height = 329)
        : base("", Cap.Steel, new CapSize(height, 60, 14, Letters.Row, 140, 20))
    {
        Name = icon;
        Width = width;
        // On a low key the word stands beside the icon.
        bool isLow = height < width / 2;
        _word = new Recess("ON", new LetterStyle(Font.Black, 56, Theme.Gain)) { Width = isLow ? 200 : width * 0.6f, Height = isLow ? 90 : 80 };
        Picture picture = new(icon, isLow ? 126 : 154);
        Content.Add(isLow ? new Row { Spacing = 40, Content = { picture, _word } } : new Column { Spacing = 12, Content = { picture, _word } });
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
            _word.Text = value ? "ON" : "OFF";
            _word.Caption.Color = value ? Theme.Gain : Color.Hex("a9bcc4");
        }
    }
}
