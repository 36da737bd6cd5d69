using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Lowers the drawing quality on machines without a graphics card while they draw fewer than sixty frames per second, and raises
/// it again when there is time. Distant things and fine lines go first. It begins with the lowest quality, which a fast machine
/// leaves within a second.
/// </summary>
internal static class AdaptiveQuality
{
    /// <summary>
    /// How many frames are judged together, and how many of them must be slow or fast to change the quality. A single slow frame
    /// has no effect.
    /// </summary>
    private const int Look = 10, TooManyLate = 4, MostlyQuick = 9;
    private const int Steps = 4, Patience = 12;
    private const double Late = 1 / 56.0, Quick = 1 / 60.0 - 0.005;

    private static int _step = Steps, _pictures, _late, _quick, _quickLooks;
    private static bool _isTried;
    private static DrawingQuality? _wished, _affordable;

    /// <summary>Records the duration of one frame.</summary>
    /// <param name="seconds">The time for the whole frame, without waiting for the next one.</param>
    public static void Note(double seconds)
    {
        _late += seconds > Late ? 1 : 0;
        _quick += seconds < Quick ? 1 : 0;
        if (++_pictures < Look)
            return;
        bool isLate = _late >= TooManyLate, isQuick = _quick >= MostlyQuick;
        (_pictures, _late, _quick) = (0, 0, 0);
        _isTried |= isLate;
        _quickLooks = isQuick ? _quickLooks + 1 : 0;
        int step = isLate ? _step + 1 : isQuick && (!_isTried || _quickLooks > Patience) ? _step - 1 : _step;
        step = Math.Clamp(step, 0, Steps);
        if (step == _step)
            return;
        (_step, _quickLooks, _wished) = (step, 0, null);
    }

    public static DrawingQuality Afford(DrawingQuality wished)
    {
        if (_wished == wished)
            return _affordable!;
        float part = _step / (float)Steps;
        _affordable = wished with
        {
            Scale = Vector2.Min(wished.Scale, new Vector2(1 - 0.5f * part)),
            ShadowMap = part > 0.5f ? wished.ShadowMap * 2 / 3 : wished.ShadowMap,
            Detail = wished.Detail * (1 - 0.6f * part),
        };
        _wished = wished;
        return _affordable;
    }
}
