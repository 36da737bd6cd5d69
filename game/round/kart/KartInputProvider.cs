/*
 * Builds the input that KartMovement steers by, from the player's sector of the road and the
 * steering position of InputModule. UpdateInput computes a target beside the road's centre line
 * twice, at the present sector position and at the future one. Only the sideways offset of the
 * future target is smoothed, so the kart changes lanes gradually while the target keeps up with
 * the road.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Turns the player's steering into the point of the road that the kart drives to.</summary>
public sealed class KartInputProvider : IKartInputProvider
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly InputModule _inputModule = null!;
    private readonly KartBehaviour _kartBehaviour;
    private bool _isCruiseControl;
    private bool _isRoundEnd;
    /// <summary>
    /// Kept between calls, because the smoothed offset continues from its last value.
    /// </summary>
    private KartMovementInput _input;

    public KartInputProvider(KartBehaviour kartBehaviour, IClientContext context)
    {
        context.Fill(this);
        _kartBehaviour = kartBehaviour;
    }

    public KartMovementInput KartMovementInput => _input;

    /// <summary>1 for a place to the right, -1 for one to the left.</summary>
    public static float AsSide(float factor) => factor > 0 ? 1 : -1;

    public void SetCruiseControl(bool value) => _isCruiseControl = value;

    /// <summary>From now on the kart drives to the finish by itself.</summary>
    public void ToggleRoundEnd() => _isRoundEnd = true;

    public KartMovementInput UpdateInput(float dt)
    {
        SectorPlayerData road = _levelModule.PlayerData;
        float center = _inputModule.SteeringCenter;
        // The side is in this turn and the distance in Math.Abs(offset). With a width of 10 and a
        // center of -0.5 the offset is -2.5, which places the target 2.5 to the left.
        Quaternion aside = Maths.AngleAxis(AsSide(center) * 90, Maths.Up);
        Vector3 direction = road.Rotation.Rotate(Maths.Forward).Normalized();
        Vector3 directionFuture = road.RotationFuture.Rotate(Maths.Forward).Normalized();
        float offset = road.Width * center * 0.5f;
        Vector3 targetFuture = aside.Rotate(directionFuture).Normalized() * Math.Abs(offset);

        _input.IsStrafing = _inputModule.IsStrafing;
        _input.Acceleration = _isRoundEnd || _isCruiseControl || _inputModule.IsPressed ? 1 : 0;
        _input.TargetPosition = road.Position + aside.Rotate(direction).Normalized() * Math.Abs(offset);
        _input.TargetAbsolutePositionFuture = road.PositionFuture + targetFuture;
        // The offset moves by at most the change speed times dt: at a speed of 6, a frame of 1/60
        // s shifts it by 0.1.
        _input.SmoothedOffsetFuture = Maths.MoveTowards(
            _input.SmoothedOffsetFuture, targetFuture, _kartBehaviour.KartSettings.InputFutureChangeSpeed * dt);
        _input.TargetSmoothedPositionFuture = road.PositionFuture + _input.SmoothedOffsetFuture;
        _input.SectorPosition = road.Position;
        _input.SectorPositionFuture = road.PositionFuture;
        _input.SectorDirection = direction;
        _input.SectorDirectionFuture = directionFuture;
        _input.PlayerOffset = road.Offset * AsSide(road.OffsetSide);
        _input.TargetOffset = offset;
        return _input;
    }
}
