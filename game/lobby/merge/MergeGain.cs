/*
 * Shows one value of an item before and after a merge, as a row of icon, name, old number, arrow
 * and new number. The constructor only lays out the row, with an empty name and no numbers.
 * SetupStat or SetupLevel has to be called afterwards; both fetch the modules from the context,
 * read the two values and hand them to Show.
 */
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A number of an item before and after the merge, such as its attack.</summary>
public sealed class MergeGain : UIObject
{
    private static readonly Color More = Color.Hex("2f7a17");

    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private readonly Picture _icon;
    private readonly Caption _name, _from, _to;

    /// <param name="isWide">Whether the name is on the left and the numbers are on the right.</param>
    public MergeGain(float letters, bool isWide) : base("gain")
    {
        _icon = new Picture("attack", letters * (isWide ? 1.5f : 1.1f));
        _name = new Caption("", Letters.Reading with { Size = letters * 0.8f, Color = Theme.BoneQuietText });
        _from = new Caption("", Letters.Plate with { Size = letters });
        _to = new Caption("", Letters.Plate with { Size = letters * (isWide ? 1.15f : 1), Color = More });
        Add<RowLayout>(layout => (layout.Align, layout.Spacing) = (Align.Center, letters * 0.28f));
        var arrow = new Picture(Art.Surface("arrow")) { Color = Color.Hex("b88a4a") };
        // In the narrow form null stands in place of the gap, so Add has to accept null entries.
        Content.Add([_icon, _name, isWide ? new Gap() : null, _from, arrow, _to]);
        Rect.FitHeight = true;
        // The wide form gets its width from outside, which leaves the gap room to push the numbers
        // to the right. The narrow form is only as wide as its content.
        Rect.FitWidth = !isWide;
    }

    /// <summary>Shows the attack or the health, whichever the item has.</summary>
    public void SetupStat(IClientContext context, EquipmentItem before, EquipmentItem after)
    {
        // The modules are null until the context has filled them, so this comes before the first
        // use.
        context.Fill(this);
        EquipmentSummary from = _equipmentModule.GetSummary(before), to = _equipmentModule.GetSummary(after);
        // The old item alone decides, so both numbers are of the same kind. With attack 0 and
        // health 120 before and 150 after, the row shows health, 120 and 150. An item with both
        // values shows only its attack.
        if (from.Attack == 0)
            Show("health", "[hp_label]", from.Health, to.Health);
        else
            Show("attack", "[attack_label]", from.Attack, to.Attack);
    }

    /// <summary>Shows the highest possible level.</summary>
    public void SetupLevel(IClientContext context, EquipmentItem before, EquipmentItem after)
    {
        context.Fill(this);
        Show("up", "[lobby_merge_window_max_level]", _equipmentModule.GetMaxLevel(before), _equipmentModule.GetMaxLevel(after));
    }

    private void Show(string icon, string name, int from, int to)
    {
        _icon.Sprite = Art.Icon(icon);
        _name.Text = _localizationModule.Translate(name);
        (_from.Text, _to.Text) = ($"{from}", $"{to}");
    }
}
