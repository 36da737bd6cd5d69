using Engine;
using Engine.UI;

namespace Game.Client.Season;

/// <summary>A ring round the present level. When that row is out of sight it waits at the edge behind which it lies.</summary>
public sealed class SeasonRewardsFiller : Component
{
    private int _target;

    public RecyclingList Scroll { get; set; } = null!;

    public UIObject Tracker { get; set; } = null!;

    /// <param name="dataIndex">The cell of the list.</param>
    public void Track(int dataIndex)
    {
        _target = dataIndex;
        Place();
    }

    /// <summary>After the list has moved.</summary>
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
