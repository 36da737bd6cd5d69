/*
 * Runs two steps one after the other, the background's colour and the window's alpha, and swaps
 * their order on closing. WindowParts looks both up on first use and is then kept, together with
 * the background colour it found. A part that is missing has its step skipped.
 */
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Darkens the background and then fades the window in; when closing, the other way round.</summary>
public sealed class WindowFadeTweenAnimator : TweenAnimator
{
    private WindowParts? _parts;

    public float TimeFade { get; set; } = 0.3f;

    public float TimeBackground { get; set; } = 0.1f;

    public bool InstantHide { get; set; }

    /// <summary>
    /// Must be built before the background is recoloured, because the colour found then becomes
    /// ShownColor. Vanish does so by reading it first.
    /// </summary>
    private WindowParts Parts => _parts ??= new WindowParts(Object);

    private CanvasGroup? Group => Parts.Window?.Get<CanvasGroup>();

    protected override async Task Show(CancellationToken token)
    {
        // Both parts start invisible, so the window stays hidden while the background darkens.
        Vanish();
        if (Parts.Background is { } background)
            await background.ColorTo(Parts.ShownColor, TimeBackground).Ease(Ease.InOutSine).Real().ToTask(token);
        if (Group is { } group)
            await group.FadeTo(1, TimeFade).Ease(Ease.InOutSine).Real().ToTask(token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        if (InstantHide)
        {
            Vanish();
            return;
        }
        if (Group is { } group)
            await group.FadeTo(0, TimeFade).Ease(Ease.InOutSine).Real().ToTask(token);
        if (Parts.Background is { } background)
            await background.ColorTo(Parts.HiddenColor, TimeBackground).Ease(Ease.InOutSine).Real().ToTask(token);
    }

    private void Vanish()
    {
        if (Group is { } group)
            group.Alpha = 0;
        if (Parts.Background is { } background)
            background.Color = Parts.HiddenColor;
    }
}
