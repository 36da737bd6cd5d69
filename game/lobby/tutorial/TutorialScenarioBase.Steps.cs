using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Tutorial;

namespace Game.Client.Lobby;

/// <summary>What lessons are made of.</summary>
public abstract partial class TutorialScenarioBase
{
    /// <summary>Seconds that a window has to bring up what the lesson points at.</summary>
    private const float AppearTime = 2;

    protected void SetBlocker(bool value) => Shading.SetBlocker(value);

    /// <summary>While a screen changes, nothing can be pressed.</summary>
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

    /// <summary>The window that the last tap has opened.</summary>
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

    /// <summary>Darkens all but the target and waits for the tap on it, which then does what it always does.</summary>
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

    /// <summary>Says something, and waits for a tap anywhere.</summary>
    protected async Task ShowAndClickWait(string hintKey, CancellationToken ct, TutorialHintPosition hintPosition = TutorialHintPosition.Default)
    {
        SetBlocker(false);
        bool isClicked = false;
        Shading.SetSimple(hintKey, hintPosition);
        Shading.SetSingleCallback(() => isClicked = true);
        await Wait.Until(() => isClicked, ct);
    }

    /// <summary>Leads to the shop's chest and opens it with a key. The first chest of all holds a gun; others keep what chance puts in.</summary>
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
