namespace Engine.Drawing;

/// <summary>
/// A number that changes during a particle's life. Given as points of (part of the life, value) in ascending order, with straight
/// lines between.
/// </summary>
public readonly struct Curve
{
    private readonly (float At, float Value)[]? _points;

    public Curve(params (float At, float Value)[] points) => _points = points;

    public static implicit operator Curve(float value) => new((0, value));

    public static implicit operator Curve((float From, float To) line) => new((0, line.From), (1, line.To));

    public float this[float at]
    {
        get
        {
            if (_points is not { Length: > 0 } points)
                return 0;
            for (int i = 1; i < points.Length; i++)
            {
                if (at < points[i].At)
                {
                    (float from, float first) = points[i - 1];
                    return first + (points[i].Value - first) * Maths.Clamp01((at - from) / (points[i].At - from));
                }
            }
            return points[^1].Value;
        }
    }
}
