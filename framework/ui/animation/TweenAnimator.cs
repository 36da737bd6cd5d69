using Engine;

namespace Core.Client.UI;

/// <summary>
/// A window's way in and out, through pauses too. It stands beside the window; a new way cancels the one that is running.
/// </summary>
public abstract class TweenAnimator : Component
{
    private readonly Restartable _running = new();

    public Task Show() => Show(_running.Restart(Life));

    public Task Hide() => Hide(_running.Restart(Life));

    protected abstract Task Show(CancellationToken token);

    protected abstract Task Hide(CancellationToken token);
}
