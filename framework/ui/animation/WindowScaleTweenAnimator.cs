/*
 * Scales the window and its elements between 0 and 1 while the background's colour changes, all at
 * the same time. Show first resets the parts with Vanish and then calls Move; Hide either calls
 * Move from the present state or only Vanish. The subclasses differ just in the time and in
 * whether closing is instant.
 */
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Lets a window and its elements pop up over a darkening background.</summary>
public abstract class WindowScaleTweenAnimator(float time, bool instantHide) : TweenAnimator
{
    private WindowParts? _parts;

    private WindowParts Parts => _parts ??= new WindowParts(Object);

    private IEnumerable<UIObject> Popping => Parts.Window == null ? Parts.Elements : Parts.Elements.Append(Parts.Window);

    protected override Task Show(CancellationToken token)
    {
        Vanish();
        // OutBack overshoots the normal size a little before settling at 1, which gives the pop.
        return Move(1, Ease.OutBack, Parts.ShownColor, token);
    }

    protected override Task Hide(CancellationToken token)
    {
        if (!instantHide)
            return Move(0, Ease.InBack, Parts.HiddenColor, token);
        Vanish();
        return Task.CompletedTask;
    }

    private void Vanish()
    {
        foreach (UIObject part in Popping)
            part.Scale = 0;
        if (Parts.Background is { } background)
            background.Color = Parts.HiddenColor;
    }

    private Task Move(float scale, Ease ease, Color color, CancellationToken token)
    {
        IEnumerable<Tween> tweens = Popping.Select(part => part.ScaleTo(scale, time).Ease(ease).Real());
        if (Parts.Background is { } background)
            tweens = tweens.Append(background.ColorTo(color, time).Ease(Ease.InOutSine).Real());
        // The queries are lazy: ToList creates the tweens and starts them together. The task ends
        // with the last one, or at once if there are no parts.
        return Task.WhenAll(tweens.Select(tween => tween.ToTask(token)).ToList());
    }
}

/// <summary>Opens and closes a window quickly.</summary>
public sealed class WindowRapidTweenAnimator() : WindowScaleTweenAnimator(0.1f, instantHide: false);

/// <summary>Opens a window slowly and closes it at once.</summary>
public sealed class WindowRegularTweenAnimator() : WindowScaleTweenAnimator(0.35f, instantHide: true);
