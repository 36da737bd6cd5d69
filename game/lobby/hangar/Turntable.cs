using System.Numerics;
using Engine;

namespace Game.Client.Lobby;

/// <summary>
/// Goes slowly round, and lingers where a vehicle looks best. A finger can turn it; then it runs on for a while, comes to rest on
/// a good side, and leaves time to look.
/// </summary>
public sealed class Turntable : Component
{
    private const float RoundTime = 40, FrontAngle = 36, Lingering = 0.75f;

    /// <summary>How fast a push is spent, per second, and the degrees between the sides on which it ends.</summary>
    private const float Friction = 2.2f, Side = 45;

    /// <summary>Degrees a second. Who moves it more slowly means the very spot.</summary>
    private const float LeastPush = 60, MostPush = 1200;

    /// <summary>Seconds that it stays where it was left, and until it is under way again.</summary>
    private const float RestTime = 5, StartTime = 3;

    /// <summary>How quickly the push follows the finger, per second.</summary>
    private const float Grip = 25;

    private bool _isHeld;
    private float _push;
    private float _angleBefore;
    private float _sinceHeld = float.PositiveInfinity;

    /// <summary>Degrees about up.</summary>
    public float Angle { get; set; } = FrontAngle;

    public void Hold() => (_isHeld, _push, _angleBefore) = (true, 0, Angle);

    public void LetGo()
    {
        if (!_isHeld)
            return;
        (_isHeld, _sinceHeld) = (false, 0);
        if (Math.Abs(_push) < LeastPush)
        {
            _push = 0;
            return;
        }
        _push = Math.Clamp(_push, -MostPush, MostPush);
        float end = FrontAngle + MathF.Round((Angle + _push / Friction - FrontAngle) / Side) * Side;
        _push = (end - Angle) * Friction;
    }

    protected override void OnCreated() => Turn();

    protected override void OnUpdated()
    {
        if (Time.Delta <= 0)
            return;
        if (_isHeld)
        {
            _push = Maths.Lerp((Angle - _angleBefore) / Time.Delta, _push, MathF.Exp(-Grip * Time.Delta));
            _angleBefore = Angle;
        }
        else
        {
            _sinceHeld += Time.Delta;
            float left = _push * MathF.Exp(-Friction * Time.Delta);
            Angle += (_push - left) / Friction + OwnSpeed() * Maths.Clamp01((_sinceHeld - RestTime) / StartTime) * Time.Delta;
            _push = left;
        }
        Turn();
    }

    /// <summary>Slowest where the vehicle shows its best side; a whole round still takes its time.</summary>
    private float OwnSpeed() =>
        360 / RoundTime / MathF.Sqrt(1 - Lingering * Lingering) * (1 - Lingering * MathF.Cos((Angle - FrontAngle) * Maths.DegToRad));

    private void Turn() => Transform.LocalEuler = new Vector3(0, Angle, 0);
}
