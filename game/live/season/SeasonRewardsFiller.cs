using Engine;
using Engine.UI;

namespace Game.Client.Season;

/// <summary>
/// A ring around the present level in the list. If that level isn't visible, the ring is at the edge beyond which it lies.
/// </summary>
public sealed class SeasonRewardsFiller : Component
{
    private int _target;

    public RecyclingList Scroll { get; set; } = null!;

    public UIObject Tracker { get; set; } = null!;

    /// <summary>Sets the level to follow.</summary>
    /// <param name="dataIndex">The index of its cell in the list.</param>
    public void Track(int dataIndex)
    {
        _target = dataIndex;
        Place();
    }

    /// <summary>In the late update, because the list has moved by then.</summary>
    protected override void OnLateUpdated() => Place();

    private void Place()
    {
        Box view = Scroll.Rect.Box;
        float half = Tracker.Height / 2;
        float y = Scroll.GetCell(_target) is { } cell ? Tracker.Rect.Parent!.FromScreen(cell.Rect.ScreenCenter).Y
            : _target < Scroll.StartDataIndex ? view.Top
            : view.Y;
        Tracker.Rect.LocalPosition = Tracker.Rect.LocalPosition with { Y = Math.Clamp(y, view.Y + half, view.Top - half) };
    }
}
