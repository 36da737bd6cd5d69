namespace Engine;

public static class TaskExtensions
{
    /// <summary>Starts a task without waiting for it. Errors are logged; cancellation is ignored.</summary>
    public static void Forget(this Task task) => _ = Watch(task);

    private static async Task Watch(Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Waits for a task; false if it was cancelled.</summary>
    public static async Task<bool> Finished(this Task task)
    {
        try
        {
            await task;
            return true;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }

    /// <summary>
    /// Waits for a task, but at most this many real seconds. True if it has finished in time; otherwise it continues by itself.
    /// </summary>
    public static async Task<bool> Within(this Task task, float seconds)
    {
        if (await Wait.Until(() => task.IsCompleted, seconds, realTime: true))
        {
            await task;
            return true;
        }
        task.Forget();
        return false;
    }
}
