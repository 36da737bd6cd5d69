/*
 * Builds a small game from the modules that deal with the player's property, so that tests can
 * start, stop and restart it. The constructor creates a permanent context, Modules, and a hangar
 * context with the test lobby, and each gets its own scheduler. Start loads both contexts and the
 * profile; Leave unloads them without a final save, while Quit adds that save. The properties pass
 * on the modules held by the permanent context.
 */
using Core.Client.Analytics;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client;
using Game.Client.Season;
using Game.Client.Tutorial;

namespace Tests.Profile;

/// <summary>Starts only the parts of the game that handle what the player owns, with a replaced lobby.</summary>
public sealed class EconomyGame : IApplication
{
    /// <summary>
    /// Created by field initializers, so both schedulers exist before the constructor builds the
    /// contexts that may ask for them.
    /// </summary>
    private readonly FrameScheduler _global = new SceneObject("global_scheduler").Add<FrameScheduler>();
    private readonly FrameScheduler _local = new SceneObject("local_scheduler").Add<FrameScheduler>();

    public EconomyGame(ConfigModule configs, TestLobby? lobby = null)
    {
        _local.DisableEvents();
        // A caller can hand in a lobby to prepare it beforehand; otherwise each game begins with a
        // fresh one that has recorded nothing.
        Lobby = lobby ?? new TestLobby();
        Global = new Modules(this, configs);
        Hangar = new HangarContext(this, Lobby);
        LocalContext = Hangar;
    }

    public Modules Global { get; }

    public ClientContext Hangar { get; }

    public TestLobby Lobby { get; }

    /// <summary>
    /// Can be set by tests: pointing it at the permanent context imitates a ride, during which the
    /// hangar is not the local context.
    /// </summary>
    public IClientContext LocalContext { get; set; }

    public IClientContext GlobalContext => Global;

    public ProfileModule Profile => Global.Profile;

    public InventoryModule Inventory => Global.Inventory;

    public TransactionModule Journal => Global.Journal;

    public EquipmentModule Equipment => Global.Equipment;

    public QuestModule Quests => Global.Quests;

    public CampaignModule Campaign => Global.Campaign;

    public PatrolModule Patrol => Global.Patrol;

    public TalentsModule Talents => Global.Talents;

    public PlayerExperienceModule Experience => Global.Experience;

    public LeagueModule League => Global.League;

    public ShopModule Shop => Global.Shop;

    public SeasonModule Season => Global.Season;

    public DailyRewardsModule Daily => Global.Daily;

    public CarnivalModule Carnival => Global.Carnival;

    public TutorialModule Tutorial => Global.Tutorial;

    /// <summary>Runs the steps of the game's start that concern the profile.</summary>
    public async Task Start()
    {
        await Global.Load();
        await Hangar.Load();
        await Profile.LoadRemoteAsync();
        // Saving is enabled only after the profile has been loaded, so the state before loading
        // cannot replace what was stored.
        Profile.EnableSave();
        Global.GetLevelConfigStorage().InitializeCampaign(Global);
        new ConfigLoadedEvent().Launch();
    }

    /// <summary>
    /// Tells the test base that this game has already been unloaded and must not be left a second
    /// time.
    /// </summary>
    public bool IsOver { get; private set; }

    /// <summary>
    /// The final save comes after unloading, so it also contains what the modules change in the
    /// profile while they unload.
    /// </summary>
    public async Task Quit()
    {
        await Leave();
        await Profile.SaveAtEnd();
    }

    /// <summary>
    /// Makes no final save. IsOver is set before the first await, so it already holds while the
    /// contexts are unloading.
    /// </summary>
    public async Task Leave()
    {
        IsOver = true;
        await Global.Unload();
        await Hangar.Unload();
        _global.Object.Destroy();
        _local.Object.Destroy();
    }

    /// <summary>
    /// Decides by type, not by LocalContext, so the permanent modules keep their scheduler even
    /// while a test makes their context the local one.
    /// </summary>
    public IScheduler GetScheduler(IClientContext context) => context is Modules ? _global : _local;

    public Task SwitchContext(ClientContext context) => throw new NotSupportedException();

    /// <summary>
    /// Holds the permanent modules as fields; loading and unloading them is left to the base class.
    /// The configs come from outside, so data changed by a test also applies after a restart.
    /// </summary>
    public sealed class Modules(IApplication application, ConfigModule configs) : ClientContext(application)
    {
        private readonly EnvironmentProvider _environment = new();
        public readonly ProfileModule Profile = new();
        private readonly LocalizationModule _localization = new();
        private readonly ConfigModule _configs = configs;
        private readonly UIModule _ui = new(isPermanent: true);
        private readonly UserModule _user = new();
        public readonly InventoryModule Inventory = new();
        public readonly TransactionModule Journal = new();
        public readonly EquipmentModule Equipment = new();
        public readonly CurrencyModule Currency = new();
        public readonly QuestModule Quests = new();
        public readonly CampaignModule Campaign = new();
        public readonly CarnivalModule Carnival = new();
        public readonly PatrolModule Patrol = new();
        public readonly TalentsModule Talents = new();
        public readonly SeasonModule Season = new();
        public readonly DailyRewardsModule Daily = new();
        public readonly PlayerExperienceModule Experience = new();
        public readonly LeagueModule League = new();
        public readonly ShopModule Shop = new();
        private readonly AdsSdkModule _adsSdk = new();
        private readonly AdsModule _ads = new();
        private readonly AnalyticsModule _analytics = new([], isSandbox: true);
        public readonly TutorialModule Tutorial = new();
    }

    private sealed class HangarContext(IApplication application, TestLobby lobby) : ClientContext(application)
    {
        private readonly UIModule _ui = new(isPermanent: false);
        private readonly TestLobby _lobby = lobby;
    }
}
