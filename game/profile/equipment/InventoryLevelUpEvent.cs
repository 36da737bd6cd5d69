using Core;

namespace Game.Client;

/// <summary>The player has tried to raise the level of a piece of equipment.</summary>
public class InventoryLevelUpEvent(int levels) : Event
{
    public readonly int Levels = levels; // 0 if the player couldn't pay
}
