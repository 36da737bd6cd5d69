using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.Tutorial;

/// <summary>
/// Darkens the whole screen except for one element, points at that and explains it. The tutorial is told when the player taps on
/// the element, and passes the tap on. The window is always open but only visible when a tutorial uses it.
/// </summary>
[Window(WindowItemType.Widget)]
public sealed partial class TutorialShadingWidget : Window
{
    private const float BubbleOffset = 600;
    private const float FadeTime = 0.2f;

    /// <summary>How much larger than the element the bright area is.</summary>
    private static readonly Vector2 Expanding = new(75, 60);

    private readonly Restartable _fade = new();
    private Color _colorMaskable;
    private RectTransform? _target;
    private Action? _buttonCallback;

    /// <summary>Darkens the whole screen.</summary>
    public void MakeShadedBackground()
    {
        _hole.Size = Vector2.Zero;
        _hole.Scale = 1;
        _target = null;
        _container.IsActive = true;
        Fade(_colorMaskable).Forget();
    }

    /// <summary>Highlights and explains an element.</summary>
    /// <param name="button">The button that is animated when the player presses the bright area.</param>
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

    /// <summary>Shows a text and waits for a tap anywhere.</summary>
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

    /// <summary>Sets how dark the screen will be.</summary>
    public void SetAlpha(float alpha) => _colorMaskable = _colorMaskable.WithAlpha(alpha);

    /// <summary>Sets what happens at the next tap; only once.</summary>
    public void SetSingleCallback(Action? callback) => _buttonCallback = callback;

    public void UpdatePosition(RectTransform target)
    {
        _hole.Rect.PlaceOn(target);
        _hole.Size = target.Size + Expanding;
        _hole.Rect.LocalScale = target.LocalScale;
        KeepRimOnScreen();
        UpdateFinger(_hole.Rect);
    }

    /// <summary>
    /// Places the finger at the element. It usually comes from the lower right; near those edges of the screen it is mirrored.
    /// </summary>
    public void UpdateFinger(RectTransform target)
    {
        Vector2 position = target.ScreenPosition;
        int side = position.X > 0.75f * Screen.Width ? -1 : 1;
        _finger.Rect.ScreenPosition = position;
        _finger.Rect.LocalScale = new Vector3(side, 1, 1);
        _finger.Angle = position.Y < 0.1f * Screen.Height ? 90 * side : 0;
    }

    /// <summary>Moves the frame inwards if the element is in a corner, so that all of it is visible.</summary>
    private void KeepRimOnScreen()
    {
        (Box hole, RectTransform rim) = (_hole.Rect.Box, _rim.Rect);
        rim.OffsetMin = Vector2.Max(Vector2.Zero, _hole.Rect.FromScreen(Vector2.Zero) - hole.Min);
        rim.OffsetMax = Vector2.Min(Vector2.Zero, _hole.Rect.FromScreen(new Vector2(Screen.Width, Screen.Height)) - hole.Max);
    }

    protected override void OnCreated()
    {
        _colorMaskable = _maskableImage.Color;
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

    /// <summary>Fades the background to a colour. A new fade cancels the last one, whose callback is then never called.</summary>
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
