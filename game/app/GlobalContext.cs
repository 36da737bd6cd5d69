/*
 * Creates one instance of each game-wide module in its field initialisers, which C# runs from top
 * to bottom before the base constructor receives the application. Other contexts reach these
 * modules through GetGlobal, and modules find each other through fields marked FromContext, as
 * AdsModule does. The class has no logic of its own, so adding, removing or moving a field is what
 * changes the set of modules and their order.
 */
using Core.Client.Analytics;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Client.Services;
using Core.Client.UI;
using Game.Client.Analytics;
using Game.Client.Notifications;
using Game.Client.Rate;
using Game.Client.Season;
using Game.Client.Tutorial;

namespace Game.Client;

/// <summary>
/// The modules that exist for the whole run. They are set up, loaded and unloaded in the order of these fields: a module can only
/// use what modules above it have loaded.
/// </summary>
public sealed class GlobalContext : ClientContext
{
    /// <summary>
    /// Stands above the modules that call IsDevelopment while they load, such as AdsSdkModule,
    /// because that call looks this module up.
    /// </summary>
    private readonly EnvironmentProvider _environmentProvider = new();
    private readonly LocalizationModule _localizationModule = new();
    private readonly OnlineServicesModule _onlineServicesModule = new();
    private readonly AuthenticationModule _authenticationModule = new();
    /// <summary>
    /// Must stay above AdsModule, whose Load takes its settings from this module's Settings.
    /// </summary>
    private readonly ProfileModule _profileModule = new();
    private readonly ConfigModule _configModule = new();
    private readonly ConfigCloudModule _configCloudModule = new();
    private readonly UIModule _uiModule = new(isPermanent: true);
    private readonly UIScaleModule _uiScaleModule = new(maxRatio: 0.5625f, n: 3.52f);
    private readonly UserModule _userModule = new();
    private readonly InventoryModule _inventoryModule = new();
    private readonly TransactionModule _transactionModule = new();
    private readonly EquipmentModule _equipmentModule = new();
    private readonly CurrencyModule _currencyModule = new();
    private readonly QuestModule _questModule = new();
    private readonly CampaignModule _campaignModule = new();
    private readonly CarnivalModule _carnivalModule = new();
    private readonly PatrolModule _patrolModule = new();
    private readonly TalentsModule _talentsModule = new();
    private readonly SeasonModule _seasonModule = new();
    private readonly DailyRewardsModule _dailyRewardsModule = new();
    private readonly PlayerExperienceModule _playerExperienceModule = new();
    private readonly LeagueModule _leagueModule = new();
    private readonly ShopModule _shopModule = new();
    private readonly NotificationModule _notificationModule = new();
    private readonly RateModule _rateModule = new();
    private readonly AudioModule _audioModule = new();
    /// <summary>
    /// Kept next to AdsModule, which passes its requests to show an advert on to this module and
    /// asks it whether one is ready.
    /// </summary>
    private readonly AdsSdkModule _adsSdkModule = new();
    private readonly AdsModule _adsModule = new();
    /// <summary>
    /// A field initialiser can't refer to another instance field, so the environment comes from
    /// BuildSettings here and not from _environmentProvider. BuildSettings must therefore be
    /// provided before this context is created.
    /// </summary>
    private readonly AnalyticsModule _coreAnalyticsModule = new(
        [new ServicesAnalyticsAdapter(), new FirebaseAnalyticsAdapter(),
            new AdjustAnalyticsAdapter(Config.AdjustToken, AnalyticsNaming.AdjustHashes, Config.AdjustAdsRevenueToken)],
        isSandbox: BuildSettings.Instance.BuildEnvironment.IsDevelopment());
    private readonly PlaytimeAnalyticsModule _playtimeAnalyticsModule = new();
    private readonly ItemsAnalyticsModule _itemsAnalyticsModule = new();
    private readonly AppsflyerAnalyticsModule _appsflyerAnalyticsModule = new();
    private readonly AppMetricaModule _appMetricaModule = new();
    private readonly FirebaseAnalyticsModule _firebaseAnalyticsModule = new();
    private readonly GameAnalyticsModule _gameAnalyticsModule = new();
    private readonly CrashlyticsModule _crashlyticsModule = new();
    private readonly FacebookModule _facebookModule = new();
    private readonly TutorialModule _tutorialModule = new();
    private readonly RoundSwitchingModule _roundSwitchingModule = new();
    private readonly LobbySwitchingModule _lobbySwitchingModule = new();
    private readonly GlobalInterfaceModule _globalInterfaceModule = new();
    private readonly GamePerformanceModule _gamePerformanceModule = new();

    /// <summary>
    /// The field initialisers have already run when the application reaches the base class, so a
    /// module's constructor can't get at the application. Modules receive their context later, in
    /// Setup.
    /// </summary>
    public GlobalContext(IApplication application) : base(application)
    {
    }
}
