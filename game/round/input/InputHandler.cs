using System.Numerics;

namespace Game.Client.Round;

/// <summary>A way of steering. Places are in units of the screen.</summary>
public interface InputHandler
{
    /// <summary>Also the throttle.</summary>
    bool IsPressed { get; }

    /// <summary>Something pushes the kart aside.</summary>
    bool IsStrafing { get; }

    /// <summary>Where the kart shall be: -1 the left edge of the road, 1 the right one.</summary>
    float SteeringCenter { get; }

    Vector2 InitPosition { get; }

    Vector2 LastPosition { get; }

    int StatisticTouchCounter { get; }

    float StatisticTouchTimer { get; }

    void OnUpdate(float dt);

    void OnLateUpdate(float dt);

    void Reset();

    void Strafe(float distance);
}
