using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Presets;
using Game.Client.Round.Level;

namespace Game.Client.Round.Enemy;

/// <summary>
/// Decides where an enemy on foot goes. It waits until the kart comes near; then it runs at the kart, along the road or in a
/// random direction, by a rule chosen for each life.
/// </summary>
public sealed class EnemyController : EnemyElement
{
    private const float BoundCheckNormalTime = 1;
    private const float BoundCheckCooldownTime = 3;

    /// <summary>Metres per second, gained each second.</summary>
    private const float Acceleration = 15;

    /// <summary>
    /// An enemy that runs to a point ahead of the kart switches to the kart itself when it is nearer than that lead divided by
    /// this.
    /// </summary>
    private const float HeroOffsetFactor = 1.1f;

    private const float RoadAngle = 22.5f;
    private const float BoundsFactor = 2.2f;

    /// <summary>Metres that enemies keep from the outer edge of the ground beside the road.</summary>
    private const float RimWidth = 0.5f;

    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;

    private readonly List<int> _moveRuleWeights = [0, 0, 0];
    private IClientContext? _context;
    private EnemyBehaviour _behaviour = null!;
    private PresetEnemyConfig _config = null!;
    private Vector3 _triggeredDirection;
    private MoveRule _moveRule;
    private float _speed;
    private float _lastAltitude;
    private float _timerBounds;
    private float _timerForceRotation;
    private bool _isHandling;
    private bool _isDirectionSetup;

    /// <summary>Where an enemy walks once it has noticed the kart.</summary>
    private enum MoveRule
    {
        None = -1,
        Hero,
        Forward,
        Random,
    }

    /// <summary>The enemy has noticed the kart.</summary>
    public bool IsTriggered { get; private set; }

    /// <summary>The direction in which the enemy looks, and walks once it has noticed the kart.</summary>
    public Vector3 Direction => _triggeredDirection;

    public override void Setup(IClientContext context, EnemyBehaviour behaviour)
    {
        if (_context != context)
            context.Fill(this);
        _context = context;
        _behaviour = behaviour;
        _config = behaviour.Config;
        _speed = Chance.Range(_config.SpeedMin, _config.SpeedMax);
        _timerBounds = BoundCheckNormalTime;
        _timerForceRotation = 0;
        _moveRuleWeights[(int)MoveRule.Hero] = _config.MoveRuleHeroWeight;
        _moveRuleWeights[(int)MoveRule.Forward] = _config.MoveRuleForwardWeight;
        _moveRuleWeights[(int)MoveRule.Random] = _config.MoveRuleRandomWeight;
        _moveRule = (MoveRule)WeightTool.GetRandomWeightedIndex(_moveRuleWeights);
        _triggeredDirection = Vector3.Zero;
        _isDirectionSetup = IsTriggered = false;
    }

    public void Stop() => _isHandling = false;

    public void Resume() => _isHandling = true;

    public override void Simulate(float dt)
    {
        if (dt == 0 || _behaviour.TransformTarget is not { } kart)
            return;
        IsTriggered |= _liveModule.IsStarted && Vector3.Distance(kart.Position, _behaviour.Transform.Position) <= _config.ReactionDistance;
        Rotate(kart, dt);
        if (IsTriggered && _moveRule != MoveRule.Hero)
            KeepToRoad(dt);
        SnapToRoad();
    }

    /// <summary>Called in each physics step, also for distant enemies: otherwise they would walk in jerks.</summary>
    public void Walk()
    {
        if (!_isHandling || !IsTriggered)
            return;
        RigidBody body = _behaviour.Rigidbody;
        body.AddAcceleration(_triggeredDirection * Acceleration);
        Vector3 velocity = body.Velocity;
        float speed = velocity.Length();
        if (speed > _speed)
            body.Velocity = velocity * (_speed / speed);
    }

    /// <summary>A random direction, at most this many degrees off the given one.</summary>
    public static Vector3 GetRandomDirection(Quaternion baseDirection, float maxAngleDegrees) =>
        (baseDirection * Maths.AngleAxis(Chance.Range(-maxAngleDegrees, maxAngleDegrees), Maths.Up)).Rotate(Maths.Forward).Normalized();

    /// <summary>Turns an enemy that leaves the road back towards its middle.</summary>
    public static Vector3 CalculateBounceDirection(Vector3 objectPosition, Vector3 currentDirection,
        Vector3 roadPosition, Quaternion roadDirection)
    {
        float side = Quaternion.Inverse(roadDirection).Rotate(objectPosition - roadPosition).X >= 0 ? -1 : 1;
        return (currentDirection + roadDirection.Rotate(Maths.Right * side).Normalized() * 0.5f).Normalized();
    }

    private void Rotate(Transform kart, float dt)
    {
        _timerForceRotation -= dt;
        if (!_isDirectionSetup)
        {
            _isDirectionSetup = true;
            _triggeredDirection = GetFirstDirection(kart);
        }
        if (!IsTriggered && _timerForceRotation > 0)
            return;
        _timerForceRotation = 1;
        if (_moveRule == MoveRule.Hero)
            _triggeredDirection = (GetAim(kart) - _behaviour.Transform.Position).Normalized();
    }

    private Vector3 GetFirstDirection(Transform kart)
    {
        Vector3 toKart = (kart.Position - _behaviour.Transform.Position).Normalized();
        return _moveRule switch
        {
            MoveRule.Hero => toKart,
            MoveRule.Forward => Maths.AngleAxis(Chance.Range(-RoadAngle, RoadAngle), Maths.Up)
                .Rotate(-_levelModule.GetClosestCombinedRotation(_behaviour.SpawnPosition).Rotate(Maths.Forward)),
            MoveRule.Random => Maths.AngleAxis(Chance.Range(-180f, 180f), Maths.Up).Rotate(toKart),
            _ => _triggeredDirection,
        };
    }

    /// <summary>The point the enemy runs to: a little ahead of the kart, and the kart itself when it is near.</summary>
    private Vector3 GetAim(Transform kart)
    {
        float offset = _config.MoveRuleHeroOffset;
        bool isFar = offset > 0 && HeroOffsetFactor * Vector3.Distance(kart.Position, _behaviour.Transform.Position) > offset;
        return isFar ? kart.Position + kart.Forward * offset : kart.Position;
    }

    private void KeepToRoad(float dt)
    {
        _timerBounds -= dt;
        if (_timerBounds > 0)
            return;
        _timerBounds = BoundCheckNormalTime;
        Vector3 position = _behaviour.Transform.Position;
        (Vector3 road, Quaternion rotation, _) = _levelModule.GetClosestCombinedData(position);
        if (Vector3.Distance(position, road) <= _levelModule.PlayerData.Width / BoundsFactor)
            return;
        _triggeredDirection = CalculateBounceDirection(position, _triggeredDirection, road, rotation);
        _timerBounds = BoundCheckCooldownTime;
    }

    private void SnapToRoad()
    {
        Vector3 position = _behaviour.Transform.Position;
        if (Math.Abs(_lastAltitude - position.Y) < Constants.EnemyRoadMagnetiseThreshold)
            return;
        _lastAltitude = position.Y;
        if (SectorRoadTool.GetRoadRaycast(position) is var road && road != Vector3.Zero)
            _behaviour.Transform.Position = road;
        else
            TurnBack(position);
    }

    /// <summary>Stops the enemy at the outer edge of the ground and turns it back.</summary>
    private void TurnBack(Vector3 position)
    {
        if (_levelModule.CurrentSector is not { } sector)
            return;
        Vector3 middle = _levelModule.GetClosestCombinedData(position).position;
        Vector3 outwards = ((position - middle) with { Y = 0 }).Normalized();
        _behaviour.Transform.Position = middle + outwards * (sector.RoadFullWidth - RimWidth);
        _triggeredDirection = -outwards;
    }
}
