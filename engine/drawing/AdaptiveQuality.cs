using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// For machines without a graphics card: while pictures come more slowly than thirty a second, less is drawn of what is least
/// seen. First the far things and fine lines go, and they come back when there is time to spare. It starts with the cheapest
/// picture: a machine that can do better shows so within a second.
/// </summary>
internal static class AdaptiveQuality
{
    private const int Steps = 4, Look = 10, Patience = 12;
    private const double Slow = 1 / 31.0, Fast = 1 / 50.0;

    private static int _step = Steps, _frames, _fastLooks;
    private static bool _isTried;
    private static double _since;
    private static DrawingQuality? _wished, _affordable;

    /// <summary>What was drawn until now, or was not, tells nothing.</summary>
    public static void Restart(double now) => (_since, _frames) = (now, 0);

    /// <summary>Called once a picture.</summary>
    public static void Note(double now)
    {
        if (++_frames < Look)
            return;
        double frame = (now - _since) / _frames;
        Restart(now);
        _isTried |= frame > Slow;
        _fastLooks = frame < Fast ? _fastLooks + 1 : 0;
        // A whole second and more was no drawing, but a loading scene.
        int step = frame is > Slow and < 1 ? _step + 1 : !_isTried || _fastLooks > Patience ? _step - 1 : _step;
        step = Math.Clamp(step, 0, Steps);
        if (step == _step)
            return;
        (_step, _fastLooks, _wished) = (step, 0, null);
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
