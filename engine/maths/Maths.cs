using System.Numerics;

namespace Engine;

/// <summary>
/// Calculations with vectors, angles and rotations. The world is left-handed: x right, y up, z forward. Units are metres and
/// degrees; a turn by +90° about up goes from forward to right.
/// </summary>
public static class Maths
{
    public const float DegToRad = MathF.PI / 180;
    public const float RadToDeg = 180 / MathF.PI;

    private const float NormalizeLimit = 1e-5f;

    public static readonly Vector3 Up = Vector3.UnitY;
    public static readonly Vector3 Forward = Vector3.UnitZ;
    public static readonly Vector3 Right = Vector3.UnitX;

    /// <summary>The direction with length 1; zero if the vector is almost zero.</summary>
    public static Vector3 Normalized(this Vector3 v)
    {
        float length = v.Length();
        return length > NormalizeLimit ? v / length : Vector3.Zero;
    }

    public static Vector2 Normalized(this Vector2 v)
    {
        float length = v.Length();
        return length > NormalizeLimit ? v / length : Vector2.Zero;
    }

    public static bool IsFinite(this Vector3 v) => float.IsFinite(v.X) && float.IsFinite(v.Y) && float.IsFinite(v.Z);

    public static bool Approximately(Vector3 a, Vector3 b) => (a - b).LengthSquared() < 9.99999944e-11f;

    /// <summary>Limits a value to the range 0 to 1; 0 for NaN.</summary>
    public static float Clamp01(float value) => value > 1 ? 1 : value > 0 ? value : 0;

    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);

    public static float LerpFree(float a, float b, float t) => a + (b - a) * t;

    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => a + (b - a) * Clamp01(t);

    /// <summary>The position of a value between a and b, 0 to 1; 0 if they are equal.</summary>
    public static float InverseLerp(float a, float b, float value) => a == b ? 0 : Clamp01((value - a) / (b - a));

    public static float MoveTowards(float current, float target, float maxStep) =>
        Math.Abs(target - current) <= maxStep ? target : current + Math.Sign(target - current) * maxStep;

    public static Vector3 MoveTowards(Vector3 current, Vector3 target, float maxStep)
    {
        Vector3 gap = target - current;
        float distance = gap.Length();
        return distance <= maxStep || distance == 0 ? target : current + gap / distance * maxStep;
    }

    /// <summary>The same angle in the range (-180, 180].</summary>
    public static float WrapAngle(float degrees)
    {
        degrees = Repeat(degrees, 360);
        return degrees > 180 ? degrees - 360 : degrees;
    }

    public static float DeltaAngle(float from, float to) => WrapAngle(to - from);

    public static float LerpAngle(float a, float b, float t) => a + DeltaAngle(a, b) * Clamp01(t);

    public static float Repeat(float value, float length) => Math.Clamp(value - MathF.Floor(value / length) * length, 0, length);

    /// <summary>The angle between two directions in degrees, 0 to 180; 0 if one of them is zero.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        float lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * RadToDeg;
    }

    /// <summary>The angle from a to b about an axis; about up it is positive to the right.</summary>
    public static float SignedAngle(Vector3 a, Vector3 b, Vector3 axis) =>
        Vector3.Dot(axis, Vector3.Cross(a, b)) < 0 ? -Angle(a, b) : Angle(a, b);

    /// <summary>The angle between two rotations in degrees; 0 if they are almost equal.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        float dot = Math.Min(Math.Abs(Quaternion.Dot(a, b)), 1);
        return dot > 0.999999f ? 0 : MathF.Acos(dot) * 2 * RadToDeg;
    }

    public static Vector3 Project(Vector3 v, Vector3 on)
    {
        float square = on.LengthSquared();
        return square < 1e-15f ? Vector3.Zero : on * (Vector3.Dot(v, on) / square);
    }

    public static Vector3 ProjectOnPlane(Vector3 v, Vector3 normal) => v - Project(v, normal);

    public static Vector3 Rotate(this Quaternion rotation, Vector3 v) => Vector3.Transform(v, rotation);

    public static Quaternion AngleAxis(float degrees, Vector3 axis)
    {
        Vector3 unit = axis.Normalized();
        return unit == Vector3.Zero ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(unit, degrees * DegToRad);
    }

    /// <summary>A rotation from angles in degrees, applied in the order z, x, y.</summary>
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y * DegToRad, x * DegToRad, z * DegToRad);

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>The three angles of a rotation, each in the range [0, 360).</summary>
    public static Vector3 ToEuler(this Quaternion q)
    {
        q = Quaternion.Normalize(q);
        float sinPitch = 2 * (q.W * q.X - q.Y * q.Z), pitch, yaw, roll;
        if (Math.Abs(sinPitch) > 0.99999f)
        {
            // When looking straight up or down, y and z rotate about the same axis, so only y is used.
            pitch = MathF.CopySign(MathF.PI / 2, sinPitch);
            yaw = 2 * MathF.Atan2(q.Y, q.W);
            roll = 0;
        }
        else
        {
            pitch = MathF.Asin(sinPitch);
            yaw = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            roll = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Positive(pitch), Positive(yaw), Positive(roll));

        static float Positive(float radians)
        {
            float degrees = radians * RadToDeg;
            if (degrees < 0)
                degrees += 360;
            return degrees >= 360 ? 0 : degrees;
        }
    }

    /// <summary>
    /// The rotation that turns forward into the direction, with its upper side as near to <paramref name="up"/> as possible.
    /// </summary>
    public static Quaternion LookRotation(Vector3 direction, Vector3 up)
    {
        Vector3 z = direction.Normalized();
        if (z == Vector3.Zero)
            return Quaternion.Identity;
        Vector3 x = Vector3.Cross(up, z).Normalized();
        if (x == Vector3.Zero)
            x = Vector3.Cross(Math.Abs(z.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ, z).Normalized();
        Vector3 y = Vector3.Cross(z, x);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)));
    }

    /// <summary>The shortest rotation from one direction to another.</summary>
    public static Quaternion Turn(Vector3 from, Vector3 to)
    {
        Vector3 axis = Vector3.Cross(from.Normalized(), to.Normalized()).Normalized();
        // For opposite directions any axis at a right angle will do.
        if (axis == Vector3.Zero)
            axis = Vector3.Cross(Math.Abs(from.Normalized().Y) < 0.9f ? Up : Forward, from);
        return AngleAxis(Angle(from, to), axis);
    }

    public static Quaternion LookRotation(Vector3 direction) => LookRotation(direction, Vector3.UnitY);

    /// <summary>Moves a value smoothly towards its target without overshooting. Pass the same velocity variable in each call.</summary>
    public static float SmoothDamp(float current, float target, ref float velocity, float time, float delta)
    {
        if (delta <= 0)
            return current;
        float omega = 2 / Math.Max(0.0001f, time), x = omega * delta;
        float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        float gap = current - target, step = (velocity + omega * gap) * delta;
        velocity = (velocity - omega * step) * decay;
        float result = target + (gap + step) * decay;
        if (target > current == result > target)
        {
            result = target;
            velocity = 0;
        }
        return result;
    }

    public static Vector3 SmoothDamp(Vector3 current, Vector3 target, ref Vector3 velocity, float time, float delta)
    {
        if (delta <= 0)
            return current;
        float omega = 2 / Math.Max(0.0001f, time), x = omega * delta;
        float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        Vector3 gap = current - target, step = (velocity + omega * gap) * delta;
        velocity = (velocity - omega * step) * decay;
        Vector3 result = target + (gap + step) * decay;
        if (Vector3.Dot(target - current, result - target) > 0)
        {
            result = target;
            velocity = Vector3.Zero;
        }
        return result;
    }
}
