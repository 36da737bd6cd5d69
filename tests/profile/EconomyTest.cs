using Core.Client.Configs;
using Core.Client.Services;
using Desktop.Services;
using Engine;
using Game.Client;
using Game.Client.Items;
using Game.Client.Level;
using Tests.Engine;

namespace Tests.Profile;

/// <summary>Base of tests for what the player owns, gains and pays. They use the real game data, which each test can change.</summary>
public abstract class EconomyTest : EngineTest
{
    private EconomyGame? _economy;
    private int _copies;

    protected EconomyTest()
    {
        BuildSettings.Provide(() => new BuildSettings());
        DebugSettings.Provide(() => new DebugSettings());
        DesktopServices.PlugIn();
        PlatformServices.CloudSave = Cloud;
        Until(LoadConfigs());
        Common = Configs.GetConfigStorage<CommonConfigStorage>()!.GetConfig()!;
    }

    protected TestCloud Cloud { get; } = new();

    protected ConfigModule Configs { get; } = new();

    protected CommonConfig Common { get; }

    /// <summary>The running game; started when it is first used.</summary>
    protected EconomyGame Game => _economy ?? Start();

    protected T Storage<T>() where T : class => Configs.GetConfigStorage<T>()!;

    protected EconomyGame Start(TestLobby? lobby = null)
    {
        EconomyGame economy = Make(lobby);
        Until(economy.Start());
        return economy;
    }

    /// <summary>Creates a game without starting it.</summary>
    protected EconomyGame Make(TestLobby? lobby = null)
    {
        // The test runner sets a context of its own and would wait for tasks that only frames can finish.
        MainThread.Install();
        Leave();
        return _economy = new EconomyGame(Configs, lobby);
    }

    public override void Dispose()
    {
        Leave();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Unloads the game; otherwise it would still react to the events of the next one.</summary>
    private void Leave()
    {
        if (_economy is { IsOver: false })
            Until(_economy.Leave());
    }

    /// <summary>Quits the game normally and starts it again.</summary>
    protected EconomyGame Restart()
    {
        Until(Game.Quit());
        return Start();
    }

    /// <summary>Adds a kind of equipment with round numbers to the data.</summary>
    protected EquipmentConfig AddKind(string id, EquipmentTypeId slot, int minGrade = 0)
    {
        var config = new EquipmentConfig
        {
            EquipmentId = id,
            EquipmentType = slot,
            MinGrade = minGrade,
            BasicCharacteristicDelta = [0],
            BasicCharacteristicGradeDelta = [0],
        };
        Storage<EquipmentConfigStorage>().Replace(id, config);
        return config;
    }

    protected EquipmentItem Give(string id, int grade = 0, int level = 1) =>
        Game.Inventory.AddEquipment(new EquipmentItem { EquipmentId = id, Grade = grade, Level = level }, Source.Cheats);

    protected int Coins => Game.Inventory.GetItem(InventoryItemId.CurrencyCoins);

    /// <summary>Gives or takes as many items as needed for an exact number.</summary>
    protected void SetItem(InventoryItemId id, int count) =>
        Game.Inventory.AddItem(id, count - Game.Inventory.GetItem(id), Source.Cheats);

    /// <summary>Lets time pass without frames, as if the computer was asleep or the game closed.</summary>
    protected void Pass(double seconds) => StepClock.Advance(seconds);

    /// <summary>Waits until everything has been saved. Changes made during a save are written by the next one, a frame later.</summary>
    protected void UntilWritten()
    {
        for (int quiet = 0; quiet < 6; quiet++)
        {
            Frames();
            if (!MainThread.HasWork && !Files.HasWork)
                continue;
            Until(Wait.Until(() => MainThread.BackgroundWork == 0 && !Files.HasWork));
            quiet = 0;
        }
    }

    /// <summary>Copies what would be left if the program were killed now.</summary>
    protected SavedState Keep() => new(Copy(DataFolder.Path), new Dictionary<string, string>(Cloud.Values));

    protected void Use(SavedState remains)
    {
        DataFolder.Path = Copy(remains.Folder);
        Preferences.Reload();
        Cloud.Values.Clear();
        foreach (var (key, value) in remains.Cloud)
            Cloud.Values.Add(key, value);
    }

    private string Copy(string folder)
    {
        string copy = Path.Combine(Folder, $"{_copies++}");
        Directory.CreateDirectory(copy);
        foreach (string file in Directory.GetFiles(folder))
        {
            // Files being written have this ending; the game never reads them.
            if (!file.EndsWith(".new", StringComparison.Ordinal))
                File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        }
        return copy;
    }

    private Task LoadConfigs() => Task.WhenAll(
    [
        Load<CommonConfigStorage>(),
        Load<ShopConfigStorage>(),
        Load<VehicleConfigStorage>(),
        Load<LevelConfigStorage>(),
        Load<LevelDescriptionConfigStorage>(),
        Load<EquipmentConfigStorage>(),
        Load<EquipmentBonusConfigStorage>(),
        Load<RewardsConfigStorage>(),
        Load<TalentsConfigStorage>(),
        Load<QuestTaskConfigStorage>(),
        Load<LeagueConfigStorage>(),
        Load<SeasonsConfigStorage>(),
        Load<DailyRewardsConfigStorage>(),
        Load<CarnivalRewardsConfigStorage>(),
    ]);

    protected sealed record SavedState(string Folder, Dictionary<string, string> Cloud);

    private Task Load<T>() where T : IConfigStorage, new() => Configs.LoadConfigAsync(ConfigPath.GetDescription<T>(), false);
}
