using Core.Client.Context;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>The colours and names of grades, and cards for equipment.</summary>
public static class EquipmentRegistry
{
    private const float CardWidth = 256;

    public static EquipmentItemWidget CreateEquipmentWidget(
        EquipmentItem item, UIObject root, IClientContext context, float width = CardWidth)
    {
        var widget = ItemWidget.Make<EquipmentItemWidget>(root, width);
        widget.Setup(context, item);
        return widget;
    }

    public static Sprite? GetIcon(string key)
    {
        Sprite? icon = Art.Icon(key);
        if (icon == null)
            Log.Error("no equipment icon with key = " + key);
        return icon;
    }

    public static Sprite? GetSlotIcon(EquipmentTypeId slot) => Art.Slot(slot.GetMemberDescription());

    /// <summary>The key of the text with the grade's name.</summary>
    public static string GetGradeDescription(int grade) => $"[grade_{((GradeId)grade).GetMemberDescription()}]";

    /// <summary>The colour of a grade. Sub-grades have the colour of their main grade.</summary>
    public static Color GetGradeImageColor(int grade) => Color.Hex((GradeId)grade switch
    {
        GradeId.Common => "97abb3",
        GradeId.Uncommon => "62bb33",
        GradeId.Rare => "2b97e6",
        <= GradeId.Epic02 => "9c46ea",
        <= GradeId.Legendary03 => "ffab12",
        _ => "ea2c49",
    });

    /// <summary>The colour of a grade's name on a light background.</summary>
    public static Color GetGradeTextColor(int grade) => Color.Hex((GradeId)grade switch
    {
        GradeId.Common => "566a73",
        GradeId.Uncommon => "2f7a17",
        GradeId.Rare => "1a67ac",
        <= GradeId.Epic02 => "6b24ae",
        <= GradeId.Legendary03 => "a25200",
        _ => "a3122f",
    });

    /// <summary>The icon of the bonus that a grade unlocks.</summary>
    public static Sprite? GetBonusIcon(int grade) => Art.Surface(Art.Grade(grade).Bonus);
}
