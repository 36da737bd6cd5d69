using Core.Client.Json;
using Engine;
using Newtonsoft.Json;

namespace Game.Client.Items;

/// <summary>A kind of equipment. For grades beyond the end of a list, its last entry is used.</summary>
[JsonType("equipment_config")]
public class EquipmentConfig
{
    [JsonProperty("equipment_id")] public string EquipmentId = "";
    [JsonProperty("equipment_type")] public EquipmentTypeId EquipmentType;
    [JsonProperty("icon_ids")] public List<string> IconIds = [];
    [JsonProperty("min_grade")] public int MinGrade; // the lowest grade; kinds above 0 are called super equipment
    [JsonProperty("basic_characteristic_value")] public int BasicCharacteristicValue; // attack or health, depending on the slot
    // For each grade, added for each level above the first.
    [JsonProperty("basic_characteristic_delta")] public List<int> BasicCharacteristicDelta = [];
    [JsonProperty("basic_characteristic_grade_delta")] public List<int> BasicCharacteristicGradeDelta = []; // for each grade, added once
    [JsonProperty("bonus_common")] public List<string> BonusCommon = [];
    [JsonProperty("bonus_uncommon")] public List<string> BonusUncommon = [];
    [JsonProperty("bonus_rare")] public List<string> BonusRare = [];
    [JsonProperty("bonus_epic")] public List<string> BonusEpic = [];
    [JsonProperty("bonus_legendary")] public List<string> BonusLegendary = [];
    [JsonProperty("bonus_mythic")] public List<string> BonusMythic = [];
    [JsonProperty("ability_id")] public AbilityId AbilityId; // the ability that the kart gets from it

    /// <summary>All bonuses, each with the grade that unlocks it.</summary>
    public IEnumerable<(string Id, GradeId Grade)> GetBonuses()
    {
        (List<string> Ids, GradeId Grade)[] grades =
        [
            (BonusCommon, GradeId.Common), (BonusUncommon, GradeId.Uncommon), (BonusRare, GradeId.Rare),
            (BonusEpic, GradeId.Epic), (BonusLegendary, GradeId.Legendary), (BonusMythic, GradeId.Mythic),
        ];
        return grades.SelectMany(grade => grade.Ids.Select(id => (id, grade.Grade)));
    }

    public bool IsSuperGrade() => MinGrade > 0;

    public string GetIconId(int grade)
    {
        if (IconIds.Count > 0)
            return IconIds[Math.Min(grade, IconIds.Count - 1)];

        Log.Error($"no icons for grade {grade}");
        return "";
    }
}
