using System.Numerics;
using Engine;
using Engine.UI;

namespace Game.Client.Season;

/// <summary>
/// A ring around the present level in the list. If that level isn't visible, the ring is at the edge beyond which it lies.
/// </summary>
public sealed class SeasonRewardsFiller : Component
{
    private const float MoveTime = 0.5f;

    private int _target;
    private Tween? _moving;

    public RecyclingList Scroll { get; set; } = null!;

    public UIObject Tracker { get; set; } = null!;

    /// <summary>Sets the level to follow.</summary>
    /// <param name="dataIndex">The index of its cell in the list.</param>
    /// <param name="isAtOnce">False if the ring is to glide there; <see cref="Animate"/> must follow in the same frame.</param>
    public void Track(int dataIndex, bool isAtOnce = true)
    {
        _moving?.Kill();
        _target = dataIndex;
        if (isAtOnce)
            Tracker.Rect.LocalPosition = FindPlace();
    }

    /// <summary>Lets the ring glide to the level it follows.</summary>
    public Task Animate(CancellationToken token)
    {
        _moving?.Kill();
        _moving = Tween.To(() => Tracker.Rect.LocalPosition, place => Tracker.Rect.LocalPosition = place, FindPlace(), MoveTime)
            .Ease(Ease.InOutSine).Real().Of(Tracker);
        return _moving.ToTask(token);
    }

    /// <summary>In the late update, because the list has moved by then.</summary>
    protected override void OnLateUpdated()
    {
        if (_moving is not { IsActive: true })
            Tracker.Rect.LocalPosition = FindPlace();
    }

    private Vector3 FindPlace()
    {
        Box view = Scroll.Rect.Box;
        float half = Tracker.Height / 2;
        float y = Scroll.GetCell(_target) is { } cell ? Tracker.Rect.Parent!.FromScreen(cell.Rect.ScreenCenter).Y
            : _target < Scroll.StartDataIndex ? view.Top
            : view.Y;
        return Tracker.Rect.LocalPosition with { Y = Math.Clamp(y, view.Y + half, view.Top - half) };
    }
}
