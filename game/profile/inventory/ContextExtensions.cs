using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>Short messages to the player.</summary>
public static class ContextExtensions
{
    /// <param name="key">Of a text, with its brackets.</param>
    public static void ShowMessageNotification(this IClientContext context, string key) => Log.Info(key);

    public static void ShowNotEnoughNotification(this IClientContext context, InventoryItemId itemId) =>
        context.ShowMessageNotification("[notification_not_enough_common]");
}
