namespace Engine;

public static class TaskExtensions
{
    /// <summary>Starts a flow that nobody waits for. Its error is logged and ends that flow only; cancellation is silent.</summary>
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

    /// <summary>Waits for a flow and swallows its cancellation; true when it ran to its end.</summary>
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
    /// Waits so many real seconds at most; true when the flow ended in time. A flow that is left behind goes on unobserved.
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
