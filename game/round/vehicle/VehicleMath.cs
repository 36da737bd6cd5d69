using System.Numerics;
using Engine;

namespace Game.Client.Vehicle;

/// <summary>Angles and thresholds of driving.</summary>
public static class VehicleMath
{
    private const int Turn = 360;

    /// <summary>The same angle in [minValue, minValue + 360).</summary>
    public static float AngleNormalize(float angle, float minValue)
    {
        if (angle < minValue)
            return angle + ((int)(minValue - angle) / Turn + 1) * Turn;
        float max = minValue + Turn;
        return angle >= max ? angle - ((int)(angle - max) / Turn + 1) * Turn : angle;
    }

    /// <summary>The short way round, in [-180, 180].</summary>
    public static float AngleDelta(float fromAngle, float toAngle)
    {
        float delta = AngleNormalize(toAngle, -180) - AngleNormalize(fromAngle, -180);
        return delta > 180 ? delta - Turn : delta < -180 ? delta + Turn : delta;
    }

    /// <summary>What is no more than the value counts as nothing.</summary>
    public static float Threshold(float target, float value) => Math.Abs(target) > value ? target : 0;

    /// <summary>How much of the full acceleration it is, 0 to 1, whichever way it points.</summary>
    public static float Share(float acceleration, float full) => full == 0 ? 0 : Maths.Clamp01(Math.Abs(acceleration) / full);

    /// <summary>Moves the body some of the way to these angles, in degrees.</summary>
    public static void Lean(Transform body, float pitch, float roll, float t)
    {
        Vector3 now = body.LocalEuler;
        body.LocalEuler = new Vector3(
            Maths.Lerp(AngleNormalize(now.X, -180), pitch, t), now.Y, Maths.Lerp(AngleNormalize(now.Z, -180), roll, t));
    }

    public static float Validate(float target) => float.IsNaN(target) ? 0 : target;

    public static bool IsZero(float target) => Math.Abs(target) <= float.Epsilon;

    public static float Clamp01(float target) => Maths.Clamp01(target);
}
