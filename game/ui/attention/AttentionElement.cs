using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>
/// Base of animations that attract attention to an element. They repeat until they are stopped, and pause while the element isn't
/// visible. Of several elements only one moves at a time.
/// </summary>
public abstract class AttentionElement : Component
{
    private static AttentionElement? _moving;

    private readonly Restartable _loop = new();

    /// <summary>Whether the animation starts when the element becomes visible.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>Seconds between two movements.</summary>
    public float Sleep { get; set; }

    protected UIObject Thing => (UIObject)Object;

    /// <summary>Starts the animation; has no effect if it is running.</summary>
    public void Play()
    {
        if (_loop.IsRunning)
            return;
        Stop();
        Repeat(_loop.Restart(Life)).Forget();
    }

    /// <summary>Stops the animation and restores the element's normal state at once.</summary>
    public virtual void Stop()
    {
        _loop.Cancel();
        Thing.Angle = 0;
    }

    /// <summary>Plays the animation once.</summary>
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
