/*
 * Fills a panel with test buttons that grant items, change progress, open windows and exercise
 * services. OnSetup adds them in groups to the panel made by Build, so Build has to come first.
 * Buttons made with Create hide this window before they act, while those made with _panel.Create
 * directly leave it open. Most grants go through the Grant overloads, which open the rewards
 * window with Source.Cheats.
 */
using Core.Client.Analytics;
using Core.Client.Context;
using Core.Client.Notifications;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;
using Game.Client.Items;
using Game.Client.Rate;
using Game.Client.Season;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A panel of buttons that change what the player owns and has reached, for testing.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyCheatWindow : Window
{
    /// <summary>
    /// Apart from the designs and equipment counts these are amounts of currency. Each constant is
    /// used in a button's title as well as in its action, so the two stay in step.
    /// </summary>
    private const int RandomEquipments = 30, RandomDesigns = 300, Coins = 100_000, Gems = 1000, Exp = 200;
    /// <summary>
    /// Chests opened for each of the two kinds, so one press of "random chest" opens 200.
    /// </summary>
    private const int ChestTests = 100;
    /// <summary>
    /// Used as an equipment id alone, and with a grade number in square brackets behind it.
    /// </summary>
    private const string SuperGrade = "equipment_engine_sci_fi_S";

    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly QuestModule _questModule = null!;
    [FromContext] private readonly LeagueModule _leagueModule = null!;
    [FromContext] private readonly CarnivalModule _carnivalModule = null!;
    [FromContext] private readonly AnalyticsModule _analyticsModule = null!;
    [FromContext] private readonly AuthenticationModule _authenticationModule = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly GameAnalyticsModule _gameAnalyticsModule = null!;
    [FromContext] private readonly CrashlyticsModule _crashlyticsModule = null!;
    [FromContext] private readonly LocalNotificationsModule _localNotificationsModule = null!;
    [FromContext] private readonly FacebookModule _facebookModule = null!;
    [FromContext] private readonly DailyRewardsModule _dailyRewardsModule = null!;
    [FromContext] private readonly LobbySwitchingModule _lobbySwitchingModule = null!;
    private CheatPanel _panel = null!;
    private Label _labelStatus = null!;

    /// <summary>
    /// The order of these calls is the order in which the buttons are added to the panel.
    /// </summary>
    protected override void OnSetup(IClientContext context)
    {
        CreateProgress(context);
        CreateItems();
        CreateWindows();
        CreateServices();
        CreateLive(context);
    }

    /// <summary>
    /// Writes the text anew on each update, so a press on one of the analytics switches shows up
    /// while the panel is still open.
    /// </summary>
    protected override void OnUpdated() => _labelStatus.Text =
        $"{GameServices.Authentication.PlayerId} [{_authenticationModule.GoogleId}:{_authenticationModule.GoogleName}]\n"
        + $"analytics is log enabled:  {Colored(_analyticsModule.IsLogEnabled, "disabled")}\n"
        + $"analytics is sending allowed:  {Colored(_analyticsModule.IsSendingEventsAllowed, "denied")}";

    /// <summary>
    /// Wraps the word in a colour tag for the label. The second argument is used only for false:
    /// Colored(false, "denied") gives a red "denied", while true gives a green "enabled" whatever
    /// the argument.
    /// </summary>
    private static string Colored(bool value, string no) => value ? "<color=#00FF00>enabled</color>" : $"<color=#FF0000>{no}</color>";

    private void CreateProgress(IClientContext context)
    {
        Create("console", Cap.Green, () => UIModule.Show<LogWindow>());
        Create("all progress", Cap.Green, () =>
        {
            // Sets the same high progress for each level in the storage, not only for those
            // reached so far.
            foreach (string level in context.GetLevelDescriptionConfigStorage().GetSortedLevels())
                _campaignModule.SetProgress(level, true, 10_000_000, 10_000_000);
            // The levels window may not exist yet; then there is nothing to reset.
            UIModule.GetWindow<LobbyLevelsWindow>()?.Reset();
        });
        // The button takes a plain Action, so the task is started and not awaited.
        Create("update configs and reload", Cap.Red, () => UpdateConfigs(context).Forget());
    }

    private void CreateItems()
    {
        Create("S GRADE", Cap.Violet, () => Grant(
            _inventoryModule.CreateRandomSuperGradeEquipment(),
            _inventoryModule.CreateEquipment(SuperGrade),
            // Gives the best equipment there is.
            _inventoryModule.CreateEquipment($"{SuperGrade}[{(int)GradeId.Mythic04}]")));
        Create("random chest", Cap.Green, TestChests);
        // The lambda runs once per number, so this makes 30 separate random items, which are then
        // shown in one rewards window.
        Create($"random equipments x{RandomEquipments}", Cap.Green, () =>
            Grant([.. Enumerable.Range(0, RandomEquipments).Select(_ => _inventoryModule.CreateRandomEquipment())]));
        Create("add wheel", Cap.Green, () =>
            Grant(_inventoryModule.CreateEquipment(EquipmentTypeId.EquipmentSteeringWheel, GradeId.Common)!));
        // Both bounds count, so this button gives grades 0, 1, 2 and 3. With the next two, 4 to 8
        // and 9 to 14, each grade from 0 to 14 is covered once.
        Create("all eq (0-4 grade)", Cap.Green, () => GrantAll(0, 3));
        Create("all eq (5-9 grade)", Cap.Green, () => GrantAll(4, 8));
        Create("all eq (9-13 grade)", Cap.Green, () => GrantAll(9, 14));
        Create($"random designs x{RandomDesigns}", Cap.Green, () => Grant(_inventoryModule.GetRandomDesigns(RandomDesigns)));
        Create("remove ALL equipments", Cap.Green, _inventoryModule.RemoveAllEquipments);
        Create("remove ALL designs", Cap.Green, _inventoryModule.RemoveAllDesigns);
        // A negative count takes energy away. It goes straight to AddItem, since the rewards
        // window is for things gained.
        Create("remove energy", Cap.Green, () => _inventoryModule.AddItem(InventoryItemId.CurrencyEnergy, -999, Source.Cheats));
        Create("add S.O.M.E", Cap.Yellow, () => Grant(new Dictionary<InventoryItemId, int>
        {
            [InventoryItemId.CurrencyCoins] = Coins, [InventoryItemId.CurrencyGems] = Gems, [InventoryItemId.KeyCommon] = 5,
            [InventoryItemId.KeyEpic] = 5, [InventoryItemId.CurrencyExperience] = 5, [InventoryItemId.CurrencyEnergy] = 5,
        }));
        Create($"add {Coins} coins", Cap.Yellow, () => Grant(InventoryItemId.CurrencyCoins, Coins));
        Create($"add {Gems} gems", Cap.Yellow, () => Grant(InventoryItemId.CurrencyGems, Gems));
        Create($"add {Exp} exp", Cap.Yellow, () => Grant(InventoryItemId.CurrencyExperience, Exp));
        // Builds its RewardArgs here because no Grant overload takes vehicles.
        Create("add vehicle", Cap.Yellow, () => UIModule.Show<LobbyItemsRewardsWindow>(new RewardArgs(
            Source.Cheats, null, new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyCoins] = 2 }, [(VehicleId)1])));
    }

    /// <summary>
    /// Opens windows with arguments made up on the spot, so that no level has to be gained, chest
    /// bought or merge done first.
    /// </summary>
    private void CreateWindows()
    {
        Create("level window", Cap.Steel, () => UIModule.Show<LobbyExperienceRewardsWindow>(new LobbyExperienceRewardsWindowArgs(20,
            new Dictionary<InventoryItemId, int>
            {
                [InventoryItemId.CurrencyGems] = 30, [InventoryItemId.CurrencyCoins] = 49, [InventoryItemId.RandomDesign] = 20,
            })));
        Create("chest window", Cap.Steel, () => UIModule.Show<ChestWindow>(new ChestWindowArgs(ChestBoxWidget.Color.Common, null,
            new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyGems] = 30, [InventoryItemId.CurrencyCoins] = 30 })));
        Create("patrol window", Cap.Steel, () => UIModule.Show<PatrolWindow>());
        Create("merge result", Cap.Steel, () =>
        {
            EquipmentItem primary = _inventoryModule.CreateRandomEquipment();
            EquipmentItem result = _inventoryModule.CreateRandomEquipment([GradeId.Uncommon], null);
            // One item serves as the primary and as both entries of the list, so the three are the
            // same object; only the result is created separately.
            var merge = new MergeResult(result, primary, [primary, primary]);
            UIModule.Show<MergeSingleAnimationWindow>(new MergeSingleAnimationWindowArgs(merge));
        });
    }

    /// <summary>
    /// The analytics switches and the profile buttons use _panel.Create, so the panel stays open:
    /// the switches can be read in the status text, and the profile actions open no window here.
    /// </summary>
    private void CreateServices()
    {
        // Passes the opposite of the current state, so each press toggles it.
        _panel.Create("switch anal. sending", Cap.Red,
            () => _analyticsModule.EnableSendingEvents(!_analyticsModule.IsSendingEventsAllowed));
        _panel.Create("switch anal. logging", Cap.Yellow, () => _analyticsModule.EnableLogEvents(!_analyticsModule.IsLogEnabled));
        Create("test anal. events", Cap.Steel, () =>
        {
            new AdsShowedEvent("practice", "test").Launch();
            _gameAnalyticsModule.SendTestEvents();
            _crashlyticsModule.SendTestEvents();
        });
        Create("debug notifications", Cap.Red, _localNotificationsModule.EnableDebug);
        // Import reads its file asynchronously, so the press doesn't wait for it; a second press
        // during an import returns at once. The game quits afterwards only if the save was
        // accepted.
        _panel.Create("load profile", Cap.Violet, () => ProfileFiles.Import(_profileModule).Forget());
        _panel.Create("save profile", Cap.Violet, () => ProfileFiles.Export(_profileModule));
        // Clears the save at once and quits the game about a second later, without asking.
        _panel.Create("reset profile", Cap.Violet, () => ProfileFiles.Reset(_profileModule).Forget());
        Create("fb test", Cap.Steel, () => _facebookModule.Login());
    }

    private void CreateLive(IClientContext context)
    {
        Create("add season points", Cap.Green, () => Grant(InventoryItemId.CurrencySeason, 3));
        Create("add season many points", Cap.Green, () => Grant(InventoryItemId.CurrencySeason, 200));
        Create("next day", Cap.Green, _dailyRewardsModule.NextDay);
        // Each pass has its own count, so the three buttons keep 10, 100 and 1000. The panel stays
        // open, which allows repeated presses.
        foreach (int count in (int[])[10, 100, 1000])
            _panel.Create($"progress quests + {count}", Cap.Green, () => _questModule.CheatProgressAnyQuests(count));
        Create("open quest cheat", Cap.Green, () => UIModule.Show<QuestChestWindow>());
        Create("league Tick", Cap.Green, _leagueModule.AddTick);
        Create("progress league + 900", Cap.Green, () => _leagueModule.AddPlayerPoints(900));
        Create("progress league + 20", Cap.Green, () => _leagueModule.AddPlayerPoints(20));
        Create("progress league reset", Cap.Green, _leagueModule.ResetPlayerPoints);
        Create("rate us", Cap.Violet, () =>
        {
            // Without any schedule no window opens, although the press has already hidden the
            // panel.
            if (context.GetRateScheduleConfigStorage().GetAny() is { } schedule)
                UIModule.Show<RateWindow>(new RateWindowArgs(schedule));
        });
        Create("carnival skip day", Cap.Green, _carnivalModule.SkipDay);
        Create("carnival last day", Cap.Green, _carnivalModule.SetLastDay);
        Create("carnival add 100 points", Cap.Green, () => Grant(InventoryItemId.CurrencyCarnival, 100));
        Create("carnival refund", Cap.Green, () => _carnivalModule.TryRefund(true));
    }

    /// <summary>
    /// Reads the game data anew from the design sheets and reloads the lobby; if a sheet has a mistake, shows that instead.
    /// </summary>
    private async Task UpdateConfigs(IClientContext context)
    {
        // The lobby is loaded only after the update has finished and reported success, so a failed
        // one leaves the player where they are, with the log open.
        if (!await context.UpdateAllLobbyConfig())
            UIModule.Show<LogWindow>();
        else
            _lobbySwitchingModule.LoadLobby();
    }

    /// <summary>Adds a button. A press closes the panel first, so that it doesn't cover other windows.</summary>
    private void Create(string title, Cap paint, Action callback) => _panel.Create(title, paint, () =>
    {
        DirectlyHide();
        callback();
    });

    /// <summary>
    /// Wraps a single item in a dictionary, so that it takes the same way as a mixture.
    /// </summary>
    private void Grant(InventoryItemId item, int count) => Grant(new Dictionary<InventoryItemId, int> { [item] = count });

    private void Grant(Dictionary<InventoryItemId, int> items) =>
        UIModule.Show<LobbyItemsRewardsWindow>(new RewardArgs(Source.Cheats, null, items));

    /// <summary>
    /// Takes one item, several, or a whole array. The items part of the arguments is null here, as
    /// the equipment part is in the overload above.
    /// </summary>
    private void Grant(params EquipmentItem[] equipment) =>
        UIModule.Show<LobbyItemsRewardsWindow>(new RewardArgs(Source.Cheats, equipment, null));

    /// <summary>
    /// Makes one item for each pair of equipment id and grade, with all grades of an id next to
    /// each other. Range wants a count, hence the + 1: for 4 and 8 it is 5, giving 4, 5, 6, 7 and
    /// 8. With 10 ids that makes 50 items.
    /// </summary>
    private void GrantAll(int minGrade, int maxGrade) => Grant(
    [
        .. Context.GetEquipmentConfigStorage().Data.Keys.SelectMany(id => Enumerable.Range(minGrade, maxGrade - minGrade + 1)
            .Select(grade => _inventoryModule.CreateEquipment(id, (GradeId)grade)!)),
    ]);

    /// <summary>Opens many chests without giving their content, and logs how often each grade occurs.</summary>
    private void TestChests()
    {
        Open(InventoryItemId.ChestCommon, "test common chest S grade");
        Open(InventoryItemId.ChestEpic, "test epic chest S grade");
        // Created separately for display; it isn't one of the items drawn in the test above.
        EquipmentItem shown = _inventoryModule.CreateRandomEquipment(EquipmentConstConfig.EpicChest(false), null);
        UIModule.Show<ChestWindow>(new ChestWindowArgs(ChestBoxWidget.Color.Common, [shown], null));

        // Writes one line for each hit, so the number of equal lines in the log, out of 100
        // chests, is the rate.
        void Open(InventoryItemId chest, string found)
        {
            for (int i = 0; i < ChestTests; i++)
            {
                // Only the first item of a chest is looked at. A chest that yields nothing gives
                // null, which the comparison with true below counts as no hit.
                EquipmentItem? item = _inventoryModule.Convert(new Dictionary<InventoryItemId, int> { [chest] = 1 }).FirstOrDefault();
                // Ordinal comparison respects case, so "equipment_engine_sci_fi_S" matches through
                // its ending and not through "_sci".
                if (item?.EquipmentId.Contains("_S", StringComparison.Ordinal) == true)
                    Log.Info(found);
            }
        }
    }
}
