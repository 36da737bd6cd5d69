using Engine;

namespace Core.Client.UI;

/// <summary>
/// Animates the opening and closing of the window on its object, also in pauses. A new animation cancels the one that is running.
/// </summary>
public abstract class TweenAnimator : Component
{
    private readonly Restartable _running = new();

    public Task Show() => Show(_running.Restart(Life));

    public Task Hide() => Hide(_running.Restart(Life));

    protected abstract Task Show(CancellationToken token);

    protected abstract Task Hide(CancellationToken token);
}
