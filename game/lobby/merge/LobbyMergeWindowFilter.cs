using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>
/// Narrows the list to one kind of equipment: the player's choice, or for as long as a part is being merged the kind of that
/// part.
/// </summary>
public sealed class LobbyMergeWindowFilter : Component
{
    private LobbyMergeWindowScroll _scroll = null!;
    private EquipmentTypeId? _filteringTypeId;
    private (EquipmentItem Item, EquipmentTypeId Type)? _temporary;

    /// <summary>Opens the choice, and shows what is in force.</summary>
    public CapButton ButtonFilter { get; set; } = null!;

    public Button[] ButtonsFilterClose { get; set; } = [];

    /// <summary>The row above the list.</summary>
    public UIObject Container { get; set; } = null!;

    public UIObject ContainerFilter { get; set; } = null!;

    public LobbyMergeWindowFilterItem[] Items { get; set; } = [];

    public void Setup(IClientContext context, LobbyMergeWindow window)
    {
        _scroll = window.Scroll;
        (_filteringTypeId, _temporary) = (null, null);
        Close();
        Filter();
    }

    public void SetFilter(EquipmentTypeId type)
    {
        (_filteringTypeId, _temporary) = (type, null);
        Filter();
    }

    /// <summary>For as long as the item is being merged.</summary>
    public void SetFilter(EquipmentItem item, EquipmentTypeId type)
    {
        _temporary = (item, type);
        Filter();
    }

    /// <summary>Drops the filter of the merge if there is one, else the player's own.</summary>
    public void ResetFilter()
    {
        if (_temporary != null)
            _temporary = null;
        else
            _filteringTypeId = null;
        Filter();
    }

    public void Open() => ContainerFilter.IsActive = true;

    public void Close() => ContainerFilter.IsActive = false;

    protected override void OnCreated()
    {
        ButtonFilter.Clicked = Open;
        foreach (Button button in ButtonsFilterClose)
            button.Clicked += Close;
        foreach (LobbyMergeWindowFilterItem item in Items)
            item.Key.Clicked = () => OnButtonFilterItem(item);
    }

    private void Filter()
    {
        Container.IsActive = _temporary == null;
        foreach (LobbyMergeWindowFilterItem item in Items)
            item.SetSelected(item.EquipmentTypeId == _filteringTypeId);
        ButtonFilter.Label.Object.IsActive = _filteringTypeId == null;
        ButtonFilter.IconSprite = _filteringTypeId is { } own ? EquipmentRegistry.GetSlotIcon(own) : Art.Icon("filter");

        if (_temporary is { } merge)
            _scroll.SortByItem(merge.Item);
        else
            _scroll.SortByQuality();
        if ((_temporary?.Type ?? _filteringTypeId) is { } type)
            _scroll.Filter(type);
        else
            _scroll.ResetFilter();
    }

    private void OnButtonFilterItem(LobbyMergeWindowFilterItem item)
    {
        if (item.EquipmentTypeId is { } type)
            SetFilter(type);
        else
            ResetFilter();
        Close();
    }
}
