using Core.Util;
using Engine;

namespace Core.Client.Context;

/// <summary>Lets plain objects do work in each frame, and raises events when the program is paused, focused or closed.</summary>
public sealed class FrameScheduler : Component, IScheduler
{
    private readonly List<UpdateFunction> _updateFunctions = [];
    private readonly List<UpdateFunction> _lateUpdateFunctions = [];
    private readonly List<UpdateFunction> _fixedUpdateFunctions = [];
    private bool _isEventsDisabled;

    public IDisposable ScheduleFixedUpdate(Action<float> update) => Schedule(_fixedUpdateFunctions, update);

    public IDisposable ScheduleLateUpdate(Action<float> update) => Schedule(_lateUpdateFunctions, update);

    public IDisposable ScheduleUpdate(Action<float> update) => Schedule(_updateFunctions, update);

    /// <summary>Removes all scheduled work. The scheduler can still be used by the next context.</summary>
    public void Dispose()
    {
        _updateFunctions.Clear();
        _lateUpdateFunctions.Clear();
        _fixedUpdateFunctions.Clear();
    }

    /// <summary>
    /// Stops this scheduler from raising events about the program. Only one scheduler may do so, or each event would be raised
    /// twice.
    /// </summary>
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

    /// <summary>Backwards, so that work added during this pass waits for the next one.</summary>
    private static void Run(List<UpdateFunction> functions, float delta)
    {
        // A callback may remove all work; the pass then ends.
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

        /// <summary>Marks the entry as ended; the next pass removes it from the list.</summary>
        public void Dispose() => IsValid = false;
    }
}
