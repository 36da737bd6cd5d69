using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Lets a bright band run once across the element's picture.</summary>
public sealed class UIShineElement : Component
{
    private readonly Restartable _running = new();

    public float Duration { get; set; } = 0.5f;

    /// <summary>The band's width as a part of the picture's.</summary>
    public float Width { get; set; } = 0.3f;

    public Ease Ease { get; set; } = Ease.InOutCubic;

    public void Setup(float width, float duration, Ease ease) => (Width, Duration, Ease) = (width, duration, ease);

    /// <summary>Starts the animation. Has no effect on an element without a picture.</summary>
    public void Play()
    {
        Stop();
        if (Get<Image>() is { } image)
            Play(image, _running.Restart(Life)).Forget();
    }

    public void Stop()
    {
        _running.Cancel();
        if (Get<Image>() is { } image)
            image.ShinePlace = -1;
    }

    private async Task Play(Image image, CancellationToken token)
    {
        image.ShineWidth = Width;
        await Tween.Value(0, 1, Duration, place => image.ShinePlace = place).Ease(Ease).Of(image).ToTask(token);
        image.ShinePlace = -1;
    }
}
