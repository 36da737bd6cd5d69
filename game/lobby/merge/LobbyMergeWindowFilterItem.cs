/*
 * Builds one button of a slot filter. A null type gives the translated "all" label without a
 * picture, and any other type gives the slot's picture without text. SetSelected switches colour
 * and check mark together, so the two can't disagree.
 */
using Core.Util;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A button that filters the list by one slot, or shows all equipment.</summary>
public sealed class LobbyMergeWindowFilterItem : CapButton
{
    public const float KeyWidth = 264, KeyHeight = 244;

    private readonly Picture _check = new("check", 92) { Name = "check", Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -4, IgnoresLayout = true };

    /// <param name="type">Null for all slots.</param>
    public LobbyMergeWindowFilterItem(EquipmentTypeId? type)
        : base(type == null ? "[lobby_merge_window_filter_all]" : "", Cap.Steel,
            CapSize.Side with { Height = KeyHeight, Icon = 140, Letters = Letters.Outlined(76, 12, 6) })
    {
        EquipmentTypeId = type;
        Width = KeyWidth;
        Name = type?.GetMemberDescription() ?? "all";
        // Name is also the key of the slot picture, so it has to be set before this line and has
        // to match a picture's name.
        if (type != null)
            IconSprite = Art.Slot(Name);
        Content.Add(_check);
    }

    public EquipmentTypeId? EquipmentTypeId { get; }

    public void SetSelected(bool value)
    {
        Paint = value ? Cap.Green : Cap.Steel;
        _check.IsActive = value;
    }
}
