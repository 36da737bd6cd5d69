using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Effect;

namespace Game.Client;

/// <summary>Lets a star of rays appear in a picture. It is calculated on other threads, because that takes longer than a frame.</summary>
public sealed class CarnivalEffectWidget : Component
{
    private const int Size = 1000;
    private const float Scale = 0.6f, ApplyDelay = 0.1f, FadeTime = 1;

    /// <summary>Kept for the next window, because a calculated picture stays in the memory for good.</summary>
    private static Sprite? _star;

    private Image _imageShine = null!;

    /// <summary>Seconds until the work begins, so that the window can open first.</summary>
    public float Delay { get; set; } = 0.5f;

    /// <summary>Shows another star, for trying places out.</summary>
    public void Test() => _imageShine.Sprite = ShineEffectExample.Generate();

    public void ClearTest() => _imageShine.Sprite = null;

    protected override void OnCreated()
    {
        _imageShine = Get<Image>()!;
        Show(_imageShine.Color, Life).Forget();
    }

    private async Task Show(Color color, CancellationToken token)
    {
        _imageShine.Color = color.WithAlpha(0);
        await Wait.RealSeconds(Delay, token);
        if (_star == null)
        {
            var star = new ShineEffectExample(Size, Scale);
            await MainThread.Offload(star.GenerateArray);
            await Wait.RealSeconds(ApplyDelay, token);
            _star = await MainThread.Offload(star.ApplyArray);
        }
        _imageShine.Sprite = _star;
        await _imageShine.ColorTo(color, FadeTime).Ease(Ease.InOutSine).Real().ToTask(token);
    }
}
