using Engine;
using Engine.UI;

namespace Game.Client.Vehicle.Development;

/// <summary>A slider with a range of its own that shows its value and remembers whether the player has moved it.</summary>
public sealed class CustomizeSlider : Component
{
    public Slider Slider { get; set; } = null!;

    public Label TextValue { get; set; } = null!;

    public (float Min, float Max) Range { get; set; } = (0, 1);

    /// <summary>Whether the player has moved the slider since the value was last read.</summary>
    public bool IsChanged { get; private set; }

    private float Value => MathF.Round(Maths.Lerp(Range.Min, Range.Max, Slider.Value), 1);

    public void Set(float value)
    {
        Slider.Value = Maths.InverseLerp(Range.Min, Range.Max, value);
        IsChanged = false;
    }

    public float Get()
    {
        IsChanged = false;
        return Value;
    }

    protected override void OnCreated() => Slider.Changed += OnValueChanged;

    protected override void OnUpdated() => TextValue.Text = $"{Value}";

    private void OnValueChanged(float value) => IsChanged = true;
}
