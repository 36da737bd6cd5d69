namespace Game.Client.Round;

/// <summary>
/// A number that several origins add to, such as talents and equipment. Each origin has one contribution; a new one replaces the
/// last.
/// </summary>
public sealed class Modifier
{
    private readonly float _baseValue;
    private readonly Dictionary<object, float> _modifiers = new(ReferenceEqualityComparer.Instance);

    public Modifier(float value) => _baseValue = Value = value;

    public float Value { get; private set; }

    /// <summary>Sets what the origin contributes; 0 removes it.</summary>
    public void Add(float value, object origin)
    {
        if (value == 0)
        {
            Reset(origin);
            return;
        }
        _modifiers[origin] = value;
        Recalculate();
    }

    public void Reset(object origin)
    {
        if (_modifiers.Remove(origin))
            Recalculate();
    }

    private void Recalculate()
    {
        Value = _baseValue;
        foreach (float value in _modifiers.Values)
            Value += value;
    }
}
