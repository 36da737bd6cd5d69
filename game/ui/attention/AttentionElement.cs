using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>
/// Draws the eye to its object by moving it again and again until it is stopped. It rests while the object is not seen. Those
/// that sleep between their movements take turns: where everything moves at once, nothing draws the eye.
/// </summary>
public abstract class AttentionElement : Component
{
    private static AttentionElement? _moving;

    private readonly Restartable _loop = new();

    /// <summary>Begins as soon as it is seen.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>Seconds between two movements.</summary>
    public float Sleep { get; set; }

    protected UIObject Thing => (UIObject)Object;

    /// <summary>One that is playing goes on undisturbed.</summary>
    public void Play()
    {
        if (_loop.IsRunning)
            return;
        Stop();
        Repeat(_loop.Restart(Life)).Forget();
    }

    /// <summary>Back to rest, at once.</summary>
    public virtual void Stop()
    {
        _loop.Cancel();
        Thing.Angle = 0;
    }

    /// <summary>One round of the movement.</summary>
    protected abstract Task Move(CancellationToken token);

    protected override void OnEnabled()
    {
        if (AutoPlay)
            Play();
    }

    protected override void OnDisabled() => Stop();

    private async Task Repeat(CancellationToken token)
    {
        while (true)
        {
            if (Sleep == 0)
            {
                await Move(token);
                continue;
            }
            await Wait.Until(() => _moving is not { IsActiveAndEnabled: true }, token);
            _moving = this;
            try
            {
                await Move(token);
            }
            finally
            {
                if (_moving == this)
                    _moving = null;
            }
            await Wait.RealSeconds(Sleep, token);
        }
    }
}
