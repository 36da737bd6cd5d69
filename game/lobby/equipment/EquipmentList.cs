using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>A scrolling list of equipment in rows. Only visible rows have cards, so a list of any length is fast.</summary>
public sealed class EquipmentList : Component, IListSource
{
    public const float CardWidth = 252;

    /// <summary>Space above each row for symbols that extend beyond the cards.</summary>
    public const float Air = 30;

    private const int Columns = 5;
    private const float RowHeight = CardWidth + Air;

    private List<EquipmentItem> _items = [];
    private IClientContext? _context;
    private Func<ListCell> _makeRow = null!;
    private Func<ListCell> _makeFooter = null!;

    public RecyclingList List { get; set; } = null!;

    public UIObject Footer { get; set; } = null!;

    public float FooterHeight { get; set; }

    /// <summary>Adds the present symbols to a card, such as "can be merged".</summary>
    public Action<EquipmentItemWidget>? Dress { get; set; }

    /// <summary>Called when a card is pressed; without it the item's window opens.</summary>
    public Action<EquipmentItemWidget>? Pressed { get; set; }

    /// <summary>The items in the order in which they are shown.</summary>
    public IReadOnlyList<EquipmentItem> Items => _items;

    private int Rows => (_items.Count + Columns - 1) / Columns;

    private IEnumerable<EquipmentListRow> SeenRows =>
        Enumerable.Range(List.StartDataIndex, List.EndDataIndex - List.StartDataIndex + 1).Select(List.GetCell).OfType<EquipmentListRow>();

    /// <summary>Creates a list.</summary>
    /// <param name="footer">Shown below the last row.</param>
    public static EquipmentList Make(UIObject footer, float footerHeight)
    {
        // Hidden until the end of the list becomes visible.
        footer.IsActive = false;
        var rows = new UIObject("rows") { Anchor = Anchor.TopEdge, Content = { footer } };
        var view = new UIObject("list") { Content = { rows } };
        view.Add<Mask>();
        RecyclingList scroll = view.Add<RecyclingList>(list => list.Content = rows.Rect);
        return view.Add<EquipmentList>(list => (list.List, list.Footer, list.FooterHeight) = (scroll, footer, footerHeight));
    }

    public void Show(IClientContext context, IEnumerable<EquipmentItem> items)
    {
        _context = context;
        _items = [.. items];
        if (List.Source == null)
            List.Source = this;
        else
            List.Reload();
    }

    public void ToTop() => List.Jump(0);

    /// <summary>Updates only the symbols on the cards.</summary>
    public void ReDress()
    {
        if (Dress == null || List.StartDataIndex < 0)
            return;
        foreach (EquipmentListRow row in SeenRows)
            row.Cards.ForEach(Dress);
    }

    /// <summary>The card of an item. Scrolls to it if it isn't visible.</summary>
    public EquipmentItemWidget? GetCard(EquipmentItem item)
    {
        int index = _items.IndexOf(item);
        if (index < 0)
            return null;
        if (List.GetCell(index / Columns) == null)
            List.Jump(index / Columns);
        return ((EquipmentListRow)List.GetCell(index / Columns)!).Cards[index % Columns];
    }

    int IListSource.GetNumberOfCells(RecyclingList list) => Rows + 1;

    float IListSource.GetCellViewSize(RecyclingList list, int dataIndex) => dataIndex < Rows ? RowHeight : FooterHeight;

    ListCell IListSource.GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        if (dataIndex == Rows)
            return list.Take(_makeFooter);
        var row = (EquipmentListRow)list.Take(_makeRow);
        row.Setup(_context!, _items.Skip(dataIndex * Columns).Take(Columns), Dress, Pressed);
        return row;
    }

    protected override void OnCreated()
    {
        _makeRow = () => new UIObject("row").Add<EquipmentListRow>();
        _makeFooter = () => Footer.Add<EquipmentListFooter>();
    }

    private sealed class EquipmentListFooter : ListCell;
}
