/*
 * Keeps the lobby's tab bar in step with the screen that is shown. The Show and On methods all go
 * through Request, which asks the transition to switch the screen and, if that succeeds, lets
 * Animate move the selection to the new button. Separately, game events only set a flag, from
 * which OnUpdated refreshes the badges once in the frame. Setup has to run before tabs are
 * requested, since it fetches the modules and the transition.
 */
using System.Numerics;
using Core;
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.Season;

namespace Game.Client.Lobby;

/// <summary>
/// The lobby's five tabs. Every switch of tabs is done here, whether pressed or requested by code. While one is running, others
/// are ignored. Badges on the tabs show where something can be done.
/// </summary>
public sealed class LobbyInterfaceNavigation : Component
{
    /// <summary>
    /// Holds the one follow-up update of the badges that may be waiting.
    /// </summary>
    private readonly Restartable _ctsNotifications = new();
    private IDisposable[] _observers = [];
    private LobbyInterfaceNavigationButton[]? _buttons;
    /// <summary>
    /// True from the start of Animate until the new button's animation ends; Request refuses
    /// everything meanwhile.
    /// </summary>
    private bool _isHandling;
    private bool _isChanged;
    [FromContext] private readonly ShopModule _shopModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly TalentsModule _talentsModule = null!;
    [FromContext] private readonly QuestModule _questModule = null!;
    [FromContext] private readonly SeasonModule _seasonModule = null!;
    [FromContext] private readonly DailyRewardsModule _dailyRewardsModule = null!;
    [FromContext] private readonly LobbyLifecycleModule _lobbyLifecycleModule = null!;
    private LobbyMenuTransition _transition = null!;
    private LobbyInterfaceNavigationButton _selection = null!;

    public RectTransform ContainerNavigation { get; set; } = null!;

    public LobbyInterfaceNavigationButton ButtonShop { get; set; } = null!;

    public LobbyInterfaceNavigationButton ButtonEquipment { get; set; } = null!;

    public LobbyInterfaceNavigationButton ButtonBattle { get; set; } = null!;

    /// <summary>The button of the season tab.</summary>
    public LobbyInterfaceNavigationButton ButtonTrials { get; set; } = null!;

    public LobbyInterfaceNavigationButton ButtonTalents { get; set; } = null!;

    public bool IsSelectedShop => _selection == ButtonShop;

    public bool IsSelectedEquipments => _selection == ButtonEquipment;

    public bool IsSelectedBattle => _selection == ButtonBattle;

    public bool IsSelectedTalents => _selection == ButtonTalents;

    /// <summary>Whether there is still something to do on the open tab.</summary>
    public bool IsSelectedLit => _selection.IsLit;

    /// <summary>
    /// The order is that of the tabs from left to right and has to agree with the neighbours given
    /// in Setup. The array is kept after the first use, so all button properties must be set before
    /// then.
    /// </summary>
    private LobbyInterfaceNavigationButton[] Buttons =>
        _buttons ??= [ButtonShop, ButtonEquipment, ButtonBattle, ButtonTrials, ButtonTalents];

    /// <summary>Sets the tabs up and opens the battle tab.</summary>
    public void Setup(IClientContext context, LobbyInterfaceWidget widget)
    {
        context.Fill(this);
        _transition = _lobbyLifecycleModule.MenuTransition;

        // Each button gets its left and right neighbour; null marks the end of the bar.
        ButtonShop.Setup(ContainerNavigation, null, ButtonEquipment);
        ButtonEquipment.Setup(ContainerNavigation, ButtonShop, ButtonBattle);
        ButtonBattle.Setup(ContainerNavigation, ButtonEquipment, ButtonTrials);
        ButtonTrials.Setup(ContainerNavigation, ButtonBattle, ButtonTalents);
        ButtonTalents.Setup(ContainerNavigation, ButtonTrials, null);
        _selection = ButtonBattle;
        ButtonBattle.SetSelected(true).Forget();
        // This has to be cleared before ShowBattle below, which would otherwise be ignored.
        _isHandling = false;
        UpdateNotifications(true);
        ShowBattle();
    }

    public void ShowShop(InventoryItemId itemId) => Request(ButtonShop, () => _transition.ShowShop(itemId));

    public void ShowShop(ShopConfig config) => Request(ButtonShop, () => _transition.ShowShop(config));

    public void ShowEquipment() => Request(ButtonEquipment, _transition.ShowEquipment);

    public void ShowBattle() => Request(ButtonBattle, _transition.ShowBattle);

    public void ShowSeason(SeasonTab tab) => Request(ButtonTrials, () => _transition.ShowSeason(tab));

    public void OnShop() => ShowShop(InventoryItemId.Undefined);

    public void OnSeason() => ShowSeason(SeasonTab.Missions);

    public void OnTalents() => Request(ButtonTalents, _transition.ShowTalents);

    /// <summary>Updates the badges on the tabs.</summary>
    /// <param name="scheduleUpdate">
    /// Whether to do so again after a second, because some modules handle an event later than this one.
    /// </param>
    public void UpdateNotifications(bool scheduleUpdate)
    {
        // An event can arrive before Setup, when the modules are still null. The flag then stays
        // set, so OnUpdated tries again each frame until Setup has run.
        if (_transition == null)
            return;
        _isChanged = false;
        Notify(ButtonTalents, _talentsModule.CanLeanAnyTalents() ? 0 : -1, false);
        Notify(ButtonShop, _shopModule.IsAnyFreebie(true) ? 0 : -1, _shopModule.HasAnyKeys());
        bool isEmptySlot = _equipmentModule.HasAnyEquipmentFit();
        // The most important reason wins. An item that fits gives badge 2 with shaking, a better
        // one gives 2 without, an upgrade gives 1 and a possible merge gives 0. If an upgrade and
        // a merge are both possible, only badge 1 is shown.
        Notify(ButtonEquipment,
            isEmptySlot || _equipmentModule.HasAnyEquipmentBetter() ? 2
            : _equipmentModule.HasAnyEquipmentUpgrade() ? 1
            : _equipmentModule.HasAnyMerge(null) ? 0
            : -1, isEmptySlot);
        bool isAnyReward = _questModule.IsAnySeasonNotification(false) > 0
            || _seasonModule.IsAnyRewards(false) > 0
            || _dailyRewardsModule.IsAnyCollectable(false) > 0;
        Notify(ButtonTrials, isAnyReward ? 0 : -1, true);

        // Restarting drops the follow-up that is still waiting, so there is never a queue of them.
        // After changes at 0 and 0.4 seconds, only one follow-up runs, at 1.4 seconds.
        CancellationToken token = _ctsNotifications.Restart(Life);
        if (scheduleUpdate)
            UpdateLater(token).Forget();
    }

    public void ResetBorders()
    {
        foreach (LobbyInterfaceNavigationButton button in Buttons)
            button.ResetBorders();
    }

    /// <summary>
    /// These observers last until OnDestroyed and not just while the component is enabled, so
    /// changes made in the meantime are noted too.
    /// </summary>
    protected override void OnCreated() => _observers =
    [
        new EventObserver<InventoryMergeEvent>(OnChanged), new EventObserver<InventoryEquipmentUpdatedEvent>(OnChanged),
        new EventObserver<InventoryItemsUpdatedEvent>(OnChanged), new EventObserver<TalentLearnedEvent>(OnChanged),
        new EventObserver<ShopUpdatedEvent>(OnChanged), new EventObserver<AdsLoadedEvent>(OnChanged),
        new EventObserver<EquipmentGearOffEvent>(OnChanged), new EventObserver<EquipmentGearOnEvent>(OnChanged),
        new EventObserver<QuestUpdatedEvent>(OnChanged), new EventObserver<SeasonUpdatedEvent>(OnChanged),
        new EventObserver<DailyRewardsUpdatedEvent>(OnChanged),
    ];

    /// <summary>Updates the badges at most once in a frame, because merging many items raises many events.</summary>
    protected override void OnUpdated()
    {
        if (_isChanged)
            UpdateNotifications(true);
    }

    /// <summary>Places the tabs side by side by their present widths, with the selected one in front.</summary>
    protected override void OnLateUpdated()
    {
        // With widths of 200, 300 and 200 the buttons start at 0, 200 and 500. This is repeated
        // each frame, because the widths may be changing during an animation.
        float x = 0;
        foreach (LobbyInterfaceNavigationButton button in Buttons)
        {
            button.Rect.AnchoredPosition = new Vector2(x, 0);
            x += button.Rect.Width;
        }
    }

    protected override void OnDestroyed()
    {
        foreach (IDisposable observer in _observers)
            observer.Dispose();
        _ctsNotifications.Cancel();
    }

    /// <param name="variant">The index of the badge; below 0 for none.</param>
    private static void Notify(LobbyInterfaceNavigationButton button, int variant, bool shake)
    {
        if (variant < 0)
            button.HideNotificationState();
        else
            button.SetNotificationState(variant, shake);
    }

    private void Request(LobbyInterfaceNavigationButton button, Func<bool> show)
    {
        // The flag is checked first, so that the screen isn't switched while the bar can't follow.
        // If the transition refuses by returning false, the selection stays as it is.
        if (!_isHandling && show())
            Animate(button).Forget();
    }

    private async Task Animate(LobbyInterfaceNavigationButton button)
    {
        ResetBorders();
        // Animate runs up to its first await within the call, so a second request in the same
        // frame already finds this set.
        _isHandling = true;
        try
        {
            _selection.SetUnselected(false).Forget();
            // The selection changes before the animation ends, so the IsSelected properties
            // already tell of the new tab while it is running.
            _selection = button;
            // The last sibling is drawn in front. This doesn't move the tab, because positions
            // follow the order of Buttons.
            button.Object.SiblingIndex = int.MaxValue;
            // Only the new button is awaited; the old one finishes on its own and doesn't hold up
            // the next request.
            await _selection.SetSelected(false);
        }
        finally
        {
            // A change of the bar's width ends the animation.
            _isHandling = false;
        }
    }

    private async Task UpdateLater(CancellationToken token)
    {
        await Wait.Seconds(1, token);
        // False ends the chain here; with true the badges would be updated every second from then
        // on.
        UpdateNotifications(false);
    }

    /// <summary>
    /// The event's content isn't needed, as all badges are worked out anew from the modules.
    /// </summary>
    private void OnChanged(Event e) => _isChanged = true;
}
