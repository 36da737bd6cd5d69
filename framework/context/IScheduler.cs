namespace Core.Client.Context;

/// <summary>
/// Calls functions in each frame or physics step, with its length in seconds. Disposing the returned handle ends the calls.
/// </summary>
public interface IScheduler : IDisposable
{
    IDisposable ScheduleFixedUpdate(Action<float> update);

    /// <summary>Called after all normal updates of the frame.</summary>
    IDisposable ScheduleLateUpdate(Action<float> update);

    IDisposable ScheduleUpdate(Action<float> update);
}
