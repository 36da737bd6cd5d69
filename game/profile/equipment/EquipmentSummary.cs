namespace Game.Client;

/// <summary>What equipment adds up to.</summary>
/// <param name="Bonuses">Bonus ids; each may stand here several times.</param>
public readonly record struct EquipmentSummary(int Health, int Attack, IReadOnlyList<string> Bonuses)
{
    public int GetPower() => Health + Attack;
}
