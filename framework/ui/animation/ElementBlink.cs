using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>A flash that fades away.</summary>
public sealed class ElementBlink : Component
{
    private readonly Restartable _blinking = new();

    /// <summary>On the object that flashes.</summary>
    public CanvasGroup Group { get; set; } = null!;

    /// <summary>How dense the flash is.</summary>
    public float Capacity { get; set; } = 0.8f;

    public float Duration { get; set; } = 0.5f;

    public float Delay { get; set; } = 0.1f;

    /// <summary>A new one takes the place of one that is still fading.</summary>
    public void Blink() => Blink(_blinking.Restart()).Forget();

    protected override void OnCreated()
    {
        Group.Alpha = 0;
        Group.Object.IsActive = false;
    }

    protected override void OnDisabled() => _blinking.Cancel();

    private async Task Blink(CancellationToken token)
    {
        Group.Object.IsActive = true;
        Group.Alpha = Capacity;
        await Wait.RealSeconds(Delay, token);
        await Group.FadeTo(0, Duration).Ease(Ease.InOutSine).Real().ToTask(token);
        Group.Object.IsActive = false;
    }
}
