using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>
/// The curtain of every change of scene: a wheel's rim closes over the old one and opens over the new one. It moves through
/// pauses; a new movement cuts off the running one.
/// </summary>
[Window(WindowItemType.Widget)]
public sealed partial class LoadingRoundWindow : Window
{
    /// <summary>Open, the hole is so many times its drawn size: larger than any screen.</summary>
    private const float CutoutMaxScale = 12;

    private const float AnimationDuration = 1;
    private const float AnimationDelay = 0.1f;

    private readonly Restartable _cts = new();
    private Image _imageCutout = null!;
    private RectTransform _backgroundAnchor = null!;
    private RectTransform _backgroundScreenSpace = null!;
    private RectTransform _backgroundCutout = null!;
    private UIObject _loading = null!;
    private Vector2 _originCutoutSize;
    private Color _originCutoutColor;

    /// <summary>Closes, and ends when nothing of the old scene is seen any more.</summary>
    public Task Animate() => ProcessShow(_cts.Restart(Life));

    /// <summary>Opens, and ends when the new scene is free.</summary>
    public Task Complete() => ProcessHide(_cts.Restart(Life));

    protected override void OnCreated()
    {
        _originCutoutSize = _backgroundCutout.Size;
        _originCutoutColor = _imageCutout.Color;
    }

    protected override void OnShow(IWindowArgs? args) => Animate().Forget();

    /// <summary>The picture on the curtain stands still while its hole moves.</summary>
    protected override void OnUpdated()
    {
        _backgroundScreenSpace.ScreenPosition = _backgroundAnchor.ScreenPosition;
        _backgroundScreenSpace.SetSize(_backgroundAnchor.Size);
    }

    protected override void OnDisabled()
    {
        WorldCamera.SetCovered(this, false);
        _cts.Cancel();
    }

    private async Task ProcessShow(CancellationToken token)
    {
        _loading.Scale = 0;
        _imageCutout.Color = Color.Black.WithAlpha(0);
        _backgroundCutout.SetSize(_originCutoutSize * CutoutMaxScale);

        _imageCutout.FadeTo(1, AnimationDelay).Ease(Ease.OutSine).Real().ToTask(token).Forget();
        ResizeCutout(Vector2.Zero, Ease.OutQuad).ToTask(token).Forget();
        await Wait.RealSeconds(AnimationDuration, token);
        WorldCamera.SetCovered(this, true);
        Tween.Value(0, 360, 1, angle => _loading.Angle = angle).Ease(Ease.Linear).Loops(-1).Of(_loading).Real().ToTask(token).Forget();
        await _loading.ScaleTo(1, AnimationDelay).Ease(Ease.OutBack).Real().ToTask(token);
    }

    private async Task ProcessHide(CancellationToken token)
    {
        WorldCamera.SetCovered(this, false);
        _loading.Scale = 1;
        _imageCutout.Color = _originCutoutColor;
        _backgroundCutout.SetSize(Vector2.Zero);

        ResizeCutout(_originCutoutSize * CutoutMaxScale, Ease.InQuad).ToTask(token).Forget();
        _loading.ScaleTo(0, AnimationDelay).Ease(Ease.InSine).Real().ToTask(token).Forget();
        await Wait.RealSeconds(AnimationDuration - AnimationDelay, token);
        _imageCutout.FadeTo(0, AnimationDelay).Ease(Ease.InQuad).Real().ToTask(token).Forget();
        await Wait.RealSeconds(AnimationDelay, token);
    }

    private Tween ResizeCutout(Vector2 size, Ease ease) =>
        Tween.To(() => _backgroundCutout.Size, _backgroundCutout.SetSize, size, AnimationDuration).Ease(ease).Of(_loading).Real();
}
