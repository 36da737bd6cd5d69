using System.Numerics;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>One disco ball. The walls that it bounces off move along with the kart.</summary>
public sealed class AbilityDiscoBallItem(AbilityDiscoBall disco)
{
    /// <summary>If a ball bounces this many seconds before its end, it disappears at once.</summary>
    private const float ThresholdTime = 0.3f;
    private const float GrowTime = 0.15f;

    private readonly SweepAttack _sweep = new();
    private AbilityDiscoBallConfig _config = new();
    private Vector3 _lastRoadPosition;
    private Vector3 _direction;
    private float _timer, _flyTime;

    public bool IsFlying { get; private set; }

    /// <summary>The middle of the ball.</summary>
    public Vector3 Position { get; private set; }

    public Quaternion Rotation { get; private set; } = Quaternion.Identity;

    public float Radius => _config.Radius;

    /// <summary>The ball's scale, 0 to 1: it grows at the beginning and shrinks at the end.</summary>
    public float Size => Ease.InOutSine.Apply(Maths.Clamp01(Math.Min(_timer, _flyTime - _timer) / GrowTime));

    public void Reset() => IsFlying = false;

    public void Launch()
    {
        _config = disco.Config;
        (IsFlying, _timer, _flyTime) = (true, 0, disco.Modifiers.GetActivityTime(_config.FlyTime));
        SectorPlayerData player = disco.LevelModule.PlayerData;
        float aside = Chance.Range(-_config.SpreadAngle, _config.SpreadAngle);
        _direction = (player.Rotation * Maths.AngleAxis(aside, Maths.Up)).Rotate(Maths.Forward).Normalized();
        _lastRoadPosition = player.Position;
        Position = disco.Kart.Transform.Position;
        _sweep.Begin(Position);
        disco.Voices.Play(AudioType.AbilityDiscoBallLaunch);
    }

    public void SimulateUpdate(float dt)
    {
        _timer += dt;
        float remaining = _flyTime - _timer;
        bool isBouncing = Bounce();
        if (isBouncing)
            disco.Voices.Play(AudioType.AbilityDiscoBallBounce);
        if (remaining <= (isBouncing ? ThresholdTime : 0))
        {
            IsFlying = false;
            disco.ReleaseShot();
            return;
        }
        Roll(_config.RelativeSpeed * dt);
    }

    public void SimulateFixed(float dt) =>
        _sweep.Step(disco, Position, _config.Radius * _config.CollisionRadiusExtended, _config.Damage, _config.CollisionLifeTime, dt);

    /// <summary>Moves the ball by its own step, and by the kart's movement in the same direction.</summary>
    private void Roll(float step)
    {
        Vector3 road = disco.LevelModule.PlayerData.Position;
        float carried = Math.Max(0, Vector3.Dot(road - _lastRoadPosition, _direction));
        _lastRoadPosition = road;
        Position = disco.FindRoad(Position + _direction * (step + carried)).Position + Maths.Up * _config.Radius;
        if (_config.Radius > 0)
        {
            Quaternion roll = Maths.AngleAxis(step / _config.Radius * Maths.RadToDeg, Vector3.Cross(Maths.Up, _direction));
            Rotation = Quaternion.Normalize(roll * Rotation);
        }
    }

    private bool Bounce()
    {
        LevelModule level = disco.LevelModule;
        SectorPlayerData player = level.PlayerData;
        (Vector3 road, Quaternion rotation, float time) = level.GetClosestCombinedData(Position);
        Vector3 forward = rotation.Rotate(Maths.Forward).Normalized(), off = Position - road;
        if (new Vector2(off.X, off.Z).Length() > player.Width / 2)
        {
            float side = off.X * forward.Z - off.Z * forward.X > 0 ? 1 : -1;
            if (BounceOff(rotation.Rotate(Maths.Right) * side))
                return true;
        }
        if (time <= player.SectorTime)
            return BounceOff(-forward);
        return time >= level.TimePlusDistance(player.SectorTime, _config.MaxDistance) && BounceOff(forward);
    }

    /// <summary>Reverses the ball's movement if it is moving towards the wall.</summary>
    /// <param name="outward">The direction from the road towards the wall.</param>
    private bool BounceOff(Vector3 outward)
    {
        float speed = Vector3.Dot(_direction, outward);
        if (speed <= 0)
            return false;
        _direction = (_direction - outward * (2 * speed)).Normalized();
        return true;
    }
}
