using Core.Client.Configs;
using Core.Client.Context;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Boss;
using Game.Client.Items;
using Game.Client.Level;
using Game.Client.Round;
using Newtonsoft.Json;
using Tests.Engine;
using Tests.Framework;

namespace Tests.Data;

public class RecordTests : EngineTest
{
    private readonly ConfigContext _context;

    public RecordTests()
    {
        var application = new TestApplication();
        application.GlobalContext = _context = new ConfigContext(application);
        Until(_context.Load());
    }

    [Fact]
    public void The_campaign_numbers_its_levels_in_their_order()
    {
        Load<LevelConfigStorage>("""{"data": {"a": [], "b": [], "c": [], "d": [], "lonely": []}}""");
        Load<LevelDescriptionConfigStorage>("""
            {"data": {"d": {"sort_index": 4}, "c": {"sort_index": 3, "is_demo": true}, "missing": {"sort_index": 2},
            "a": {"sort_index": 1, "is_demo": true}, "b": {"sort_index": 1}}}
            """);

        var levels = _context.GetLevelConfigStorage();
        for (int i = 0; i < 2; i++)
            levels.InitializeCampaign(_context);
        Assert.Equal([("a", 0), ("b", 0), ("c", 1), ("d", 1)], levels.Campaign.Select(level => (level.Key, level.Value.Index)));
    }

    [Fact]
    public void A_sector_skips_what_makes_no_sense()
    {
        var sector = new LevelConfig
        {
            LevelId = "level", SceneName = "scene", BossId = "boss", ModifierHealth = 3,
            EnemyPresets = ["a", "", "b", "a"], EnemyCounts = [2, 5, 0, 4],
            ObstacleMasks = ["x--", "", "--x", "-x-"], ObstaclePositions = [0.1f, 0.2f, 0],
            CollectableTypes = [CollectableType.Bomb, CollectableType.Magnet], CollectablePositions = [0, 0.5f],
        };
        Dictionary<string, int> enemies = new() { ["old"] = 1 };
        List<(string, float)> obstacles = [("old", 1)];
        List<(CollectableType, float)> collectables = [(CollectableType.Health, 1)];
        sector.SetEnemies(enemies);
        sector.SetObstacles(obstacles);
        sector.SetCollectables(collectables);
        Assert.Equal([new("a", 4)], enemies);
        Assert.Equal([("x--", 0.1f)], obstacles);
        Assert.Equal([(CollectableType.Magnet, 0.5f)], collectables);

        var last = sector.GetAsLast();
        Assert.Equal(("level", "scene", "", 1f, true), (last.LevelId, last.SceneName, last.BossId, last.ModifierHealth, last.IsLast));
    }

    [Fact]
    public void Round_rewards_follow_the_last_collected_one()
    {
        Load<RewardsConfigStorage>(Records("ABCDE", id => $$"""{"reward_id": "{{id}}", "reward_type": "round"}"""));
        var rewards = _context.GetRewardsConfigStorage();
        rewards.ResortRoundRewards(["B"]);

        string Sequence(string id) => string.Concat(rewards.GetRoundSequence(id, 4).Select(reward => reward?.RewardId ?? "-"));
        Assert.Equal(["BACD", "-BAC", "E---"], [Sequence("B"), Sequence(""), Sequence("E")]);
    }

    [Fact]
    public void Rewards_list_only_what_they_pay()
    {
        var reward = JsonConvert.DeserializeObject<RewardsConfig>("""{"key_common": 1, "coins": 50, "gems": 0}""")!;
        Assert.Equal([new(InventoryItemId.CurrencyCoins, 50), new(InventoryItemId.KeyCommon, 1)], reward.GetRewards());
    }

    [Fact]
    public void Converter_steps_of_a_season_count_but_give_nothing()
    {
        Load<SeasonsConfigStorage>(
            """{"data": {"season_01": [{"points": 10}, {"points": 15, "is_converter": true, "convert_count": 3}, {"points": 20}]}}""");
        var season = _context.GetSeasonsConfigStorage().GetSeasonConfig("season_01")!;
        Assert.Equal([0, 2], season.Items.Select(item => item.Index));
        Assert.Equal([3], season.Converter);
        Assert.Equal([10, 15, 20], season.PointsProgression);
        Assert.Null(_context.GetSeasonsConfigStorage().GetSeasonConfig("season_02"));
    }

    [Fact]
    public void A_boss_brings_the_phases_that_exist()
    {
        Load<BossAbilityConfigStorage>(Records("ab", id => $$"""{"boss_ability_id": "{{id}}"}"""));
        Load<BossConfigStorage>("""
            {"data": {"boss": {
              "phases": ["a", "moon", "b", "a"], "start_distance": 10, "start_offset": 15,
              "approach_distance": 20, "speed_factor_distance": 20
            }}}
            """);
        var summary = _context.GetBossConfigStorage().GetSummaryConfig("boss", _context)!;
        Assert.Equal(["a", "b", "a"], summary.Phases.Select(phase => phase.BossAbilityId));
        Assert.Equal(38, summary.Config.GetStartDistance());
    }

    [Fact]
    public void Ability_levels_stay_within_their_list()
    {
        Load<AbilityConfigStorage>("""
            {"data": {
              "ability_aura": [{"radius": 1}, {"radius": 2}, {"radius": 3}],
              "ability_aura_evolve": [{"radius": 9}],
              "ability_rocket": [{}]
            }}
            """);
        var abilities = _context.GetAbilityConfigStorage();
        Assert.Equal((3f, 1f, 9f), (
            abilities.GetAuraConfig(7, AbilityId.AbilityAura).Radius,
            abilities.GetAuraConfig(-1, AbilityId.AbilityAura).Radius,
            abilities.GetAuraConfig(0, AbilityId.AbilityAuraEvolve).Radius));
        Assert.Equal((2, -1), (abilities.GetMaxLevel(AbilityId.AbilityAura), abilities.GetMaxLevel(AbilityId.AbilityDiscoBall)));
        Assert.Equal(200, abilities.GetRockerConfig(0, AbilityId.AbilityRocket).Speed);
    }

    [Fact]
    public void A_merge_takes_what_its_grade_asks_for()
    {
        // For each grade, the pieces that a merge needs besides the first: their number and grade, and "!" if they must be of the
        // same kind.
        string[] rules =
            ["2x0!", "2x1!", "2x2!", "1x3", "2x3", "1x5!", "1x6", "1x6", "1x6", "2x6!", "1x10", "1x10", "1x10", "1x10", "1x10"];
        Assert.Equal(rules, Enumerable.Range(0, 15).Select(grade =>
        {
            var (count, required, isSame) = EquipmentConstConfig.ItemsRequiredForMerge(new EquipmentItem { Grade = grade });
            return $"{count}x{required}{(isSame ? "!" : "")}";
        }));
        foreach (int grade in new[] { -1, 15, 256 })
            Assert.ThrowsAny<Exception>(() => EquipmentConstConfig.ItemsRequiredForMerge(new EquipmentItem { Grade = grade }));
    }

    [Fact]
    public void Random_gear_respects_its_lowest_grade()
    {
        Load<EquipmentConfigStorage>(
            """{"data": {"plain": {"equipment_id": "plain"}, "super": {"equipment_id": "super", "min_grade": 3}}}""");
        var equipment = _context.GetEquipmentConfigStorage();
        for (int i = 0; i < 20; i++)
            Assert.Equal(("plain", "super"), (equipment.GetRandomMaxGrade(0)!.EquipmentId, equipment.GetRandomMinGrade(3)!.EquipmentId));

        Load<EquipmentConfigStorage>("""{"data": {"super": {"equipment_id": "super", "min_grade": 3}}}""");
        Assert.Equal("super", equipment.GetRandomMaxGrade(0)!.EquipmentId);
    }

    private static string Records(string ids, Func<char, string> record) =>
        "{\"data\": {" + string.Join(',', ids.Select(id => $"\"{id}\": {record(id)}")) + "}}";

    /// <summary>Loads a text as a downloaded file, which takes precedence over the built-in one.</summary>
    private void Load<T>(string text) where T : IConfigStorage, new()
    {
        Core.Util.PersistentStorage.SaveText(ConfigPath.GetLocalConfigPath<T>(), text);
        Until(_context.Configs.LoadConfigAsync(ConfigPath.GetDescription<T>(), isPersistent: true));
        Assert.Empty(Logged);
    }

    private sealed class ConfigContext(IApplication application) : ClientContext(application)
    {
        public readonly ConfigModule Configs = new();
    }
}
