using System.Globalization;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Shows a number in a label and only changes the text when the number changes.</summary>
public sealed class LabelValueIntChanger
{
    private readonly Label _label;
    private readonly string _mask;
    private int _value;

    /// <param name="mask">The text around the number, with {0} in its place.</param>
    public LabelValueIntChanger(Label label, int defaultValue, string mask = "{0}")
    {
        (_label, _value, _mask) = (label, defaultValue, mask);
        UpdateText();
    }

    public event Action<int>? OnChange;

    public void UpdateText()
    {
        _label.Text = string.Format(CultureInfo.InvariantCulture, _mask, _value);
        OnChange?.Invoke(_value);
    }

    /// <returns>False when the label already showed this number.</returns>
    public bool Set(int newValue)
    {
        if (newValue == _value)
            return false;
        _value = newValue;
        UpdateText();
        return true;
    }
}
