using Core.Client.Context;
using Game.Client.UI;

namespace Game.Client;

/// <summary>
/// What other modules need from the lobby. Contexts without a lobby have none, so rewards that can only be shown there wait.
/// </summary>
public interface ILobby : IClientContextElement
{
    /// <summary>Whether the lobby can open a window by itself: only its usual windows are open, and no tutorial is running.</summary>
    bool IsLobbyInterfaceReadyForShowing();

    /// <summary>Opens the shop at the section that sells this item.</summary>
    void SwitchToShop(InventoryItemId itemId);

    /// <summary>Gives rewards in a simple reward window.</summary>
    void ShowRewards(RewardArgs rewards);

    /// <inheritdoc cref="ShowRewards(RewardArgs)"/>
    void ShowRewards(Source source, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items);

    /// <summary>Gives rewards by opening a chest.</summary>
    void ShowChest(ChestBoxWidget.Color color, List<EquipmentItem> equipment, Dictionary<InventoryItemId, int> items);

    /// <summary>Gives the reward for a level of the account.</summary>
    void ShowLevelReward(int level, Dictionary<InventoryItemId, int> items);
}
