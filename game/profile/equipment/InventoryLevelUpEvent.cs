using Core;

namespace Game.Client;

public class InventoryLevelUpEvent(int levels) : Event
{
    public readonly int Levels = levels; // 0 if the player couldn't pay
}
