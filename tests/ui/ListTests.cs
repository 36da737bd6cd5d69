/*
 * Runs a recycling list with the test class itself as its source of count, sizes and cells. For an
 * element to be shown the list calls GetCellView, which takes a cell from the list and passes
 * MakeCell for when a new one is needed; _made counts the new ones. xUnit makes a new instance for
 * each test, so count and list start afresh.
 */
using Engine;
using Engine.UI;

namespace Tests.UI;

public sealed class ListTests : UITest, IListSource
{
    private readonly RecyclingList _list;
    private int _count = 100, _made;

    public ListTests()
    {
        var content = new UIObject("content") { Anchor = Anchor.TopEdge };
        var view = new UIObject("list", Root) { Size = new(1000, 1000), Content = { content } };
        _list = view.Add<RecyclingList>(list => list.Content = content.Rect);
        _list.Source = this;
    }

    /// <summary>
    /// Elements 0 to 3 show at first because 480 + 200 + 200 is 880, short of the view's 1000
    /// units. From 50 on, exactly five of 200 fit.
    /// </summary>
    [Fact]
    public void Shows_what_can_be_seen_with_few_cells()
    {
        // The first element is 480 units high, the others 200.
        Assert.Equal((0, 3), (_list.StartDataIndex, _list.EndDataIndex));
        _list.Jump(50);
        Assert.Equal((50, 54), (_list.StartDataIndex, _list.EndDataIndex));
        var cell = (TestCell)_list.GetCell(50)!;
        Assert.Equal(50, cell.Shown);
        Assert.Equal(_list.Rect.ScreenBox.Top, cell.Rect.ScreenBox.Top, 0.1);
        Assert.Null(_list.GetCell(10));

        _list.Jump(99);
        // A jump stops at the end of the content, so the last element stands at the lower edge and
        // not at the top.
        Assert.Equal((95, 99), (_list.StartDataIndex, _list.EndDataIndex));
        Assert.Equal(_list.Rect.ScreenBox.Y, _list.GetCell(99)!.Rect.ScreenBox.Y, 0.1);
        _list.Jump(-2);
        Assert.Equal(0, _list.StartDataIndex);
        Assert.InRange(_made, 5, 6);
    }

    [Fact]
    public void Follows_the_finger_and_a_wanted_jump()
    {
        Press(_list.Rect);
        // 375 pixels are 500 units, just more than the 480 of the first element.
        Move(_list.Rect.ScreenCenter + new System.Numerics.Vector2(0, 375));
        Release();
        Frames(300);
        Assert.True(_list.StartDataIndex >= 1);

        _list.Jump(20, 0.5f);
        // Half a second is 30 frames: after 15 the jump is under way, after 35 it is done.
        Frames(15);
        Assert.InRange(_list.StartDataIndex, 5, 19);
        Frames(20);
        Assert.Equal(20, _list.StartDataIndex);
    }

    /// <summary>
    /// One turn moves more than one element and less than two, so from 50 it shows 48 on the way up
    /// but 51 on the way down.
    /// </summary>
    [Theory]
    [InlineData(1, 48)]
    [InlineData(-1, 51)]
    public void The_wheel_turned_up_leads_up(float turn, int first)
    {
        _list.Jump(50);
        (Input.Wheel, Input.WheelPosition) = (turn, _list.Rect.ScreenCenter);
        Frames();
        Assert.Equal(first, _list.StartDataIndex);
    }

    [Fact]
    public void A_list_that_changes_keeps_its_place_and_a_short_one_stands_at_its_top()
    {
        _list.Jump(80);
        _list.Reload();
        Assert.Equal(80, _list.StartDataIndex);
        _count = 2;
        _list.Reload();
        Assert.Equal((0, 1), (_list.StartDataIndex, _list.EndDataIndex));
        Assert.Equal(_list.Rect.ScreenBox.Top, _list.GetCell(0)!.Rect.ScreenBox.Top, 0.1);
        _count = 0;
        _list.Reload();
        Assert.Equal(-1, _list.EndDataIndex);
    }

    public int GetNumberOfCells(RecyclingList list) => _count;

    public float GetCellViewSize(RecyclingList list, int dataIndex) => dataIndex == 0 ? 480 : 200;

    public ListCell GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        var cell = (TestCell)list.Take(MakeCell);
        // A taken cell may have shown another element before, so its index is set each time.
        cell.Shown = dataIndex;
        return cell;
    }

    private ListCell MakeCell()
    {
        _made++;
        return new UIObject("cell").Add<TestCell>();
    }

    private sealed class TestCell : ListCell
    {
        public int Shown { get; set; }
    }
}
