using Core.Util;
using Engine;

namespace Core.Client.Context;

/// <summary>Gives plain code its place in the frame, and turns what happens to the program into events.</summary>
public sealed class FrameScheduler : Component, IScheduler
{
    private readonly List<UpdateFunction> _updateFunctions = [];
    private readonly List<UpdateFunction> _lateUpdateFunctions = [];
    private readonly List<UpdateFunction> _fixedUpdateFunctions = [];
    private bool _isEventsDisabled;

    public IDisposable ScheduleFixedUpdate(Action<float> update) => Schedule(_fixedUpdateFunctions, update);

    public IDisposable ScheduleLateUpdate(Action<float> update) => Schedule(_lateUpdateFunctions, update);

    public IDisposable ScheduleUpdate(Action<float> update) => Schedule(_updateFunctions, update);

    /// <summary>Drops all work. The scheduler itself goes on and serves the next context.</summary>
    public void Dispose()
    {
        _updateFunctions.Clear();
        _lateUpdateFunctions.Clear();
        _fixedUpdateFunctions.Clear();
    }

    /// <summary>For every scheduler but one, so that each notification is raised once.</summary>
    public void DisableEvents() => _isEventsDisabled = true;

    protected override void OnCreated()
    {
        AppEvents.FocusChanged += OnFocusChanged;
        AppEvents.PauseChanged += OnPauseChanged;
        AppEvents.QuitRequested += OnQuitRequested;
    }

    protected override void OnDestroyed()
    {
        AppEvents.FocusChanged -= OnFocusChanged;
        AppEvents.PauseChanged -= OnPauseChanged;
        AppEvents.QuitRequested -= OnQuitRequested;
    }

    protected override void OnUpdated() => Run(_updateFunctions, Time.Delta);

    protected override void OnLateUpdated() => Run(_lateUpdateFunctions, Time.Delta);

    protected override void OnFixedUpdated() => Run(_fixedUpdateFunctions, Time.FixedDelta);

    private static UpdateFunction Schedule(List<UpdateFunction> functions, Action<float> update)
    {
        var function = new UpdateFunction(update);
        functions.Add(function);
        return function;
    }

    /// <summary>From the newest to the oldest, so that what is registered meanwhile waits for the next pass.</summary>
    private static void Run(List<UpdateFunction> functions, float delta)
    {
        // A callback may drop all work; then the pass is over.
        for (int i = functions.Count - 1; i >= 0 && i < functions.Count; i--)
        {
            UpdateFunction function = functions[i];
            if (!function.IsValid)
            {
                functions.FastRemoveAtIndex(i);
                continue;
            }
            try
            {
                function.Action(delta);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    private void OnFocusChanged(bool isFocus)
    {
        if (!_isEventsDisabled)
            new ApplicationFocusEvent(isFocus).Launch();
    }

    private void OnPauseChanged(bool isPause)
    {
        if (!_isEventsDisabled)
            new ApplicationPauseEvent(isPause).Launch();
    }

    private void OnQuitRequested()
    {
        if (!_isEventsDisabled)
            new ApplicationDestroyEvent().Launch();
    }

    private sealed class UpdateFunction(Action<float> action) : IDisposable
    {
        public Action<float> Action { get; } = action;

        public bool IsValid { get; private set; } = true;

        /// <summary>The entry leaves its list in a later pass.</summary>
        public void Dispose() => IsValid = false;
    }
}
