using Core.Client.UI;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>The first window that a player sees, with a bar that fills while the game is loading.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LoadingGameWindow : Window
{
    private const float UsualDuration = 0.25f;

    private Slider _sliderProgress = null!;
    private Tween? _tween;

    /// <summary>Moves the bar.</summary>
    /// <param name="duration">Seconds that the bar takes to get there.</param>
    public void UpdateProgress(float ratio, float duration = UsualDuration)
    {
        _tween?.Kill();
        _tween = Tween.To(() => _sliderProgress.Value, value => _sliderProgress.Value = value, ratio, duration).Of(this);
    }

    /// <summary>Tells the camera whether the game is loading; if so, fewer frames are drawn, which leaves more time for loading.</summary>
    public void SetLoading(bool isLoading) => WorldCamera.SetCovered(this, isLoading);

    protected override void OnShow(IWindowArgs? args)
    {
        _tween?.Kill();
        _sliderProgress.Value = 0;
        SetLoading(true);
    }

    protected override void OnDisabled() => SetLoading(false);
}
