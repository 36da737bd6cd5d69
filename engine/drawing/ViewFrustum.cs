using System.Numerics;

namespace Engine.Drawing;

/// <summary>The visible part of the world, and the projection of the shadow map.</summary>
internal readonly struct ViewFrustum
{
    /// <summary>Metres behind the camera at which the shadow map begins.</summary>
    private const float Behind = 40;

    private readonly Vector3 _forward, _right, _up, _level, _side;
    private readonly Vector2 _reach, _edge;
    private readonly float _far;
    private readonly bool _hasShadows;

    /// <param name="ground">The height of the ground around the most important object.</param>
    /// <param name="shadowReach">Metres ahead to which shadows are drawn.</param>
    public ViewFrustum(in ViewCamera camera, Vector3 toSun, float ground, float shadowReach)
    {
        Eye = camera.Eye;
        _forward = camera.Forward;
        _right = camera.Right;
        _up = camera.Up;
        _reach = camera.Reach;
        _far = camera.Far;
        _edge = new Vector2(MathF.Sqrt(1 + _reach.X * _reach.X), MathF.Sqrt(1 + _reach.Y * _reach.Y));
        Ground = ground;

        Vector3 level = new(_forward.X, 0, _forward.Z);
        _level = level.LengthSquared() > 1e-6f ? Vector3.Normalize(level) : new Vector3(_up.X, 0, _up.Z).Normalized();
        _side = new Vector3(_level.Z, 0, -_level.X);
        _hasShadows = shadowReach > 0 && toSun.Y > 0.05f && Eye.Y > ground + 0.1f;
        Slide = new Vector2(Vector3.Dot(toSun, _side), Vector3.Dot(toSun, _level)) / Math.Max(toSun.Y, 0.05f);

        // Find the area that the shadow map must cover: what is visible on the ground and slightly above it.
        float nearest = shadowReach, low = float.MaxValue, high = float.MinValue;
        for (int i = 0; i < 8; i++)
        {
            float height = i < 4 ? 0 : 4;
            Vector3 ray = _forward + _right * (_reach.X * ((i & 1) == 0 ? -1 : 1)) + _up * (_reach.Y * ((i & 2) == 0 ? -1 : 1));
            float down = Eye.Y - ground - height;
            float ahead = Vector3.Dot(ray, _level);
            float t = ray.Y < -1e-4f && down > 0 ? down / -ray.Y : float.MaxValue;
            if (ahead * t > shadowReach || t == float.MaxValue)
                t = shadowReach / Math.Max(ahead, 0.05f);
            Vector2 at = new Vector2(Vector3.Dot(ray, _side), ahead) * t - Slide * height;
            nearest = Math.Min(nearest, at.Y);
            float slope = at.X / Math.Max(at.Y + Behind, 1);
            (low, high) = (Math.Min(low, slope), Math.Max(high, slope));
        }
        float near = Math.Max(nearest + Behind, 2), far = shadowReach + Behind;
        float b = 2 / (1 / far - 1 / near), k = 2 / Math.Max(high - low, 0.01f);
        Map = new Vector4(k, -k * (high + low) / 2, 1 - b / far, b);
    }

    public Vector3 Eye { get; }

    public float Ground { get; }

    /// <summary>How far a shadow moves sideways and ahead for each metre of an object's height.</summary>
    public Vector2 Slide { get; }

    /// <summary>The map's projection: x = (X Map.x + w Map.y) / w, y = (w Map.z + Map.w) / w, w = Z + 40.</summary>
    public Vector4 Map { get; }

    public Vector3 Level => _level;

    public Vector3 Side => _side;

    public bool HasShadows => _hasShadows;

    public bool Sees(Vector3 centre, float radius)
    {
        Vector3 at = centre - Eye;
        float z = Vector3.Dot(at, _forward);
        return z > -radius && z < _far + radius
            && Math.Abs(Vector3.Dot(at, _right)) < z * _reach.X + radius * _edge.X
            && Math.Abs(Vector3.Dot(at, _up)) < z * _reach.Y + radius * _edge.Y;
    }

    /// <summary>Whether the thing's shadow can fall into the picture.</summary>
    public bool SeesShadow(Vector3 centre, float radius)
    {
        if (!_hasShadows)
            return false;
        Vector3 at = centre - Eye;
        float height = centre.Y - Ground, spread = radius * (1 + Slide.Length());
        float x = Vector3.Dot(at, _side) - height * Slide.X, w = Vector3.Dot(at, _level) - height * Slide.Y + Behind;
        return -w * Map.Z - Map.W < w + spread * (1 + Math.Abs(Map.Z)) && w * Map.Z + Map.W < w + spread * (1 + Math.Abs(Map.Z))
            && w > -spread && Math.Abs(Map.X * x + Map.Y * w) < w + spread * (Map.X + Math.Abs(Map.Y) + 1);
    }
}
