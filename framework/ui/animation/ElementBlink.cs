using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>A white flash that fades away.</summary>
public sealed class ElementBlink : Component
{
    private readonly Restartable _blinking = new();

    /// <summary>The canvas group of the element that flashes.</summary>
    public CanvasGroup Group { get; set; } = null!;

    /// <summary>How opaque the flash is at first, 0 to 1.</summary>
    public float Capacity { get; set; } = 0.8f;

    public float Duration { get; set; } = 0.5f;

    public float Delay { get; set; } = 0.1f;

    /// <summary>Starts a flash. One that is still fading is replaced.</summary>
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
