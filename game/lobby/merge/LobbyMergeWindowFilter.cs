using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>
/// Filters the equipment list by slot: by the player's choice, or during a merge by the slot of the item that is being merged.
/// </summary>
public sealed partial class LobbyMergeWindowFilter : UIObject
{
    private readonly Restartable _opening = new();
    private LobbyMergeWindowScroll _scroll = null!;
    private EquipmentTypeId? _filteringTypeId;
    private EquipmentItem? _temporary;
    private UIObject? _litButton;

    public void Setup(IClientContext context, LobbyMergeWindow window)
    {
        _scroll = window.Scroll;
        (_filteringTypeId, _temporary) = (null, null);
        Close();
        Filter();
        _scroll.Equipments.ToTop();
    }

    /// <summary>Sets the player's choice.</summary>
    /// <param name="type">Null for all slots.</param>
    public void SetFilter(EquipmentTypeId? type)
    {
        (_filteringTypeId, _temporary) = (type, null);
        Filter();
        _scroll.Equipments.ToTop();
    }

    /// <summary>Shows only equipment for the slot of this item, while it is being merged.</summary>
    public void SetFilter(EquipmentItem item)
    {
        _temporary = item;
        Filter();
        _scroll.Equipments.ToTop();
    }

    /// <summary>Returns to the player's choice after a merge.</summary>
    public void ResetFilter()
    {
        _temporary = null;
        Filter();
    }

    public void Open()
    {
        Close();
        IsActive = true;
        // A bright copy of the button, in front of the darkened background.
        _litButton = _buttonFilter.CopyPicture(this);
        _litButton.Scale = 1;
        _kinds.Scale = 0;
        _kinds.ScaleTo(1, 0.3f).Ease(Ease.OutBack).Real().ToTask(_opening.Restart(default)).Forget();
    }

    public void Close()
    {
        _opening.Cancel();
        _litButton?.Destroy();
        _litButton = null;
        IsActive = false;
    }

    /// <summary>Updates the list for the present filter.</summary>
    public void Filter()
    {
        Header.IsActive = _temporary == null;
        foreach (LobbyMergeWindowFilterItem item in _items)
            item.SetSelected(item.EquipmentTypeId == _filteringTypeId);
        _buttonFilter.Label.Object.IsActive = _filteringTypeId == null;
        _buttonFilter.IconSprite = _filteringTypeId is { } own ? EquipmentRegistry.GetSlotIcon(own) : Art.Icon("filter");

        if (_temporary != null)
            _scroll.ShowByItem(_temporary);
        else
            _scroll.ShowByQuality(_filteringTypeId);
    }

    private void Choose(LobbyMergeWindowFilterItem item)
    {
        SetFilter(item.EquipmentTypeId);
        Close();
    }
}
