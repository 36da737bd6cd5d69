using System.Numerics;

namespace Game.Client.Round;

/// <summary>A way of steering. Positions are in units of the screen.</summary>
public interface InputHandler
{
    /// <summary>Whether the player lets the kart drive, by touching the screen.</summary>
    bool IsPressed { get; }

    /// <summary>Whether something is pushing the kart aside.</summary>
    bool IsStrafing { get; }

    /// <summary>Where on the road the player wants the kart: -1 is the left edge, 1 the right one.</summary>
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
