namespace Core.Client.Context;

/// <summary>
/// Work for every frame. The callback gets the length of the frame or step in seconds; disposing the handle ends it.
/// </summary>
public interface IScheduler : IDisposable
{
    IDisposable ScheduleFixedUpdate(Action<float> update);

    /// <summary>After all updates of the frame.</summary>
    IDisposable ScheduleLateUpdate(Action<float> update);

    IDisposable ScheduleUpdate(Action<float> update);
}
