using System.Numerics;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Tutorial;

/// <summary>
/// The character who explains the game, with a speech bubble. Both are shown beside the explained element and move with it.
/// </summary>
public sealed class TutorialBubbleElement : Component
{
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private readonly Restartable _animation = new();
    private Picture _avatar = null!;
    private Speech _background = null!;
    private RectTransform? _target;
    private TutorialHintPosition _hintPosition;
    private string? _hintKey;
    private float _anchoredOffset;

    public void Setup(IClientContext context) => context.Fill(this);

    /// <summary>Sets the distance from the explained element.</summary>
    public void SetAnchoredOffset(float offset) => _anchoredOffset = offset;

    /// <summary>Shows a text. The same text again changes nothing. Without a target the bubble stays where it is.</summary>
    public void Show(string hintKey, RectTransform? target, TutorialHintPosition hintPosition)
    {
        bool isNew = hintKey != _hintKey;
        (_hintKey, _target, _hintPosition) = (hintKey, target, hintPosition);
        _background.Caption.Text = _localizationModule.Translate(hintKey);
        if (target != null)
            UpdateTransform(target, hintPosition);
        if (isNew)
            Appear(_animation.Restart(Life)).Forget();
        else
            _avatar.IsActive = _background.IsActive = true;
    }

    public void Hide(bool isAnimate)
    {
        CancellationToken token = _animation.Restart(Life);
        _target = null;
        _hintKey = null;
        if (isAnimate)
            Disappear(token).Forget();
        else
            _avatar.IsActive = _background.IsActive = false;
    }

    /// <summary>
    /// Moves the bubble above or below the target: on the preferred side unless that is too close to the edge of the screen.
    /// </summary>
    public void UpdateTransform(RectTransform target, TutorialHintPosition hintPosition)
    {
        float y = target.ScreenCenter.Y;
        this.Rect.ScreenPosition = this.Rect.ScreenPosition with { Y = y };
        if (_anchoredOffset <= 0)
            return;
        bool isBelow = hintPosition switch
        {
            TutorialHintPosition.Bottom => y >= 0.25f * Screen.Height,
            TutorialHintPosition.Top => y > 0.75f * Screen.Height,
            _ => y > 0.5f * Screen.Height,
        };
        this.Rect.AnchoredPosition += new Vector2(0, isBelow ? -_anchoredOffset : _anchoredOffset);
    }

    internal void Build() => ((UIObject)Object).Content.Add(
    [
        _avatar = new Picture("granny", 540) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = 285 },
        _background = new Speech("") { Anchor = Anchor.Right, X = -50, Width = 872, Padding = new Edges(55, 76, 55, 80) },
    ]);

    protected override void OnLateUpdated()
    {
        if (_target is { Object.IsDestroyed: false })
            UpdateTransform(_target, _hintPosition);
    }

    private async Task Appear(CancellationToken token)
    {
        _avatar.Scale = _background.Scale = 0;
        _avatar.IsActive = _background.IsActive = true;
        _avatar.ScaleTo(1, 0.25f).Ease(Ease.InOutSine).Real().ToTask(token).Forget();
        await Wait.RealSeconds(0.2f, token);
        await _background.ScaleTo(1, 0.25f).Ease(Ease.OutBack).Real().ToTask(token);
    }

    private async Task Disappear(CancellationToken token)
    {
        _avatar.ScaleTo(0, 0.2f).Ease(Ease.OutBack).Real().ToTask(token).Forget();
        await _background.ScaleTo(0, 0.2f).Ease(Ease.OutBack).Real().ToTask(token);
        _avatar.IsActive = _background.IsActive = false;
    }
}
