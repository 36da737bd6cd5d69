/*
 * Shows the records of one division as a recycled list and acts as the list's source. ReDraw
 * stores the records, and the list asks this widget for their number, the row height and a filled
 * cell by index. That is why _records is replaced before the list is set or reloaded.
 */
using Engine.UI;

namespace Game.Client;

/// <summary>The table of the player's division, scrolled to his own place.</summary>
public sealed class LeagueLocalWidget : UIObject, IListSource
{
    private const float RowHeight = 184;

    private readonly RecyclingList _scroll;
    private IReadOnlyList<LeagueRecord> _records = [];

    public LeagueLocalWidget() : base("local")
    {
        Anchor = Anchor.Fill;
        var content = new UIObject("rows") { Anchor = Anchor.TopEdge };
        Content.Add(content);
        Add<Mask>();
        _scroll = Add<RecyclingList>(list => list.Content = content.Rect);
    }

    public void ReDraw(IReadOnlyList<LeagueRecord> records)
    {
        _records = records;
        if (_scroll.Source == null)
            _scroll.Source = this;
        else
            _scroll.Reload();
        // Centres the player: a height of 1288 holds 7 rows, so (7 - 1) / 2 = 3 lie above him, and
        // index 50 makes the list jump to 47. Without a player's record, as in an empty list,
        // FindIndex gives -1 and the list isn't moved.
        int hero = records.ToList().FindIndex(record => record.IsHero), rowsAbove = (int)((Height / RowHeight - 1) / 2);
        if (hero >= 0)
            _scroll.Jump(hero - rowsAbove);
    }

    public int GetNumberOfCells(RecyclingList list) => _records.Count;

    public float GetCellViewSize(RecyclingList list, int dataIndex) => RowHeight;

    public ListCell GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        var item = (LeagueLocalItemWidget)list.Take(MakeItem);
        item.Setup(_records[dataIndex]);
        return item;
    }

    private static LeagueLocalItemWidget MakeItem() => new UIObject("driver").Add<LeagueLocalItemWidget>(item => item.Build());
}
