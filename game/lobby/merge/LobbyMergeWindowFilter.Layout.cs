using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyMergeWindowFilter
{
    /// <summary>Opens the list of filters and shows the present one.</summary>
    private readonly CapButton _buttonFilter;

    private readonly LobbyMergeWindowFilterItem[] _items =
        [new(null), .. Enum.GetValues<EquipmentTypeId>().Select(type => new LobbyMergeWindowFilterItem(type))];
    private readonly Frame _kinds;

    public LobbyMergeWindowFilter() : base("choice")
    {
        Anchor = Anchor.Fill;
        _buttonFilter = new CapButton("[lobby_merge_window_filter_all]", Cap.Blue, CapSize.S with { Height = 118, Padding = 30 })
        {
            Name = "filter", Icon = "filter", Width = 330, Clicked = Open,
        };
        foreach (LobbyMergeWindowFilterItem item in _items)
            item.Clicked = () => Choose(item);
        Header = new Row
        {
            Name = "header", Height = 150, Padding = new Edges(Theme.ScreenEdge, 20, Theme.ScreenEdge, 0),
            Content = { new Caption("[lobby_merge_window_parts]", Letters.Heading), new Gap(), _buttonFilter },
        };
        _kinds = new Frame
        {
            Name = "kinds", Anchor = Anchor.TopRight, Position = new(-32, -LobbyMergeWindow.SheetTop - 206), CatchesTouches = true,
            Content =
            {
                new Grid(4, LobbyMergeWindowFilterItem.KeyWidth, LobbyMergeWindowFilterItem.KeyHeight)
                {
                    Spacing = new(26, 56),
                    Content = { _items, new Row { Content = { new IconButton("close", Cap.Red) { Clicked = Close } } } },
                },
                new Picture(Art.Surface("pointer-steel"))
                {
                    Anchor = Anchor.TopRight.By(0.5f, 0), Position = new(-176, -18), IgnoresLayout = true,
                },
            },
        };
        // The list grows out of the arrow at its corner.
        _kinds.Rect.Pivot = new(0.86f, 1);
        // A tap beside the list closes it.
        var shade = new Shade();
        shade.Add<Button>().Clicked += Close;
        Content.Add([shade, _kinds]);
        // A quick second tap on the button that opened the list must not close it.
        Add<TouchGuard>();
    }

    /// <summary>The bar above the equipment list.</summary>
    public Row Header { get; }
}
