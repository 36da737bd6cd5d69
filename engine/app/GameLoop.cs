using Engine.UI;

namespace Engine;

/// <summary>
/// Runs one frame in this order: input → interface events → fixed steps with physics and contact events → updates → continuations
/// and waits → tweens → late updates → layout. <see cref="GameWindow"/> then draws it. In a pause (time scale 0) only the fixed
/// steps are left out.
/// </summary>
public static class GameLoop
{
    private static float _fixedTime;

    /// <summary>How far the present frame is between the last two fixed steps, 0 to 1; used to draw smooth motion.</summary>
    public static float StepFraction => _fixedTime / Time.FixedDelta;

    /// <summary>Runs one frame.</summary>
    /// <param name="realDelta">Real seconds since the last frame.</param>
    public static void Frame(float realDelta)
    {
        if (AppEvents.IsAsleep)
        {
            // Even while the game is asleep, running saves are finished, and the system can ask the program to quit.
            MainThread.Pump();
            return;
        }
        Time.BeginFrame(realDelta);
        Input.BeginFrame();
        Pointers.Update();
        ScrollView.StepAll();

        _fixedTime += Time.Delta;
        if (_fixedTime >= Time.FixedDelta)
            Solver.ShowSteps();
        while (_fixedTime >= Time.FixedDelta)
        {
            _fixedTime -= Time.FixedDelta;
            Time.BeginFixedStep();
            ComponentLoop.FixedUpdate();
            Solver.Step();
            Time.EndFixedStep();
        }
        if (Time.Delta > 0)
            Solver.ShowBetween(StepFraction);

        ComponentLoop.Update();
        MainThread.Pump();
        Wait.Step();
        Tween.StepAll();
        ComponentLoop.LateUpdate();
        Canvas.FitAll();
        Layout.Settle();
    }

    /// <summary>Restores the state at the start of the program. For tests.</summary>
    public static void Reset()
    {
        Scenes.Reset();
        ComponentLoop.Reset();
        Solver.Reset();
        Wait.Reset();
        Tween.Reset();
        Input.Reset();
        Pointers.Reset();
        ScrollView.Reset();
        Canvas.Reset();
        Layout.Reset();
        AppEvents.Reset();
        Time.Reset();
        Clock.Reset();
        AudioListener.Reset();
        _fixedTime = 0;
        MainThread.Reset();
    }
}
