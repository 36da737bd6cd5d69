using Core.Client.UI;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>The first thing a player sees, with a bar that fills while the game loads.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LoadingGameWindow : Window
{
    private const float UsualDuration = 0.25f;

    private Label _labelVersion = null!;
    private Slider _sliderProgress = null!;
    private Tween? _tween;

    /// <param name="duration">Seconds on the way there, from wherever the bar stands.</param>
    public void UpdateProgress(float ratio, float duration = UsualDuration)
    {
        _tween?.Kill();
        _tween = Tween.To(() => _sliderProgress.Value, value => _sliderProgress.Value = value, ratio, duration).Of(this);
    }

    /// <summary>While nothing loads there is time for every picture.</summary>
    public void SetLoading(bool isLoading) => WorldCamera.SetCovered(this, isLoading);

    protected override void OnShow(IWindowArgs? args)
    {
        _labelVersion.Text = "v" + Context.GetShownVersion();
        _tween?.Kill();
        _sliderProgress.Value = 0;
        SetLoading(true);
    }

    protected override void OnDisabled() => SetLoading(false);
}
