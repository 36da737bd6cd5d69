using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.Tutorial;

/// <summary>
/// Darkens the screen but for one thing, points at it and says why. The lesson hears of the tap in the hole and passes it on
/// to the real button. Always open and above all other windows, but to be seen only while a lesson uses it.
/// </summary>
[Window(WindowItemType.Widget)]
public sealed partial class TutorialShadingWidget : Window
{
    private const float BubbleOffset = 600;
    private const float FadeTime = 0.2f;

    /// <summary>How much larger than the thing the hole is.</summary>
    private static readonly Vector2 Expanding = new(75, 60);

    private readonly Restartable _fade = new();
    private Color _colorMaskable;
    private RectTransform? _target;
    private Action? _buttonCallback;

    /// <summary>Darkens the screen, with no hole yet.</summary>
    public void MakeShadedBackground()
    {
        _hole.Size = Vector2.Zero;
        _hole.Scale = 1;
        _target = null;
        _container.IsActive = true;
        Fade(_colorMaskable).Forget();
    }

    /// <param name="button">Gives way under the finger in the hole.</param>
    public void SetTarget(RectTransform target, Button? button, string hintKey, TutorialHintPosition hintPosition)
    {
        _buttonSimple.Object.IsActive = false;
        _target = target;
        _container.IsActive = true;
        _finger.IsActive = true;
        _bubbleElement.Show(hintKey, target, hintPosition);
        _button.Target = button is ExtendedButton extended ? extended.Target ?? extended.Object : null;
        UpdatePosition(target);
        Fade(_colorMaskable).Forget();
    }

    /// <summary>Says something, and waits for a tap anywhere.</summary>
    public void SetSimple(string hintKey, TutorialHintPosition hintPosition)
    {
        _fade.Cancel();
        _buttonSimple.Object.IsActive = true;
        _container.IsActive = false;
        _finger.IsActive = false;
        _target = _targetSimple.Rect;
        _bubbleElement.Show(hintKey, _targetSimple.Rect, hintPosition);
        UpdatePosition(_targetSimple.Rect);
    }

    public void Reset(bool isAnimate)
    {
        _finger.IsActive = false;
        _blocker.IsActive = false;
        _buttonSimple.Object.IsActive = false;
        _target = null;
        _fade.Cancel();
        if (isAnimate)
        {
            Fade(Color.Clear, () => _container.IsActive = false).Forget();
        }
        else
        {
            SetShade(Color.Clear);
            _container.IsActive = false;
        }
        _bubbleElement.Hide(isAnimate);
    }

    public void SetBlocker(bool isActive) => _blocker.IsActive = isActive;

    /// <summary>How dark the following shades are.</summary>
    public void SetAlpha(float alpha) => _colorMaskable = _colorMaskable.WithAlpha(alpha);

    /// <summary>Runs at the next tap that is caught, and only then.</summary>
    public void SetSingleCallback(Action? callback) => _buttonCallback = callback;

    public void UpdatePosition(RectTransform target)
    {
        _hole.Rect.PlaceOn(target);
        _hole.Size = target.Size + Expanding;
        _hole.Rect.LocalScale = target.LocalScale;
        KeepRimOnScreen();
        UpdateFinger(_hole.Rect);
    }

    /// <summary>The hand stands below and to the right of its tip; near those edges it comes from the other side.</summary>
    public void UpdateFinger(RectTransform target)
    {
        Vector2 position = target.ScreenPosition;
        int side = position.X > 0.75f * Screen.Width ? -1 : 1;
        _finger.Rect.ScreenPosition = position;
        _finger.Rect.LocalScale = new Vector3(side, 1, 1);
        _finger.Angle = position.Y < 0.1f * Screen.Height ? 90 * side : 0;
    }

    /// <summary>A tab in a corner has a whole rim too.</summary>
    private void KeepRimOnScreen()
    {
        (Box hole, RectTransform rim) = (_hole.Rect.Box, _rim.Rect);
        rim.OffsetMin = Vector2.Max(Vector2.Zero, _hole.Rect.FromScreen(Vector2.Zero) - hole.Min);
        rim.OffsetMax = Vector2.Min(Vector2.Zero, _hole.Rect.FromScreen(new Vector2(Screen.Width, Screen.Height)) - hole.Max);
    }

    protected override void OnCreated()
    {
        _colorMaskable = _maskableImage.Color;
        _button.Clicked += OnTap;
        _buttonSimple.Clicked += OnTap;
        Reset(false);
    }

    protected override void OnShow(IWindowArgs? args)
    {
        _bubbleElement.Setup(Context);
        _bubbleElement.SetAnchoredOffset(BubbleOffset);
        Reset(false);
    }

    protected override void OnDisabled() => Reset(false);

    protected override void OnLateUpdated()
    {
        if (_target is { Object.IsDestroyed: false })
            UpdatePosition(_target);
    }

    private void OnTap()
    {
        Action? callback = _buttonCallback;
        _buttonCallback = null;
        callback?.Invoke();
    }

    /// <summary>Only the latest one runs; a cancelled one never calls back.</summary>
    private async Task Fade(Color color, Action? callback = null)
    {
        CancellationToken token = _fade.Restart(Life);
        await Tween.To(() => _maskableImage.Color, SetShade, color, FadeTime).Of(this).ToTask(token);
        callback?.Invoke();
    }

    private void SetShade(Color color)
    {
        _maskableImage.Color = color;
        _rim.Alpha = _colorMaskable.A > 0 ? color.A / _colorMaskable.A : 0;
    }
}
