using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// For machines without a graphics card: while they miss sixty pictures a second, less is drawn of what is least seen. First
/// the far things and fine lines go, and they come back when there is time to spare. It starts with the cheapest picture: a
/// machine that can do better shows so within a second.
/// </summary>
internal static class AdaptiveQuality
{
    /// <summary>It looks back on so many pictures at a time; one that takes long now and then is no reason.</summary>
    private const int Look = 10, TooManyLate = 4, MostlyQuick = 9;
    private const int Steps = 4, Patience = 12;
    private const double Late = 1 / 56.0, Quick = 1 / 60.0 - 0.005;

    private static int _step = Steps, _pictures, _late, _quick, _quickLooks;
    private static bool _isTried;
    private static DrawingQuality? _wished, _affordable;

    /// <summary>Called once a picture.</summary>
    /// <param name="seconds">What its whole frame took, without waiting for its turn.</param>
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
