using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Short messages to the player, over the windows of any context.</summary>
public static class ContextExtensions
{
    /// <param name="key">The key of the text, with its brackets.</param>
    public static void ShowMessageNotification(this IClientContext context, string key)
    {
        UIModule uiModule = context.Get<UIModule>()!;
        if (!uiModule.IsWindowOpened<MessageNotificationWidget>())
            uiModule.Show<MessageNotificationWidget>();
        uiModule.GetWindow<MessageNotificationWidget>()!.ShowMessage(key);
    }

    /// <summary>Tells the player what is missing to pay a price.</summary>
    public static void ShowNotEnoughNotification(this IClientContext context, InventoryItemId itemId) =>
        context.ShowMessageNotification($"[notification_not_enough_{itemId switch
        {
            InventoryItemId.CurrencyEnergy => "energy",
            InventoryItemId.CurrencyGems => "gems",
            InventoryItemId.CurrencyCoins => "coins",
            >= InventoryItemId.DesignWeapon and <= InventoryItemId.DesignWheels => "designs",
            InventoryItemId.KeyCommon or InventoryItemId.KeyEpic => "keys",
            _ => "common",
        }}]");
}
