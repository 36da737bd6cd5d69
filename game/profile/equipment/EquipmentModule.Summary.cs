using Game.Client.Items;

namespace Game.Client;

/// <summary>The attack, health and bonuses that equipment gives.</summary>
public partial class EquipmentModule
{
    public EquipmentSummary GetSummary(EquipmentItem item)
    {
        if (GetConfig(item) is not { } config)
            return new EquipmentSummary(0, 0, []);

        int value = config.BasicCharacteristicValue
            + ByGrade(config.BasicCharacteristicDelta) * Math.Max(0, item.Level - 1)
            + ByGrade(config.BasicCharacteristicGradeDelta);
        bool isAttack = EquipmentGroups.EquipmentAttack.Contains(config.EquipmentType);
        return new EquipmentSummary(isAttack ? 0 : value, isAttack ? value : 0, GetBonuses(config, (GradeId)item.Grade));

        int ByGrade(List<int> list) => list[Math.Min(item.Grade, list.Count - 1)];
    }

    public EquipmentSummary GetSummary(IEnumerable<EquipmentItem> items)
    {
        int health = 0, attack = 0;
        List<string> bonuses = [];
        foreach (EquipmentItem item in items)
        {
            EquipmentSummary summary = GetSummary(item);
            health += summary.Health;
            attack += summary.Attack;
            bonuses.AddRange(summary.Bonuses);
        }
        return new EquipmentSummary(health, attack, bonuses);
    }

    /// <summary>The kart's attack, health and bonuses at the start of a round, from vehicle, equipment and talents.</summary>
    public EquipmentSummary GetTotalSummary()
    {
        EquipmentSummary items = GetSummary(GetAllEquipments().Values);
        VehicleConfig? vehicle = GetVehicleConfig();
        float healthFactor = 1, attackFactor = 1;
        foreach (string bonusId in items.Bonuses)
        {
            if (_bonusConfigStorage.GetConfig(bonusId) is not { } bonus)
                continue;
            (float health, float attack) = GetEquipmentRelativeBonus(bonus);
            healthFactor += health;
            attackFactor += attack;
        }
        return new EquipmentSummary(
            (int)(((vehicle?.Health ?? 0) + items.Health + _talentsModule.TotalHealth) * healthFactor),
            (int)(((vehicle?.Attack ?? 0) + items.Attack + _talentsModule.TotalAttack) * attackFactor),
            items.Bonuses);
    }

    /// <summary>Calculates the summary anew. To be called after every change of equipment, vehicle, levels or talents.</summary>
    public void UpdateTotalSummary()
    {
        BufferedSummary = GetTotalSummary();
        BufferBetterItems();
    }

    public (float Health, float Attack) GetEquipmentRelativeBonus(EquipmentBonusConfig bonus) => bonus.BonusType switch
    {
        EquipmentBonusType.BonusRelativeHealth => (bonus.Value, 0),
        EquipmentBonusType.BonusRelativeAttack => (0, bonus.Value),
        _ => (0, 0),
    };

    /// <summary>The bonuses that an item has at a grade: those of this grade's group and of all lower ones.</summary>
    private static List<string> GetBonuses(EquipmentConfig config, GradeId grade) =>
        [.. config.GetBonuses().Where(bonus => bonus.Grade <= grade).Select(bonus => bonus.Id)];
}
