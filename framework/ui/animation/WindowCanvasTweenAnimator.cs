/*
 * Fades the canvas group from 0 to 1 on opening and to 0 on closing, or sets the end value at once
 * if the matching Instant flag is set.
 */
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Fades a window in and out. Needs a canvas group on the same object.</summary>
public sealed class WindowCanvasTweenAnimator : TweenAnimator
{
    public float TimeFade { get; set; } = 0.3f;

    public bool InstantShow { get; set; }

    public bool InstantHide { get; set; }

    private CanvasGroup Group => Get<CanvasGroup>()!;

    protected override async Task Show(CancellationToken token)
    {
        Group.Alpha = 0;
        if (InstantShow)
            Group.Alpha = 1;
        else
            await Group.FadeTo(1, TimeFade).Ease(Ease.InOutSine).Real().ToTask(token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        // No start value is set here, so closing during an unfinished opening fades on from the
        // current alpha.
        if (InstantHide)
            Group.Alpha = 0;
        else
            await Group.FadeTo(0, TimeFade).Ease(Ease.InOutSine).Real().ToTask(token);
    }
}
