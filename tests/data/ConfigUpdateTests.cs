/*
 * Runs config updates against an HTTP server in the same process and checks which set of data the
 * game uses afterwards. The constructor starts the server and publishes a complete set with
 * version 7. Tests then change files with Publish, call Update, and look at the requests, the log,
 * the stored version and the energy price. That price tells where the data came from: 5 is built
 * in, 4 is an older download and 3 is the set on the server. The remote path and the timeout are
 * static, so Dispose resets them.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client;
using Newtonsoft.Json.Linq;
using Tests.Engine;
using Tests.Framework;

namespace Tests.Data;

/// <summary>Downloads new game data from a real server on this computer.</summary>
public class ConfigUpdateTests : EngineTest
{
    /// <summary>
    /// Only config_common has this section, but HaveOldSet writes the text to each config file,
    /// because most tests need only see whether the files have changed.
    /// </summary>
    private const string OldText = """{"data": {"economy_config": {"energy_round_price": 4}}}""";

    private readonly HttpListener _server = new();
    /// <summary>
    /// File ids and their bodies. Tests write them while Serve reads them on another thread, so
    /// both lock this dictionary.
    /// </summary>
    private readonly Dictionary<string, string> _published = [];
    /// <summary>
    /// The ids asked for, in order of arrival, including those answered with 404 or not at all.
    /// </summary>
    private readonly List<string> _requests = [];
    private readonly ConfigUpdateContext _context;

    public ConfigUpdateTests()
    {
        var application = new TestApplication();
        application.GlobalContext = application.LocalContext = _context = new ConfigUpdateContext(application);

        // Must be set before the prefix is added below, which is built from it.
        ConfigPath.RemotePath = $"http://localhost:{FreePort()}";
        // A busy computer can take longer than the game waits for a server.
        ConfigCloudVersioning.TimeOut = 30;
        _server.Prefixes.Add($"{ConfigPath.RemotePath}/");
        _server.Start();
        _ = Serve();
        Until(_context.Load());

        Publish("version", "7");
        Publish("config_localization_en", """{"data": {"[hello]": "Hi {0}!"}}""");
        foreach (string id in ConfigPath.Configs.Values)
            Publish(id, BuiltIn(id).ToString());
        JObject common = BuiltIn("config_common");
        // The only difference from the built-in files, whose price is 5, so a price of 3 proves
        // that the download is in use.
        common["data"]!["economy_config"]!["energy_round_price"] = 3;
        Publish("config_common", common.ToString());
    }

    [Fact]
    public void A_newer_set_is_fetched_in_order_and_used_at_once()
    {
        Assert.True(Update());
        // The version comes first, because it decides whether the rest is fetched at all.
        Assert.Equal(["version", "config_localization_en", .. ConfigPath.Configs.Values], _requests);
        Assert.Equal((7, AssemblyInfo.BundleCode),
            (ConfigCloudVersioning.PersistentConfigVersion, ConfigCloudVersioning.PersistentApplicationVersion));
        Assert.Equal(3, LoadEnergyPrice());

        Until(_context.Localization.FullReload());
        Assert.Equal("Hi you!", _context.Localization.Translate("[hello]", "you"));

        _requests.Clear();
        Assert.False(Update());
        // Version 7 is now stored and the server still offers 7, so nothing but the version is
        // asked for.
        Assert.Equal(["version"], _requests);
    }

    /// <summary>
    /// A null body is answered with 404, an empty one with 200 and no content, the third is JSON
    /// cut short, and for "silence" the server never answers.
    /// </summary>
    [Theory]
    [InlineData("config_equipment", null, "cloud config: failed to download ")]
    [InlineData("config_equipment", "", "cloud config: response if null for ")]
    [InlineData("config_equipment", "{\"data\": ", "cloud config: json not valid for ")]
    [InlineData("config_equipment", "silence", "cloud config: failed to download ")]
    public void An_update_that_stops_half_way_leaves_the_old_set_whole(string id, string? body, string message)
    {
        HaveOldSet(5);
        Publish(id, body);
        // Here the timeout itself is tested, so the test need not wait for the full 30 seconds.
        if (body == "silence")
            ConfigCloudVersioning.TimeOut = 3;
        Logged.Clear();

        Assert.False(Update());
        Assert.Equal(message + ConfigPath.GetRemoteConfigPath(id), Logged[^1]);
        Assert.Equal(5, ConfigCloudVersioning.PersistentConfigVersion);
        // Files that were downloaded before the failing one must not have replaced their old
        // versions either.
        Assert.All(ConfigPath.Configs.Values, file => Assert.Equal(OldText, PersistentStorage.LoadText($"Configs/{file}")));
        Assert.Equal(4, LoadEnergyPrice());
    }

    [Fact]
    public void A_set_that_the_game_cannot_run_on_is_refused_whole_and_for_good()
    {
        HaveOldSet(5);
        // Refuses raises the number before each use, so the first set offered is 8. A refused
        // number is not tried again, and a repeated one would hide the next case.
        int version = 7;
        foreach (string id in ConfigPath.Configs.Values)
            Refuses(id, new JObject());
        Refuses("config_localization_en", new JObject { ["data"] = new JObject() });
        // From here on the files remain readable JSON, but lack something the game needs, name
        // something that does not exist or hold a number far too large.
        Refuses("config_vehicles", Without("config_vehicles", "data.vehicle_02"));
        Refuses("config_levels", Without("config_levels", "data.level_03"));
        Refuses("config_common", Without("config_common", "data.economy_config"));
        Refuses("config_presets", Without("config_presets", "data.preset_road[0]"));
        Refuses("config_bosses", Without("config_bosses", "data.boss_buggy"));
        Refuses("config_levels", With("config_levels", "data.level_01[0].scene_name", "sector_moon"));
        Refuses("config_level_descriptions", With("config_level_descriptions", "data.level_01.coloring_id", "moon"));
        Refuses("config_levels", With("config_levels", "data.level_01[0].enemy_count[0]", 1_000_000));
        Refuses("config_common", With("config_common", "data.round_common_config.collectable_coins_count", 1_000_000));
        // After all the refusals the old download is still in use: 4, neither the built-in 5 nor
        // the published 3.
        Assert.Equal(4, LoadEnergyPrice());
        // Another build has sets of its own, so it may use the same number.
        Preferences.Set(ConfigCloudVersioning.KeyRefusingApplicationVersion, AssemblyInfo.BundleCode + 1);
        Assert.True(Update());

        void Refuses(string id, JObject body)
        {
            Publish("version", $"{++version}");
            Publish(id, body.ToString());
            Assert.False(Update());
            Assert.Contains("is refused", Logged[^1]);
            _requests.Clear();
            // The same number again: only the version is requested, so the refusal has been
            // remembered.
            Assert.False(Update());
            Assert.Equal(["version"], _requests);
            // Puts the valid file back, so that the next case has a single broken file.
            Publish(id, BuiltIn(id).ToString());
        }
    }

    [Fact]
    public void A_set_with_which_the_game_did_not_start_is_left_alone()
    {
        Publish("version", "5");
        HaveOldSet(5);
        Until(ConfigCloudVersioning.OnStartFailed());
        // The price 5 comes from the built-in file and has nothing to do with version 5. The old
        // download would give 4.
        Assert.Equal(5, LoadEnergyPrice());
        // The server offers the very version that failed to start, so it must not be fetched
        // again.
        Assert.False(Update());
    }

    [Fact]
    public void What_another_build_has_downloaded_neither_counts_nor_loads()
    {
        // 99 is higher than the 7 on the server, so the update below can only succeed if the
        // number of another build is ignored.
        HaveOldSet(99);
        ConfigCloudVersioning.PersistentApplicationVersion = AssemblyInfo.BundleCode + 1;
        Assert.Equal(5, LoadEnergyPrice());
        Assert.True(Update());
        Assert.Equal(3, LoadEnergyPrice());
    }

    [Fact]
    public void A_broken_download_falls_back_to_the_built_in_file()
    {
        HaveOldSet(5);
        Assert.Equal(4, LoadEnergyPrice());
        // Valid JSON, but "data" is a number instead of an object, so the failure shows only when
        // the records are read.
        PersistentStorage.SaveText("Configs/config_common", """{"data": 5}""");
        Assert.Equal(5, LoadEnergyPrice());
    }

    [Fact]
    public void Nothing_is_fetched_without_a_server_or_over_an_open_line()
    {
        // An empty path means no server. The other is plain HTTP to another computer, while the
        // tests above show that plain HTTP to localhost is accepted.
        foreach (string path in new[] { "", "http://example.com" })
        {
            ConfigPath.RemotePath = path;
            // The task is already complete when it is returned, so no request is waiting for an
            // answer.
            Assert.True(ConfigCloudVersioning.GetResponse(ConfigPath.GetRemoteVersionPath()).IsCompletedSuccessfully);
            Assert.False(Update());
        }
        Assert.Empty(_requests);
    }

    public override void Dispose()
    {
        ConfigPath.RemotePath = "";
        ConfigCloudVersioning.TimeOut = 1;
        // Makes the waiting GetContextAsync fail, which ends the loop in Serve.
        _server.Close();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    private static JObject BuiltIn(string id) => JObject.Parse(Resources.ReadText($"Configs/{id}")!);

    private static JObject With(string id, string path, JToken value)
    {
        JObject file = BuiltIn(id);
        // A path that matches nothing throws, so a case cannot silently offer an unbroken file
        // after the data has changed.
        file.SelectToken(path, errorWhenNoMatch: true)!.Replace(value);
        return file;
    }

    private static JObject Without(string id, string path)
    {
        JObject file = BuiltIn(id);
        // The value of a field can only be removed along with its property, an array item by
        // itself: "data.vehicle_02" removes the property, "data.preset_road[0]" the item.
        JToken found = file.SelectToken(path, errorWhenNoMatch: true)!;
        (found.Parent is JProperty record ? record : found).Remove();
        return file;
    }

    private static void HaveOldSet(int version)
    {
        Directory.CreateDirectory(DataFolder.File("Configs"));
        foreach (string id in ConfigPath.Configs.Values)
            File.WriteAllText(PersistentStorage.GetPersistentPath($"Configs/{id}"), OldText);
        // Records the version for the running build; without it the files just written would not
        // be loaded.
        ConfigCloudVersioning.SaveUpdatedConfigsInfo(version);
    }

    private bool Update()
    {
        var update = _context.Cloud.UpdateConfigs();
        Until(update);
        return update.Result;
    }

    private int LoadEnergyPrice()
    {
        // Loads the file anew each time, from the download or the built-in data as
        // IsCanLoadPersistentConfig decides, so the price reflects the present state.
        Until(LoadCommon());
        return _context.GetCommonConfig().Economy.EnergyRoundPrice;
    }

    private async Task LoadCommon() => await _context.Configs.LoadConfigAsync(
        ConfigPath.GetDescription<CommonConfigStorage>(), await ConfigCloudVersioning.IsCanLoadPersistentConfig());

    /// <summary>Lets the server offer a file; without a body it answers that the file doesn't exist.</summary>
    private void Publish(string id, string? body)
    {
        lock (_published)
        {
            // Removing first lets the same id be published repeatedly, since Add throws on a
            // duplicate key.
            _published.Remove(id);
            if (body != null)
                _published.Add(id, body);
        }
    }

    private async Task Serve()
    {
        while (_server.IsListening)
        {
            var context = await _server.GetContextAsync().ConfigureAwait(false);
            string id = Path.GetFileNameWithoutExtension(context.Request.Url!.AbsolutePath);
            lock (_published)
            {
                _requests.Add(id);
                // Leaves the request open without a response, so the client has to give up by its
                // own timeout.
                if (_published.GetValueOrDefault(id) == "silence")
                    continue;
                // The id alone is not enough: the path must also contain the build's number and
                // the configs folder, or the answer is 404.
                bool isKnown = _published.TryGetValue(id, out string? body)
                    && context.Request.Url.AbsolutePath == $"/{AssemblyInfo.BundleCode}/configs/{id}.json";
                context.Response.StatusCode = isKnown ? 200 : 404;
                // Header and body together; one after the other they would take much longer.
                context.Response.Close(Encoding.UTF8.GetBytes(isKnown ? body! : ""), willBlock: true);
            }
        }
    }

    private static int FreePort()
    {
        // Port 0 lets the system choose a free port. The listener is closed on return, so that the
        // server can take the port.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    private sealed class ConfigUpdateContext(IApplication application) : ClientContext(application)
    {
        public readonly ConfigModule Configs = new();
        public readonly LocalizationModule Localization = new();
        public readonly ConfigCloudModule Cloud = new();
    }
}
