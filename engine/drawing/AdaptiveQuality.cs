using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Chooses the drawing quality on machines without a graphics card: lower while they draw fewer than sixty frames per second, higher
/// while there is time to spare.
/// </summary>
/// <param name="step">The first of the steps; on a fast machine it rises within a second.</param>
internal sealed class AdaptiveQuality(int step = 0)
{
    /// <summary>
    /// How many frames are judged together, and how many of them must be slow or fast to change the quality. A single slow frame
    /// has no effect.
    /// </summary>
    private const int Look = 10, TooManyLate = 4, MostlyQuick = 9;

    /// <summary>How many quick looks it takes to rise again after it was too slow once.</summary>
    private const int Patience = 12;
    private const double Late = 1 / 56.0, Quick = 1 / 60.0 - 0.005;

    /// <summary>
    /// The sharpness, and how far small things are drawn. Above 1 several pixels are mixed into one, which smooths edges.
    /// </summary>
    private static readonly (float Scale, float Detail)[] Steps =
        [(0.5f, 0.4f), (0.6f, 0.5f), (0.7f, 0.6f), (0.85f, 0.8f), (1, 1), (1.2f, 1), (1.4f, 1)];

    /// <summary>The step at which nothing is left out.</summary>
    public const int Full = 4;

    private int _step = step, _pictures, _late, _quick, _quickLooks;
    private bool _isTried;
    private DrawingQuality? _wished, _affordable;

    /// <summary>Records the duration of one frame.</summary>
    /// <param name="seconds">The time for the whole frame, without waiting for the next one.</param>
    public void Note(double seconds)
    {
        _late += seconds > Late ? 1 : 0;
        _quick += seconds < Quick ? 1 : 0;
        if (++_pictures < Look)
            return;
        bool isLate = _late >= TooManyLate, isQuick = _quick >= MostlyQuick;
        (_pictures, _late, _quick) = (0, 0, 0);
        _isTried |= isLate;
        _quickLooks = isQuick ? _quickLooks + 1 : 0;
        int next = isLate ? _step - 1 : isQuick && (!_isTried || _quickLooks > Patience) ? _step + 1 : _step;
        next = Math.Clamp(next, 0, Steps.Length - 1);
        if (next == _step)
            return;
        (_step, _quickLooks, _wished) = (next, 0, null);
    }

    public DrawingQuality Afford(DrawingQuality wished)
    {
        if (_wished == wished)
            return _affordable!;
        (float scale, float detail) = Steps[_step];
        _affordable = wished with
        {
            Scale = wished.Scale * scale,
            ShadowMap = scale < 0.7f ? wished.ShadowMap * 2 / 3 : wished.ShadowMap,
            Detail = wished.Detail * detail,
        };
        _wished = wished;
        return _affordable;
    }
}
