using Core.Util;
using Engine;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A bar with a number. The number's text is only made anew when it changes.</summary>
public sealed class FillWidget : Component
{
    private int _lastValue = -1;

    private Bar Bar => (Bar)Object;

    public void Set(int current, int max)
    {
        if (current == _lastValue)
            return;
        _lastValue = current;
        Bar.Value = max > 0 ? current / (float)max : 0;
        Bar.Text = current.ToText();
    }

    /// <summary>Changes the bar but not its number.</summary>
    public void Set(float factor)
    {
        Bar.Value = factor;
        _lastValue = -1;
    }
}
