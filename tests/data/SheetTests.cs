using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Core.Client.Configs.Sheets;
using Engine;
using Game.Client;
using Game.Client.Level;
using Newtonsoft.Json.Linq;
using Tests.Engine;
using Tools.Sheets;

namespace Tests.Data;

public class SheetTests : EngineTest
{
    public SheetTests() => DesignSheets.Provide();

    [Fact]
    public void A_field_a_row_fills_one_record_with_its_parts()
    {
        JToken data = Parse("common_config", ParserType.SingleItem, """
            retention_config
            |notification_return_sleep_time|60
            |notification_sleep_min_time|30
            default_inventory_items|currency_coins|100
            default_inventory_items|currency_gems|10
            a note||5
            chest_epic_drop_rate_s||5
            """);
        JToken retention = data["retention_config"]!;
        Assert.Equal((60, 30), ((int)retention["notification_return_sleep_time"]!, (int)retention["notification_sleep_min_time"]!));
        Assert.Equal("""{"currency_coins":100,"currency_gems":10}""",
            data["default_inventory_items"]!.ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal(5, (int)data["chest_epic_drop_rate_s"]!);
        Assert.Equal(10, (int)data["round_common_config"]!["revive_price"]!);
    }

    [Fact]
    public void A_record_a_column_and_a_record_a_row_read_the_same_data()
    {
        JToken columns = Parse("level_description_config", ParserType.ReverseMultiple, """
            level_id||level_1|level_2
            sort_index||1|2
            is_hard||False|True
            abilities||ability_aura|ability_rocket
            abilities|||ability_aura
            """);
        Assert.Equal(["ability_aura", "undefined"], columns["level_1"]!["abilities"]!.Values<string>());
        JToken level = columns["level_2"]!;
        Assert.Equal(("level_2", 2, true), ((string)level["level_id"]!, (int)level["sort_index"]!, (bool)level["is_hard"]!));

        JToken rows = Parse("level_description_config", ParserType.MultipleItems, """
            level_id|sort_index|league_points_modifier|abilities|abilities
            level_1|1|1,5|ability_aura
            #level_0|0
            level_2|2|2|ability_aura|ability_rocket
            """);
        Assert.Equal(["level_1", "level_2"], ((JObject)rows).Properties().Select(level => level.Name));
        Assert.Equal(1.5f, (float)rows["level_1"]!["league_points_modifier"]!);
        Assert.Equal(["ability_aura", "ability_rocket"], rows["level_2"]!["abilities"]!.Values<string>());
    }

    [Fact]
    public void Marked_rows_fill_presets_and_abilities()
    {
        JToken presets = Parse("", ParserType.Custom, """
            $$|preset_road|too early
            $|preset_road_config|Preset_Id|full_width|lines
            $$|preset_road|wide|20|4
            $$|preset_road|plain
            $$|Preset_Road|dropped|1|1
            $|preset_enemy_config|preset_id|skins|skins|skins
            $$|preset_enemy|walker|a||b
            """, "PresetsConfigParser");
        Assert.Equal([("wide", 20), ("plain", 15)],
            presets["preset_road"]!.Select(road => ((string)road["preset_id"]!, (int)road["full_width"]!)));
        Assert.Equal(["a", "b"], presets["preset_enemy"]![0]!["skins"]!.Values<string>());

        JToken abilities = Parse("", ParserType.Custom, """
            $|ability_passive_armor_config|factor
            $$|ability_passive_armor|0.1
            $$|Ability_Passive_Armor|0.7
            $$|ability_passive_armor|0.2
            """, "AbilityConfigParser");
        Assert.Equal([0.1f, 0.2f], abilities["ability_passive_armor"]!.Select(level => (float)level["factor"]!));
    }

    [Fact]
    public void A_later_row_changes_single_values_of_an_earlier_one()
    {
        JToken data = Parse("talents_config", ParserType.Custom, """
            key|value|price
            talent_a|5|100
            talent_a||120
            talent_b|1|2|price:3
            talent_c|1|2|value
            """, "LegacyMultipleConfigParser");
        Assert.Equal((5, 120), ((int)data["talent_a"]!["value"]!, (int)data["talent_a"]!["price"]!));
        Assert.Equal((1, 3), ((int)data["talent_b"]!["value"]!, (int)data["talent_b"]!["price"]!));
        Assert.Contains("Wrong format for dynamic type in row 4 column 3", Logged);
    }

    [Fact]
    public void Texts_carry_their_tabs_title_when_there_are_several()
    {
        SheetItem ui = new("ui", Table("id|EN|RU\nbest|Best|B")), tips = new("tips", Table("id|EN\nfirst|Drive"));
        Assert.Equal("Best", Translate("[best]", ui));
        Assert.Equal("Drive", Translate("[tips_first]", ui, tips));
        Assert.Equal("", new LocalizationParser().SheetsToJsonString([ui], "fr", null, null));

        static string? Translate(string key, params SheetItem[] sheets) =>
            (string?)JObject.Parse(new LocalizationParser().SheetsToJsonString(sheets, "en", null, null))["data"]![key];
    }

    public static TheoryData<Type, string, object?> Cells => new()
    {
        { typeof(float), "1,5", 1.5f },
        { typeof(float), " 2 ", 2f },
        { typeof(float), "2,5.1", null },
        { typeof(int), "+7", 7 },
        { typeof(int), "7.0", null },
        { typeof(bool), "TRUE", true },
        { typeof(bool), "yes", null },
        { typeof(AbilityId), "ability_aura", AbilityId.AbilityAura },
        { typeof(AbilityId), "ABILITY_AURA", null },
        { typeof(AbilityId), "abilityaura", AbilityId.AbilityAura },
        { typeof(AbilityId), "", AbilityId.Undefined },
        { typeof(Vector2), "{1,5 2}", new Vector2(1.5f, 2) },
        { typeof(Vector2), "1 2 3", null },
        { typeof(List<int>), "[1;x;3]", new List<int> { 1, 3 } },
    };

    [Theory]
    [MemberData(nameof(Cells))]
    public void Cells_become_values(Type type, string text, object? value) =>
        Assert.Equal(value, ConfigParser.GetConverter(type).Convert(text, type));

    [Fact]
    public void A_wrong_cell_is_named_and_the_old_data_stay()
    {
        string folder = Directory.CreateDirectory(Path.Combine(Folder, "sheets", "game")).FullName;
        GoogleSheetsSettings.Provide(() => new GoogleSheetsSettings
        {
            SheetsFolderPath = Path.GetDirectoryName(folder)!,
            Configs =
            [
                new()
                {
                    ConfigFileName = "levels", TypeNameAttribute = "level_description_config", SheetName = "levels",
                    DownloadSpreadsheetId = "game", ParserType = ParserType.MultipleItems,
                },
            ],
        });
        var storage = new LevelDescriptionConfigStorage();
        File.WriteAllText(Path.Combine(folder, "levels.tsv"), "level_id\tsort_index\nlevel_1\t4\n");
        Until(ConfigLifeUpdater.UpdateStorage("levels", storage));
        Assert.Equal(4, storage.GetConfig("level_1")!.SortIndex);

        File.WriteAllText(Path.Combine(folder, "levels.tsv"), "level_id\tsort_index\nlevel_1\tfour\n");
        Until(ConfigLifeUpdater.UpdateStorage("levels", storage));
        Assert.Contains("storage updating failed: levels, row 2, column B: \"four\" is no whole number", Logged);
        File.WriteAllText(Path.Combine(folder, "levels.tsv"), "level_id\tsort_indx\nlevel_1\t5\n");
        GoogleSheetsSettings.ConfigDescription levels = GoogleSheetsSettings.Instance.Configs[0];
        Exception refusal = Assert.Throws<InvalidDataException>(() => ConfigLifeUpdater.Convert(levels, "", isStrict: true));
        Assert.Contains("sort_indx", refusal.Message);
        File.Delete(Path.Combine(folder, "levels.tsv"));
        Until(ConfigLifeUpdater.UpdateStorage("levels", storage));
        Assert.Equal(4, storage.GetConfig("level_1")!.SortIndex);
    }

    [Theory]
    [InlineData("vehicle_config", ParserType.ReverseMultiple,
        "vehicle_id||vehicle_01\nhelth||90\nprice_gems||5\nempty||", "row 2, column A: there is no field \"helth\"")]
    [InlineData("common_config", ParserType.SingleItem,
        "default_inventory_items|currency_coins|100\nretention_config\n|slep|60", "row 3, column B: there is no field \"slep\"")]
    [InlineData("shop_config", ParserType.MultipleItems,
        "shop_item_id|prise|price|empty\na|5|5", "row 1, column B: there is no field \"prise\"")]
    [InlineData("", ParserType.Custom,
        "$|preset_road_config|preset_id|lanes\n$$|preset_road|wide|20", "row 1, column D: there is no field \"lanes\"")]
    public void Values_under_a_misspelt_name_are_told(string type, ParserType parser, string table, string told)
    {
        SheetCursor.Begin("tab");
        Parse(type, parser, table, "PresetsConfigParser");
        Assert.StartsWith("tab, " + told, Assert.Single(SheetCursor.End().Unread));
    }

    [Fact]
    public void A_key_in_the_place_of_its_path_stays_secret()
    {
        const string key = "-----BEGIN PRIVATE KEY-----";
        Exception? problem = Record.Exception(() => GoogleSheetsReader.Create("book", key).LoadSheet("Shop"));
        Assert.Contains("does not exist", problem!.Message);
        Assert.DoesNotContain("PRIVATE", problem.ToString());
    }

    [Fact]
    public void The_online_service_is_asked_with_a_signed_key_for_what_is_no_note()
    {
        using var rsa = RSA.Create(2048);
        using var service = new FakeSheetsService(rsa);
        string key = Path.Combine(Folder, "key.json");
        File.WriteAllText(key, new JObject
        {
            ["client_email"] = "game@example",
            ["private_key"] = rsa.ExportPkcs8PrivateKeyPem(),
            ["token_uri"] = service.Address + "/token",
        }.ToString());
        GoogleSheetsSettings.Provide(() => new GoogleSheetsSettings { ServiceAddress = service.Address });

        var reader = GoogleSheetsReader.Create("book", key);
        Assert.Equal([["id", "price"], ["a"]], reader.LoadSheet("Shop")!);
        Assert.Null(reader.LoadSheet("shop"));
        Assert.Null(reader.LoadSheet("*notes"));
        Assert.Equal(["Shop", "Talents"], reader.LoadAllSheets().Select(sheet => sheet.SheetTitle));
        service.Calls = 0;
        using (new SheetsSession())
        {
            for (int i = 0; i < 3; i++)
                Assert.NotNull(reader.LoadSheet("Shop"));
        }
        Assert.Equal(1 + 1 + 3, service.Calls); // the token, the list of tabs, and three times the cells
        service.IsFailing = true;
        Assert.ThrowsAny<HttpRequestException>(() => reader.LoadSheet("Shop"));
        Assert.Empty(service.Faults);
    }

    [Fact]
    public void Sheets_bring_back_the_data_they_were_written_from()
    {
        IReadOnlyList<GoogleSheetsSettings.ConfigDescription> configs = GoogleSheetsSettings.Instance.Configs;
        DataSheets.WriteSheets(Folder);
        GoogleSheetsSettings.Provide(() => new GoogleSheetsSettings { SheetsFolderPath = Folder, Configs = [.. configs] });
        foreach (GoogleSheetsSettings.ConfigDescription config in configs)
        {
            JObject sheet = JObject.Parse(ConfigLifeUpdater.Convert(config, "")!);
            JObject file = JObject.Parse(Resources.ReadText(ConfigPath.GetLocalConfigPath(config.ConfigFileName))!);
            Assert.True(DataFile.IsSame(SheetWriter.Normalise(config, sheet), SheetWriter.Normalise(config, file)),
                $"the sheet {config.SheetName} differs from {config.ConfigFileName}.json");
        }
    }

    [Fact]
    public void Sheets_take_back_nothing_that_was_changed_in_the_files()
    {
        string root = Resources.Root, configs = Directory.CreateDirectory(Path.Combine(Folder, "resources", ConfigPath.LocalPath)).FullName;
        foreach (string file in Directory.GetFiles(Path.Combine(root, ConfigPath.LocalPath)))
            File.Copy(file, Path.Combine(configs, Path.GetFileName(file)));
        Resources.Root = Path.GetDirectoryName(configs)!;
        try
        {
            string shop = Path.Combine(configs, "config_shop.json"), talents = Path.Combine(configs, "config_talents.json");
            foreach (string file in (string[])[shop, talents])
                File.WriteAllText(file, new Regex("\"price\": \\d+").Replace(File.ReadAllText(file), "\"price\": 987001", 1));
            DataSheets.WriteSheets();
            string sheets = Path.Combine(DesignSheets.Folder, DesignSheets.SpreadsheetId), shopSheet = Path.Combine(sheets, "shop.tsv");
            Replace(shop, "987001", "987002");
            Replace(Path.Combine(sheets, "talents.tsv"), "987001", "987003");
            Assert.True(DataSheets.ReadSheets());
            Assert.Contains("987003", File.ReadAllText(talents));
            Assert.Contains("987002", File.ReadAllText(shop));

            Replace(shopSheet, "987001", "987004");
            Assert.False(DataSheets.ReadSheets());
            Assert.Contains("987002", File.ReadAllText(shop));

            // Once both agree, the next change of a cell counts again.
            Replace(shopSheet, "987004", "987002");
            Assert.True(DataSheets.ReadSheets());
            Replace(shopSheet, "987002", "987005");
            Assert.True(DataSheets.ReadSheets());
            Assert.Contains("987005", File.ReadAllText(shop));
        }
        finally
        {
            (Resources.Root, Log.ToConsole) = (root, false);
        }

        static void Replace(string file, string text, string other)
        {
            string before = File.ReadAllText(file);
            Assert.Contains(text, before);
            File.WriteAllText(file, before.Replace(text, other));
        }
    }

    /// <summary>Whoever changes a cell finds just that change in the file.</summary>
    [Fact]
    public void A_changed_cell_leaves_the_rest_of_its_file_alone()
    {
        foreach (GoogleSheetsSettings.ConfigDescription config in GoogleSheetsSettings.Instance.Configs)
        {
            string file = Resources.ReadText(ConfigPath.GetLocalConfigPath(config.ConfigFileName))!;
            JToken data = JObject.Parse(file)["data"]!.DeepClone();
            JToken same = SheetWriter.Normalise(config, JObject.Parse(file)), other = same.DeepClone();
            Assert.Equal(file, DataFile.Change(file, same, same));
            JValue cell = other.SelectTokens("$..*").OfType<JValue>().Last(value => data.SelectToken(value.Path) != null);
            cell.Value = "another";
            Assert.Single(DataFile.Change(file, same, other).Split('\n').Zip(file.Split('\n')), lines => lines.First != lines.Second);
        }

        const string text = """
            {
              "data": {
                "one": {"id": "one", "price": 0.50, "gifts": ["a", "b"]},
                "two": {
                  "id": "two",
                  "price": 3
                },
                "track": [
                  {"points": 10},
                  {"points": 20, "share": 0.50}
                ]
              }
            }

            """;
        JToken before = JObject.Parse(text)["data"]!;
        JToken after = JObject.Parse("""
            {
              "first": {"id": "first", "price": 7.0},
              "one": {"id": "one", "price": 0.5, "gifts": ["a", "c", "d"]},
              "two": {"id": "two", "note": "x"},
              "new": {"id": "new"},
              "track": [{"points": 20, "share": 0.5}, {"points": 30}]
            }
            """);
        const string expected = """
            {
              "data": {
                "first": {"id": "first", "price": 7},
                "one": {"id": "one", "price": 0.50, "gifts": ["a", "c", "d"]},
                "two": {
                  "id": "two",
                  "note": "x"
                },
                "new": {
                  "id": "new"
                },
                "track": [
                  {"points": 20, "share": 0.50},
                  {"points": 30}
                ]
              }
            }

            """;
        Assert.Equal(expected, DataFile.Change(text, before, after));

        JToken moved = new JObject(((JObject)before).Properties().Reverse());
        Assert.False(DataFile.IsSame(before, moved));
        var changed = (JObject)JObject.Parse(DataFile.Change(text, before, moved))["data"]!;
        Assert.Equal(["track", "two", "one"], changed.Properties().Select(record => record.Name));
    }

    private static JToken Parse(string type, ParserType parser, string table, string custom = "")
    {
        SheetItem[] sheets = [new SheetItem("other", null), new SheetItem("Tab", Table(table))];
        return JObject.Parse(ConfigParser.Parse(sheets, "tab", type, parser, ParseMode.MakeNewConfig, custom)!)["data"]!;
    }

    private static List<List<string>> Table(string text) => [.. text.Split('\n').Select(line => line.TrimEnd('\r').Split('|').ToList())];

    /// <summary>A server that answers like the online service for design sheets.</summary>
    private sealed class FakeSheetsService : IDisposable
    {
        private readonly HttpListener _listener = new();
        private readonly RSA _key;

        public FakeSheetsService(RSA key)
        {
            _key = key;
            using var free = new TcpListener(IPAddress.Loopback, 0);
            free.Start();
            Address = $"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}";
            free.Stop();
            _listener.Prefixes.Add(Address + "/");
            _listener.Start();
            new Thread(Serve) { IsBackground = true }.Start();
        }

        public string Address { get; }

        public bool IsFailing { get; set; }

        public int Calls { get; set; }

        public ConcurrentQueue<string> Faults { get; } = [];

        public void Dispose() => _listener.Close();

        private void Serve()
        {
            try
            {
                while (true)
                {
                    HttpListenerContext call = _listener.GetContext();
                    Calls++;
                    string? answer = IsFailing ? null : Answer(call.Request);
                    call.Response.StatusCode = answer == null ? 500 : 200;
                    call.Response.Close(Encoding.UTF8.GetBytes(answer ?? ""), willBlock: true);
                }
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                // The test is over.
            }
        }

        private string? Answer(HttpListenerRequest request)
        {
            if (request.Url!.AbsolutePath == "/token")
            {
                using var reader = new StreamReader(request.InputStream);
                string[] parts = reader.ReadToEnd().Split("assertion=")[1].Split('.');
                byte[] signed = Encoding.UTF8.GetBytes($"{parts[0]}.{parts[1]}");
                byte[] signature = System.Buffers.Text.Base64Url.DecodeFromChars(parts[2]);
                bool isSigned = _key.VerifyData(signed, signature, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
                return isSigned ? """{"access_token": "open"}""" : null;
            }
            if (request.Headers["Authorization"] != "Bearer open")
                Faults.Enqueue("no token");
            return request.Url.AbsolutePath switch
            {
                "/v4/spreadsheets/book" => """
                    {"sheets": [
                      {"properties": {"title": "Shop"}}, {"properties": {"title": "*notes"}}, {"properties": {"title": "Talents"}}
                    ]}
                    """,
                "/v4/spreadsheets/book/values/Shop" => """{"values": [["id", "price"], ["a"]]}""",
                "/v4/spreadsheets/book/values/Talents" => "{}",
                _ => null,
            };
        }
    }
}
