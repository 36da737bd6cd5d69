using System.Globalization;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Keeps a label in step with a number.</summary>
public sealed class LabelValueIntChanger
{
    private readonly Label _label;
    private readonly string _mask;
    private int _value;

    /// <param name="mask">Where the number stands in a text, as {0}.</param>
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

    /// <returns>False when it was that number already.</returns>
    public bool Set(int newValue)
    {
        if (newValue == _value)
            return false;
        _value = newValue;
        UpdateText();
        return true;
    }
}
