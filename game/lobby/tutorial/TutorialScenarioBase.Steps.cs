using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Tutorial;

namespace Game.Client.Lobby;

/// <summary>The steps that tutorials consist of.</summary>
public abstract partial class TutorialScenarioBase
{
    /// <summary>Seconds to wait for an element to appear before the tutorial is given up.</summary>
    private const float AppearTime = 2;

    protected void SetBlocker(bool value) => Shading.SetBlocker(value);

    /// <summary>Waits, with all touches blocked.</summary>
    protected Task Pause(float seconds, CancellationToken ct)
    {
        SetBlocker(true);
        return Wait.Seconds(seconds, ct);
    }

    protected async Task ShowTab(bool isSelected, LobbyTutorialAnchorType tab, string hintKey, float pause, CancellationToken ct)
    {
        if (isSelected)
            return;
        await FocusAndClickWait(tab, hintKey, ct);
        await Pause(pause, ct);
    }

    /// <summary>The window that the player has just opened.</summary>
    protected T GetOpened<T>() where T : Window =>
        _uiModule.IsWindowOpened<T>() ? _uiModule.GetWindow<T>()! : throw new OperationCanceledException($"{typeof(T).Name} is closed");

    protected Task FocusAndClickWait(LobbyTutorialAnchorType anchorType, string hintKey, CancellationToken ct,
        bool autoReset = true, TutorialHintPosition hintPosition = TutorialHintPosition.Default)
    {
        if (_lobbyTutorialModule.GetAnchor(anchorType) is { } target)
            return FocusAndClickWait(target, hintKey, ct, autoReset, hintPosition);
        Log.Error($"target [{anchorType}] is null");
        return Task.CompletedTask;
    }

    protected Task FocusAndClickWait(Button button, string hintKey, CancellationToken ct,
        bool autoReset = true, TutorialHintPosition hintPosition = TutorialHintPosition.Default) =>
        FocusAndClickWait(button.Rect, hintKey, ct, autoReset, hintPosition);

    /// <summary>Highlights an element and waits until the player taps on it. The tap has its normal effect.</summary>
    protected async Task FocusAndClickWait(RectTransform target, string hintKey, CancellationToken ct,
        bool autoReset = true, TutorialHintPosition hintPosition = TutorialHintPosition.Default)
    {
        await Wait.Until(IsThere, AppearTime, realTime: true, ct);
        SetBlocker(false);
        bool isClicked = false;
        List<Button> buttons = [];
        target.Object.GetInChildren(buttons);
        Button? button = buttons.Find(found => found.Object.IsActiveInHierarchy);
        Shading.MakeShadedBackground();
        Shading.SetTarget(target, button, hintKey, hintPosition);
        Shading.SetSingleCallback(() => isClicked = true);
        await Wait.Until(() => isClicked || !IsThere(), ct);
        if (!isClicked)
            throw new OperationCanceledException($"{target.Object.Name} has gone");
        button?.Click();
        if (autoReset)
            Shading.Reset(true);

        bool IsThere() => target.Object is { IsDestroyed: false, IsActiveInHierarchy: true };
    }

    /// <summary>Shows a text and waits for a tap anywhere.</summary>
    protected async Task ShowAndClickWait(string hintKey, CancellationToken ct,
        TutorialHintPosition hintPosition = TutorialHintPosition.Default)
    {
        SetBlocker(false);
        bool isClicked = false;
        Shading.SetSimple(hintKey, hintPosition);
        Shading.SetSingleCallback(() => isClicked = true);
        await Wait.Until(() => isClicked, ct);
    }

    /// <summary>
    /// Leads the player to a chest in the shop, which he opens with a key. The very first chest contains a certain weapon.
    /// </summary>
    protected async Task OpenChest(bool isEpic, string tabKey, string chestKey, CancellationToken ct)
    {
        await ShowTab(Navigation.IsSelectedShop, LobbyTutorialAnchorType.NavigationShop, tabKey, 0.3f, ct);
        ShopWindow shop = GetOpened<ShopWindow>();
        shop.Show(InventoryItemId.KeyCommon, null);
        var section = (ShopChestSectionWidget)shop.GetSection(ShopSectionId.Chests)!;
        ShopChestItemWidget chest = isEpic ? section.ChestEpic : section.ChestCommon;
        if (Progress.CounterChestOpened == 0 && !isEpic && Config.ChestEquipmentReward.Length > 0)
            chest.SetSpecificReward(_inventoryModule.CreateEquipment(Config.ChestEquipmentReward));
        await FocusAndClickWait(chest.ButtonBuyKey, chestKey, ct, hintPosition: TutorialHintPosition.Bottom);
        await Pause(0.3f, ct);
    }
}
