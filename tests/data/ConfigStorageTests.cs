/*
 * Loads JSON texts into config storages and checks that a load either replaces the records as a
 * whole or changes nothing. Small fruit types test the dictionary storage by itself, while later
 * tests use the game's own storages and files. Each text goes through Load, which waits for
 * InitializeAsync and returns whether the text was accepted. Logged then shows what was complained
 * about, and a refused text must leave the former records, identifier and derived values in place.
 */
using System.Runtime.Serialization;
using Core.Client.Configs;
using Engine;
using Game.Client;
using Game.Client.Presets;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Tests.Engine;

namespace Tests.Data;

public class ConfigStorageTests : EngineTest
{
    [JsonConverter(typeof(StringEnumConverter))]
    public enum Fruit
    {
        /// <summary>
        /// The text uses the EnumMember value, both as a key when loading and in Dump, so
        /// "green_apple" stands for Apple.
        /// </summary>
        [EnumMember(Value = "green_apple")] Apple = 1,
        [EnumMember(Value = "pear")] Pear = 2,
    }

    public class BasketConfig
    {
        /// <summary>
        /// Filled from the record's key: the texts below give no name, yet the record under
        /// "green_apple" ends up with Apple.
        /// </summary>
        [ConfigId] public Fruit Name;
        [JsonProperty("count")] public int Count = 5;
        /// <summary>
        /// Json.NET adds to an existing list by default, which would give red, green, yellow. The
        /// test expects yellow alone, so a list in the text has to replace this one.
        /// </summary>
        [JsonProperty("colours")] public List<string> Colors = ["red", "green"];
    }

    private sealed class BasketConfigStorage : DictionaryConfigStorage<Fruit, BasketConfig>
    {
        /// <summary>
        /// Values derived from the records, kept here to show whether a failed load also restores
        /// what a subclass has built from them.
        /// </summary>
        public List<int> Counts { get; } = [];

        protected override void OnConfigsInitialized(CollectionModel<Fruit, BasketConfig> collection)
        {
            base.OnConfigsInitialized(collection);
            Counts.Clear();
            // A count of 13 fails half way, when Counts is already cleared and partly refilled. It
            // can only return to its former content if this method runs again with the former
            // records.
            foreach (var basket in Data.Values)
                Counts.Add(basket.Count == 13 ? throw new InvalidOperationException("bad luck") : basket.Count);
        }
    }

    [Fact]
    public void A_text_becomes_records_in_its_own_order_and_replaces_the_former_ones()
    {
        var storage = new BasketConfigStorage();
        Assert.Equal("", storage.Identifier);
        Assert.Null(storage.GetConfig(Fruit.Pear));

        Assert.True(Load(storage,
            """{"default_id": "pear", "data": {"pear": {"colours": ["yellow"]}, "green_apple": {"count": 2, "weight": 9}}}"""));
        // The order of the text counts, not that of the enum, in which Apple (1) would precede
        // Pear (2).
        Assert.Equal([Fruit.Pear, Fruit.Apple], storage.Data.Keys);
        Assert.Equal("yellow", Assert.Single(storage.GetDefaultConfig()!.Colors));
        // Pear has no count in the text and keeps the default 5. The unknown field "weight" does
        // not stop the load.
        Assert.Equal((5, 2), (storage.GetConfig(Fruit.Pear)!.Count, storage.GetConfig(Fruit.Apple)!.Count));
        Assert.Equal(Fruit.Apple, storage.GetConfig(Fruit.Apple)!.Name);

        var copy = storage.GetCopyOfConfig(Fruit.Apple)!;
        copy.Colors.Clear();
        // Clearing the list of the copy must not reach the stored record, so the copy has to be
        // deep.
        Assert.Equal(2, storage.GetConfig(Fruit.Apple)!.Colors.Count);

        storage.Replace(Fruit.Pear, new BasketConfig { Count = 7 });
        // Replace keeps the record's place: pear stays first, now with 7 instead of 5.
        Assert.Equal([7, 2], storage.Data.Values.Select(basket => basket.Count));
        Assert.Contains("\"green_apple\"", storage.Dump());

        Assert.True(Load(storage, """{"data": {"green_apple": {}}}"""));
        // A second load does not merge: pear is missing from the new text and disappears.
        Assert.Equal([Fruit.Apple], storage.Data.Keys);
    }

    /// <summary>
    /// In turn: no text, a JSON null, a text cut off, a null record, a record at which
    /// OnConfigsInitialized throws, and a record that names a type of its own.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"data\": {\"pear\": {\"count\": 1}")]
    [InlineData("{\"data\": {\"pear\": null}}")]
    [InlineData("{\"data\": {\"pear\": {\"count\": 1}, \"green_apple\": {\"count\": 13}}}")]
    [InlineData("{\"data\": {\"pear\": {\"$type\": \"System.Diagnostics.Process, System.Diagnostics.Process\"}}}")]
    public void A_bad_text_leaves_everything_as_it_was(string text)
    {
        var storage = new BasketConfigStorage();
        Assert.True(Load(storage, """{"data": {"pear": {"count": 3}}}"""));

        // Another identifier than in the first load, so that the check for "baskets" proves that a
        // failed load keeps the old one.
        Assert.False(Load(storage, text, "other"));
        Assert.Equal(3, Assert.Single(storage.Data.Values).Count);
        Assert.Equal([3], storage.Counts);
        Assert.Equal("baskets", storage.Identifier);
        Assert.Contains(text, Assert.Single(Logged));
    }

    [Fact]
    public void Omitted_sections_keep_their_defaults()
    {
        var storage = new CommonConfigStorage();
        Assert.Null(storage.GetConfig());
        Assert.True(Load(storage, """
            {"data": {
              "default_config": {"default_vehicle": 5},
              "round_common_config": null,
              "economy_config": {"upgrade_cost_coins": null},
              "chest_epic_drop_rate": {"epic_01": 4}
            }}
            """));

        var common = storage.GetConfig()!;
        // A section that is null counts like one left out: its fields have their defaults.
        Assert.Equal((10, 0.3f, 40f),
            (common.RoundCommon.RevivePrice, common.RoundCommon.ResultsDelay, common.RoundCommon.ExperiencePerMeter));
        // A null list becomes an empty one, so readers need no null check.
        Assert.Empty(common.Economy.UpgradeCostCoins);
        Assert.Equal(VehicleId.Vehicle02, common.Default.DefaultVehicleId);
        Assert.Equal(4, common.ChestEpicDropRate[GradeId.Epic01]);
    }

    [Fact]
    public void Presets_are_found_by_id_and_unknown_ones_answered_with_the_first()
    {
        var storage = new PresetsConfigStorage();
        Assert.True(Load(storage, """
            {"data": {"preset_camera": [{"condition": 0.3}, {"condition": 0.6}, {"condition": 1}],
            "preset_road": [{"preset_id": "narrow"}, {"preset_id": "wide", "lines": 4}, {"preset_id": "wide", "lines": 5}]}}
            """));
        Assert.Equal([0.3f, 0.6f, 1f], storage.ConditionsCamera);
        Assert.Equal(0.6f, storage.GetCamera(storage.ConditionsCamera[1]).Condition);
        // Two records are called "wide"; the later one, with 5 lines, wins.
        Assert.Equal(5, storage.GetRoadConfig("wide").Lines);
        // An empty id means that no preset is wanted: the answer is null and nothing is logged.
        Assert.Null(storage.GetObstacleConfig(""));
        Assert.Empty(Logged);

        // The lookup does not round: 0.5 is closer to 0.6, but without an exact match the first
        // camera, 0.3, is the answer.
        Assert.Equal(0.3f, storage.GetCamera(0.5f).Condition);
        Assert.Equal("narrow", storage.GetRoadConfig("moon").PresetId);
        Assert.Equal(["no camera with condition = 0.5", "no road with preset = moon"], Logged);

        // One null in the list refuses the whole text, including the valid preset "new" before it.
        Assert.False(Load(storage, """{"data": {"preset_road": [{"preset_id": "new"}, null]}}"""));
        Assert.Equal(5, storage.GetRoadConfig("wide").Lines);
    }

    [Fact]
    public void Whatever_happens_to_a_text_the_game_keeps_sound_records()
    {
        string[] files = ["config_shop", "config_presets", "config_seasons", "config_daily_rewards"];
        IConfigStorage[] storages =
            [new ShopConfigStorage(), new PresetsConfigStorage(), new SeasonsConfigStorage(), new DailyRewardsConfigStorage()];
        // The fixed seed repeats the same damage in each run, so a failure can be reproduced.
        var random = new RandomSource(7);
        for (int i = 0; i < 200; i++)
        {
            var storage = storages[i % files.Length];
            string text = Resources.ReadText($"Configs/{files[i % files.Length]}")!;
            Logged.Clear();
            bool isGood = Load(storage, Damage(text, random));
            // Damaged text can still be valid, so both outcomes are allowed. A good load must log
            // nothing, and a refused one exactly one message.
            Assert.Equal(isGood ? 0 : 1, Logged.Count);
            Assert.Empty(Exceptions);
        }
    }

    /// <summary>Deletes, repeats and overwrites random parts of a text, like a bad connection or disk.</summary>
    private static string Damage(string text, RandomSource random)
    {
        for (int i = random.Range(1, 4); i > 0; i--)
        {
            // The length is limited to what follows the position, or Remove and Substring would
            // throw: at 90 in a text of 100 characters, at most 10.
            int at = random.Range(0, text.Length - 1), length = random.Range(1, Math.Min(60, text.Length - at));
            text = random.Range(0, 4) switch
            {
                0 => text.Remove(at, length),
                1 => text.Insert(at, text.Substring(at, length)),
                2 => text.Remove(at, length).Insert(at, "null"),
                _ => text[..Math.Max(1, at)],
            };
        }
        return text;
    }

    private bool Load(IConfigStorage storage, string text, string identifier = "baskets")
    {
        // Until waits for the task, so reading Result afterwards does not block.
        var load = storage.InitializeAsync(text, 0, identifier);
        Until(load);
        return load.Result;
    }
}
