using System.Numerics;
using Engine;
using Game.Client.Round;
using Tests.Level;

namespace Tests.Round;

/// <summary>Base of tests that drive the kart with a finger, as a player does.</summary>
public abstract class RideTest : RoadTest
{
    private const int Finger = 1;

    protected static LiveModule Live => Round.Get<LiveModule>()!;

    protected static InputModule Steering => Round.Get<InputModule>()!;

    /// <param name="x">The finger's distance from the middle, in screen widths.</param>
    protected void Touch(float x = 0, int frames = 1)
    {
        Input.SetTouch(Finger, new Vector2((0.5f + x) * Screen.Width, 600));
        Frames(frames);
    }

    protected void Release(int frames = 2)
    {
        Input.EndTouch(Finger);
        Frames(frames);
    }

    /// <summary>Touches the screen for a moment.</summary>
    protected void Tap()
    {
        Touch(frames: 2);
        Release();
    }

    /// <summary>Begins a ride with the kart this many metres before the finish.</summary>
    protected void StartBeforeFinish(float distance)
    {
        Touch(frames: 2);
        Live.Pause();
        Drive(Road.LevelTotalLength - Road.Progress.PathTraveled - distance);
        Kart.Place(Road.PlayerData.Position, Road.PlayerData.Rotation);
        Live.Resume();
    }
}
