using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>Parts in rows. Only the rows that can be seen have cards, so a thousand parts scroll like ten.</summary>
public sealed class EquipmentList : Component, IListSource
{
    public const float CardWidth = 252;

    /// <summary>Above each row, so that marks can hang over the cards of the first one.</summary>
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

    /// <summary>Gives a card the marks that its item has at the moment.</summary>
    public Action<EquipmentItemWidget>? Dress { get; set; }

    /// <summary>Instead of opening the item's window.</summary>
    public Action<EquipmentItemWidget>? Pressed { get; set; }

    /// <summary>In the order in which they stand.</summary>
    public IReadOnlyList<EquipmentItem> Items => _items;

    private int Rows => (_items.Count + Columns - 1) / Columns;

    private IEnumerable<EquipmentListRow> SeenRows =>
        Enumerable.Range(List.StartDataIndex, List.EndDataIndex - List.StartDataIndex + 1).Select(List.GetCell).OfType<EquipmentListRow>();

    /// <summary>A list to be placed.</summary>
    /// <param name="footer">Stands below the last row.</param>
    public static EquipmentList Make(UIObject footer, float footerHeight)
    {
        // Until the list comes to its end.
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

    /// <summary>The marks alone have changed.</summary>
    public void ReDress()
    {
        if (Dress == null || List.StartDataIndex < 0)
            return;
        foreach (EquipmentListRow row in SeenRows)
            row.Cards.ForEach(Dress);
    }

    /// <summary>The item's card, which is brought into view when it is not.</summary>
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
