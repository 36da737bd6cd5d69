namespace Game.Client.Round;

/// <summary>A number to which many contribute. Each has one contribution; a new one takes the place of the last.</summary>
public sealed class Modifier
{
    private readonly float _baseValue;
    private readonly Dictionary<object, float> _modifiers = new(ReferenceEqualityComparer.Instance);

    public Modifier(float value) => _baseValue = Value = value;

    public float Value { get; private set; }

    /// <summary>0 withdraws what the origin has given.</summary>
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
