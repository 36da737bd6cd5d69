using System.Numerics;
using Engine;

namespace Game.Client.Lobby;

/// <summary>
/// Slowly rotates the vehicle in the hangar, slower where it looks best. The player can turn it with a finger; it then runs on,
/// stops at a good angle, and stays there for a while.
/// </summary>
public sealed class Turntable : Component
{
    private const float RoundTime = 40, FrontAngle = 36, Lingering = 0.75f;

    /// <summary>How fast a push slows down, per second, and the degrees between the angles at which it can stop.</summary>
    private const float Friction = 2.2f, Side = 45;

    /// <summary>
    /// The least and the greatest speed of a push in degrees per second. If the finger was slower, the table stops where it is.
    /// </summary>
    private const float LeastPush = 60, MostPush = 1200;

    /// <summary>Seconds for which the table stands still after the player has turned it, and seconds to get up to speed again.</summary>
    private const float RestTime = 5, StartTime = 3;

    /// <summary>How fast the measured speed follows the finger, per second.</summary>
    private const float Grip = 25;

    private bool _isHeld;
    private float _push;
    private float _angleBefore;
    private float _sinceHeld = float.PositiveInfinity;

    /// <summary>Degrees about the upright axis.</summary>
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

    /// <summary>The speed of the rotation without the player: slowest where the vehicle shows its best side.</summary>
    private float OwnSpeed() =>
        360 / RoundTime / MathF.Sqrt(1 - Lingering * Lingering) * (1 - Lingering * MathF.Cos((Angle - FrontAngle) * Maths.DegToRad));

    private void Turn() => Transform.LocalEuler = new Vector3(0, Angle, 0);
}
