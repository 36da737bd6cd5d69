using Core.Client.Context;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>What the economy asks of the lobby. Other contexts have none, so what can only be shown there waits.</summary>
public interface ILobby : IClientContextElement
{
    /// <summary>Only the common windows are open, and no lesson is running.</summary>
    bool IsLobbyInterfaceReadyForShowing();

    /// <summary>Opens the shop where the item is sold.</summary>
    void SwitchToShop(InventoryItemId itemId);

    /// <summary>Grants through the window of plain rewards.</summary>
    void ShowRewards(RewardArgs rewards);

    /// <inheritdoc cref="ShowRewards(RewardArgs)"/>
    void ShowRewards(Source source, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items);

    /// <summary>Grants by opening a chest.</summary>
    void ShowChest(ChestBoxWidget.Color color, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items);

    /// <summary>Grants the reward of an account level.</summary>
    void ShowLevelReward(int level, Dictionary<InventoryItemId, int> items);
}
