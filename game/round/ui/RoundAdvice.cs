namespace Game.Client.Round;

/// <summary>
/// Chooses the advice after a lost ride: equip something better from the inventory, or avoid the boss that ended it, or else what did
/// the most damage.
/// </summary>
public static class RoundAdvice
{
    public static string GetKey(
        bool hasEmptySlot, bool hasBetterPart, bool isBossToBlame, IReadOnlyDictionary<DamageSource, int> damageTaken)
    {
        if (hasEmptySlot)
            return "[round_advice_slot]";
        if (hasBetterPart)
            return "[round_advice_better]";
        if (isBossToBlame)
            return "[round_advice_boss]";
        return damageTaken.Count == 0 ? "[round_advice_gear]" : damageTaken.MaxBy(taken => taken.Value).Key switch
        {
            DamageSource.Enemy => "[round_advice_enemy]",
            DamageSource.Obstacle => "[round_advice_obstacle]",
            DamageSource.Boss => "[round_advice_boss]",
            DamageSource.Explosion or DamageSource.Mine or DamageSource.Puddle => "[round_advice_ground]",
            _ => "[round_advice_gear]",
        };
    }
}
