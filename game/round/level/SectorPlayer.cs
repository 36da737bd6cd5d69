/*
 * Turns a kart's world position into its place on one sector's road and into the samples ahead of
 * it. UpdatePlayer stores the position and speed, tests whether the kart is in the sector and, if
 * so or when forced, has Calculate refill the shared data. Calculate also remembers the path time,
 * from which UpdateLastTime and Rewind can restore a place without a live position. The camera's
 * values go into the caller's struct and leave that state alone.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>Follows the kart along one sector, during one use of it.</summary>
public sealed class SectorPlayer
{
    /// <summary>How far ahead, as a share of the path, the point lies that gives the road's direction.</summary>
    private const float Ahead = 0.01f;

    [FromContext] private readonly SettingsModule _settingsModule = null!;
    private readonly SectorBehaviour _origin;
    private readonly KartSettings _settings;
    private Vector3 _lastPlayerPosition;
    private float _lastPlayerSpeed;
    private float _lastCombinedTime;
    private SectorPlayerData _data;

    public SectorPlayer(SectorBehaviour behaviour, RoundContext context)
    {
        // Has to come before the settings are read, since it fills the module field they come
        // from.
        context.Fill(this);
        _origin = behaviour;
        _settings = _settingsModule.KartSettings;
        Path = new SectorPath(behaviour);
        _data.Index = behaviour.Index;
    }

    /// <summary>
    /// Refers to the live struct, so a held reference shows later updates; copy it to keep a
    /// snapshot.
    /// </summary>
    public ref readonly SectorPlayerData Data => ref _data;

    public SectorPath Path { get; }

    public SectorBehaviour? Next => Path.Next;

    public void SetNext(SectorBehaviour nextBehaviour)
    {
        Path.SetNext(nextBehaviour);
        // Points past the end of the own path depend on the next one, so they are worked out again
        // from the last known position.
        UpdatePlayer(_lastPlayerPosition, _lastPlayerSpeed, false);
    }

    /// <summary>True when the kart is inside this sector. Its place on the path is updated only then, or when forced.</summary>
    public bool UpdatePlayer(Vector3 position, float speed, bool force)
    {
        _lastPlayerPosition = position;
        _lastPlayerSpeed = speed;
        // The minimum keeps the point ahead of a slow or standing kart: with a minimum of 10 and a
        // factor of 0.5, speed 40 gives 20 metres and speed 4 gives 10.
        _data.FutureDistance = Math.Max(_settings.InputRoadFutureMin, _settings.InputRoadFutureVelocityFactor * speed);
        _data.IsInSector = _origin.IsInSector(position);
        if (_data.IsInSector || force)
            Calculate(position, Path, ref _data);
        return _data.IsInSector;
    }

    /// <summary>Updates the data as if the kart stood where it was last seen.</summary>
    public void UpdateLastTime()
    {
        UpdatePlayer(Path.GetPositionCombined(_lastCombinedTime), 0, true);
        // The forced update tests a point on the road, not the kart, so its answer is discarded.
        _data.IsInSector = false;
    }

    public void Rewind()
    {
        _lastCombinedTime += Constants.SectorRewindTime;
        UpdateLastTime();
    }

    public void UpdateCamera(Vector3 position, float timeMin, float timeMax, ref CameraInputData cameraInputData) =>
        CalculateCamera(position, timeMin, timeMax, Path, ref cameraInputData);

    public void Calculate(Vector3 playerPosition, SectorPath path, ref SectorPlayerData data)
    {
        Vector3 closest = path.GetClosestPointOnPath(playerPosition);
        float time = path.GetClosestTimeOnPath(closest);
        // Metres become a share of the own path: at 0.9 of a 200 metre sector, 40 metres ahead
        // gives 1.1, read as a tenth of the next path.
        float future = time + data.FutureDistance / path.GetLenght();
        data.Position = path.GetPositionCombined(time + Ahead);
        data.Rotation = path.GetRotationCombined(time + Ahead);
        data.PositionFuture = path.GetPositionCombined(future);
        data.RotationFuture = path.GetRotationCombined(future);
        data.SectorTime = time;
        data.SectorDistance = path.GetLenght() * time;
        data.Offset = Vector2.Distance(playerPosition.Flat(), closest.Flat());
        // Needs the position ahead assigned above, as it gives the line its direction.
        data.OffsetSide = GetSide(playerPosition, closest, data.Position);
        data.Width = _origin.RoadMoveWidth;
        _lastCombinedTime = time;
    }

    public void CalculateCamera(Vector3 playerPosition, float min, float max, SectorPath path, ref CameraInputData data)
    {
        // Unlike Calculate, this moves on to the next path once its start is passed; min and max
        // are shares of a path, not metres.
        float time = path.GetCombinedTime(playerPosition);
        Vector3 center = path.GetPositionCombined(time);
        Vector3 curveMin = path.GetPositionCombined(time + min), curveMax = path.GetPositionCombined(time + max);
        data.RoadWidth = _origin.RoadMoveWidth;
        data.PlayerPosition = playerPosition;
        data.Position = center;
        data.Rotation = path.GetRotationCombined(time);
        data.FutureCurvePositionMin = curveMin;
        data.FutureCurvePositionMax = curveMax;
        data.FutureCurveDirectionMin = curveMin - center;
        data.FutureCurveDirectionMax = curveMax - center;
        // Height is dropped from both directions, so slopes don't affect the angle.
        data.FutureAngle = Maths.SignedAngle(
            data.Rotation.Rotate(Maths.Forward) with { Y = 0 }, data.FutureCurveDirectionMax with { Y = 0 }, Maths.Up);
        data.Offset2d = Vector2.Distance(playerPosition.Flat(), center.Flat());
        data.OffsetSide = GetSide(playerPosition, center, path.GetPositionCombined(time + Ahead));
    }

    public Vector3 GetCombinedPosition(float time) => Path.GetPositionCombined(time);

    public Quaternion GetCombinedRotation(float time) => Path.GetRotationCombined(time);

    public float GetCombinedTime(float distance) => Path.GetCombinedTime(distance);

    public float TimePlusDistance(float time, float distance) => Path.TimePlusDistance(time, distance);

    public Quaternion GetClosestCombinedRotation(Vector3 position) => Path.GetRotationCombined(Path.GetClosestCombinedTimeOnPath(position));

    public (Vector3 position, Quaternion rotation, float time) GetClosestCombinedData(Vector3 target)
    {
        float time = Path.GetClosestCombinedTimeOnPath(target);
        return (Path.GetPositionCombined(time), Path.GetRotationCombined(time), time);
    }

    /// <summary>
    /// Which side of the line from center to ahead the player is on: +1 right, -1 left, 0 when it is very close to the line.
    /// </summary>
    private static int GetSide(Vector3 player, Vector3 center, Vector3 ahead)
    {
        // A cross product on the ground plane, cut towards zero by the cast: with the point ahead
        // 2 metres away, a kart 3 metres to the right gives 6, clamped to 1, while 0.4 metres
        // gives 0.8 and so 0.
        float side = (player.X - center.X) * (ahead.Z - center.Z) - (player.Z - center.Z) * (ahead.X - center.X);
        return (int)Math.Clamp(side, -1, 1);
    }
}
