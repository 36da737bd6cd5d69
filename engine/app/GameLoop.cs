using Engine.UI;

namespace Engine;

/// <summary>
/// One frame: input → interface events → fixed steps with physics and notices of touching → updates in order of creation →
/// continuations and waits → tweens → late updates → layout → draw. At time scale 0 all of it still runs, but the fixed steps.
/// </summary>
public static class GameLoop
{
    private static float _fixedTime;

    /// <summary>How far drawing stands between the last two fixed steps, 0 to 1.</summary>
    public static float StepFraction => _fixedTime / Time.FixedDelta;

    /// <param name="realDelta">Real seconds since the last frame.</param>
    public static void Frame(float realDelta)
    {
        if (AppEvents.IsAsleep)
        {
            // What was being saved is finished, and the system can still ask the program to quit.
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

    /// <summary>Everything as at the start of the program. For tests.</summary>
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
