using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>
/// The loading screen between scenes: a hole framed by a wheel closes over the old scene and opens over the new one. It also
/// works in pauses. A new animation replaces the running one.
/// </summary>
[Window(WindowItemType.Widget)]
public sealed partial class LoadingRoundWindow : Window
{
    /// <summary>The size of the completely open hole as a multiple of its picture; larger than any screen.</summary>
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

    /// <summary>Covers the screen; finished when nothing of the old scene is visible.</summary>
    public Task Animate() => ProcessShow(_cts.Restart(Life));

    /// <summary>Uncovers the screen; finished when the new scene can be used.</summary>
    public Task Complete() => ProcessHide(_cts.Restart(Life));

    protected override void OnCreated()
    {
        _originCutoutSize = _backgroundCutout.Size;
        _originCutoutColor = _imageCutout.Color;
    }

    protected override void OnShow(IWindowArgs? args) => Animate().Forget();

    /// <summary>Keeps the background picture in place while the hole moves and grows.</summary>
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
