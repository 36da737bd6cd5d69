namespace Game.Client;

/// <summary>The sum of all equipment.</summary>
/// <param name="Bonuses">The ids of all bonuses. The same id can occur several times.</param>
public readonly record struct EquipmentSummary(int Health, int Attack, IReadOnlyList<string> Bonuses)
{
    public int GetPower() => Health + Attack;
}
