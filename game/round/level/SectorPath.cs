using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>
/// A sector's path joined with the next sector's. A "combined time" is a place on both: 0 to 1 on the own path, 1 to 2 on the
/// next.
/// </summary>
public sealed class SectorPath(SectorBehaviour origin)
{
    private readonly VertexPath _originPath = origin.Path;
    private SectorBehaviour? _next;
    private VertexPath? _nextPath;

    public SectorBehaviour? Next => _next;

    public void SetNext(SectorBehaviour next)
    {
        _next = next;
        _nextPath = next.Path;
    }

    public float GetLenght() => _originPath.Length;

    public Vector3 GetClosestPointOnPath(Vector3 position) => _originPath.ClosestPoint(position);

    public float GetClosestTimeOnPath(Vector3 position) => _originPath.ClosestTime(position);

    public Vector3 GetPositionCombined(float time) =>
        time >= 1 && _nextPath != null ? _nextPath.PointAt(Maths.Clamp01(time - 1)) : _originPath.PointAt(time);

    public Quaternion GetRotationCombined(float time) =>
        time >= 1 && _nextPath != null ? _nextPath.GetRoadRotation(Maths.Clamp01(time - 1)) : _originPath.GetRoadRotation(time);

    /// <summary>The combined time closest to a position. The next path counts as soon as its beginning has been passed.</summary>
    public float GetCombinedTime(Vector3 position)
    {
        float next = _nextPath?.ClosestTime(position) ?? 0;
        return next > 0 ? next + 1 : _originPath.ClosestTime(position);
    }

    /// <summary>
    /// The combined time this many metres from the own path's start. It goes up to 3, though all from 2 on is the next path's
    /// end.
    /// </summary>
    public float GetCombinedTime(float distance)
    {
        if (distance <= _originPath.Length)
            return distance / _originPath.Length;
        return _nextPath == null ? 1 : 1 + Math.Min((distance - _originPath.Length) / _nextPath.Length, 2);
    }

    /// <summary>The combined time this many metres further along, at most the end of the next path.</summary>
    public float TimePlusDistance(float time, float distance)
    {
        if (time > 1)
        {
            if (_nextPath == null)
                return time;
            float left = _nextPath.Length - (time - 1) * _nextPath.Length;
            return time + (2 - time) * Maths.Clamp01(distance / left);
        }

        float remaining = _originPath.Length - _originPath.Length * time;
        float result = time + (1 - time) * Maths.Clamp01(distance / remaining);
        if (distance > remaining && _nextPath != null)
            result += Maths.Clamp01((distance - remaining) / _nextPath.Length);
        return result;
    }

    /// <summary>The combined time closest to a position. The own path counts until the next one is clearly closer.</summary>
    public float GetClosestCombinedTimeOnPath(Vector3 position)
    {
        float time = _originPath.ClosestTime(position);
        if (time < 0.95f || _nextPath == null)
            return time;
        float next = _nextPath.ClosestTime(position);
        return next >= 0.01f ? next + 1 : time;
    }
}
