using System.Numerics;
using Engine;

namespace Game.Client.Vehicle;

/// <summary>Calculations with angles and thresholds for driving.</summary>
public static class VehicleMath
{
    private const int Turn = 360;

    /// <summary>The same angle, brought into the range [minValue, minValue + 360).</summary>
    public static float AngleNormalize(float angle, float minValue)
    {
        if (angle < minValue)
            return angle + ((int)(minValue - angle) / Turn + 1) * Turn;
        float max = minValue + Turn;
        return angle >= max ? angle - ((int)(angle - max) / Turn + 1) * Turn : angle;
    }

    /// <summary>The shortest turn from one angle to another, in the range [-180, 180].</summary>
    public static float AngleDelta(float fromAngle, float toAngle)
    {
        float delta = AngleNormalize(toAngle, -180) - AngleNormalize(fromAngle, -180);
        return delta > 180 ? delta - Turn : delta < -180 ? delta + Turn : delta;
    }

    /// <summary>The target itself, or 0 if it is not larger than the value.</summary>
    public static float Threshold(float target, float value) => Math.Abs(target) > value ? target : 0;

    /// <summary>An acceleration as a part of the full one, 0 to 1, regardless of its direction.</summary>
    public static float Share(float acceleration, float full) => full == 0 ? 0 : Maths.Clamp01(Math.Abs(acceleration) / full);

    /// <summary>Moves a vehicle's body part of the way towards these angles, in degrees.</summary>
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
