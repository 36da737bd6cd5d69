/*
 * Checks levels, roads, enemies and bosses against each other, using the records that the
 * constructor has loaded. LintRoads walks through the descriptions, the sectors and the campaign
 * levels in turn, hands each sector to LintSector and LintBossHits, and ends with LintPresets,
 * while LintBosses takes the bosses and their attacks. Complaints go through the RecordLocation
 * that At returns and the checks carry on, so later steps have to cope with ids that an earlier
 * one found missing. Road lengths are measured from the scene files and kept in _roadLengths,
 * because both the ride time and the room for small bosses depend on them.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Game.Client;
using Game.Client.Boss;
using Game.Client.Level;
using Game.Client.Presets;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Dressing;
using Newtonsoft.Json.Linq;

namespace Tests.Data;

public sealed partial class GameDataLinter
{
    /// <summary>
    /// LintPresets wants a preset with health above 0 for each of these. The single letters are
    /// also the ones that LintSector accepts in a mask, besides "-" and "_", so a new letter has to
    /// be added in both places.
    /// </summary>
    private static readonly string[] ObstacleCodes = ["XX", "xx", "X", "x", "R", "r", "O", "G"];

    /// <summary>The health of an ordinary kart on each level, as written in the script that makes the levels.</summary>
    private static readonly Dictionary<string, int> KartHealth = Regex
        .Matches(
            File.ReadAllText(Path.Combine(Path.GetDirectoryName(global::Engine.Resources.Root)!, "art", "campaign", "levels.py")),
            "\"(level_\\w+)\": (\\d+),")
        .ToDictionary(entry => entry.Groups[1].Value, entry => int.Parse(entry.Groups[2].Value));

    /// <summary>
    /// Filled by GetRoadLength, with the scene name as key, so that a scene used by many sectors is
    /// measured once.
    /// </summary>
    private readonly Dictionary<string, float> _roadLengths = [];

    /// <summary>The top speed of a new player's vehicle.</summary>
    private float KartSpeed => _vehicles.GetValueOrDefault(_common.Default.DefaultVehicleId)?.MaxSpeed ?? 0;

    /// <summary>The damage of the worst obstacle that bosses throw.</summary>
    private int ThrownObstacleDamage => _presets.PresetObstacleConfigs
        .Where(obstacle => new BossPhaseObstacleItem().Masks.Contains(obstacle.ObstacleType))
        .Select(obstacle => obstacle.Damage)
        .DefaultIfEmpty()
        .Max();

    /// <summary>
    /// The sector loop needs the presets, bosses and phases, and reports unknown ids itself. The
    /// campaign loop comes after it and leaves out levels without a description, which the first
    /// loop has reported.
    /// </summary>
    private void LintRoads()
    {
        const string levels = "config_levels", descriptions = "config_level_descriptions";
        RoundTemplates.Provide();
        foreach (string id in _levels.Keys)
            At(levels, id).Must(_descriptions.ContainsKey(id), "", $"not in {descriptions}");
        At(descriptions, "data").Must(_descriptions.Values.Count(level => !level.IsDemo) >= 3, "is_demo", "hardly a campaign");

        // Starting at 0 makes 1 the lowest sort_index allowed. The descriptions are walked in the
        // order of the file, so the numbers must rise from record to record and equal ones fail:
        // 1, 2, 2 gives a complaint about the third.
        int last = 0;
        foreach (var (id, level) in _descriptions)
        {
            var at = At(descriptions, id);
            at.Must(_levels.ContainsKey(id), "", $"not in {levels}");
            // It is enough that one landscape has this colouring among its skies.
            at.MustExist(Landscape.All.Any(landscape => landscape.Skies.Contains(level.ColoringId)), "coloring_id", level.ColoringId);
            at.MustBePositive(("league_points_modifier", level.LeaguePointsModifier));
            at.Must(level.SortIndex > last, "sort_index", $"{level.SortIndex}, but the level before it has {last}");
            last = level.SortIndex;
            MustHavePicture(at, "icon_id", level.IconId);
            MustHaveText(at, "level_id", id);
            MustHaveText(at, "level_id", $"{id}_description");
            foreach (var ability in level.Abilities)
            {
                at.Must(Game.Client.Ability.AbilitiesConstConfigs.AvailableInBattle.Contains(ability),
                    "abilities", $"{ability} is never offered");
            }
        }

        foreach (var (id, sectors) in _levels)
        {
            // The first sector can be read without a check for an empty list, because the
            // constructor has already taken the level's id from it.
            At(levels, id).Must(sectors[0].BossId == "" && sectors[^1].BossId == "",
                "boss_id", "a level begins and ends with an ordinary sector");
            for (int i = 0; i < sectors.Count; i++)
            {
                LintSector(At(levels, $"{id}[{i}]"), sectors[i]);
                LintBossHits(At(levels, $"{id}[{i}]"), id, sectors[i]);
                // A boss may hold several sectors in a row, so equal neighbours pass: A, A, none,
                // B is fine, while A, B is not.
                At(levels, $"{id}[{i}]").Must(
                    i == 0 || sectors[i].BossId == "" || sectors[i - 1].BossId == "" || sectors[i - 1].BossId == sectors[i].BossId,
                    "boss_id", "two bosses need an ordinary sector between them");
            }
        }

        // Keeps the order of config_levels, so campaign[0] is the first level there that is no
        // demo. Only that one may do without a boss.
        List<string> campaign = [.. _levels.Keys.Where(id => _descriptions.TryGetValue(id, out var level) && !level.IsDemo)];
        foreach (string id in campaign)
        {
            At(levels, id).Must(id == campaign[0] || _levels[id].Exists(sector => sector.BossId != ""),
                "boss_id", "who holds no road can be passed without a shot");
            LintSmallBosses(id, _levels[id]);
            float seconds = GetRideTime(_levels[id]);
            // If the default vehicle is unknown, KartSpeed is 0 and the time becomes infinite or
            // not a number. Neither lies in the range, so the level is reported instead of
            // slipping through.
            At(levels, id).Must(seconds is >= 120 and <= 240, "", $"a ride of {seconds:0} seconds, not two to four minutes");
        }

        LintPresets();
    }

    /// <summary>
    /// A small boss is removed when the road of the next big one is made, one sector ahead of the kart. If he had not given up by
    /// then, he would disappear in the middle of the fight.
    /// </summary>
    private void LintSmallBosses(string level, List<LevelConfig> sectors)
    {
        // The fastest vehicle covers the most ground while the boss approaches, so it is the worst
        // case. The kart's own speed would make the fight look shorter than it can be.
        int fastest = _vehicles.Values.Select(vehicle => vehicle.MaxSpeed).DefaultIfEmpty().Max();
        for (int i = 0; i < sectors.Count; i++)
        {
            // The search begins at the small boss's own sector. Without a later big boss nothing
            // cuts his fight short, and an unknown id has been reported by LintSector, so both are
            // skipped.
            int next = sectors.FindIndex(i, sector => sector.BossId != "");
            if (next < 0 || !_bosses.TryGetValue(sectors[i].MiniBossId, out var boss))
                continue;
            // Counts the sectors from i up to the one two before the big boss. With a small boss
            // in sector 2 and a big one in sector 5, Take(2) adds up sectors 2 and 3; sector 4 is
            // left out because road 5 is made when the kart gets there. If the big boss is in the
            // same or the next sector, nothing is taken and the room is 0.
            float room = sectors.Skip(i).Take(next - 1 - i).Sum(sector => GetRoadLength(sector.SceneName));
            // The metres driven until he gives up. With a start distance of 60, an approach
            // distance of 20, 2 seconds of approach at a speed of 30 and a max_distance of 200,
            // that is 60 - 20 + 60 + 200 = 300.
            float way = boss.GetStartDistance() - boss.ApproachDistance + boss.ApproachTime * fastest + boss.MaxDistance;
            At("config_levels", $"{level}[{i}]").Must(way <= room,
                "mini_boss_id", $"gives up after {way:0} m, but the next boss's road is made after {room:0} m");
        }
    }

    /// <summary>Seconds that a good driver needs in a new player's vehicle, without boss fights.</summary>
    private float GetRideTime(List<LevelConfig> sectors)
    {
        // A sector with a boss counts as this many seconds, whatever the length of its road. Two
        // ordinary sectors of 1500 m at a speed of 30 with a boss sector between them take 50 + 25
        // + 50 = 125 seconds.
        const float bossFight = 25;
        return sectors.Sum(sector => sector.BossId == "" ? GetRoadLength(sector.SceneName) / KartSpeed : bossFight);
    }

    /// <summary>
    /// Adds up the straight lines between neighbouring points of the scene's path: (0,0,0),
    /// (0,0,30), (40,0,30) gives 30 + 40 = 70. A scene without a path, or with a single point, has
    /// length 0. Each point needs at least three numbers, or the vector can't be made.
    /// </summary>
    private float GetRoadLength(string scene)
    {
        if (!_roadLengths.TryGetValue(scene, out float length))
        {
            var path = ReadScene(scene)["path"]?.ToObject<float[][]>() ?? [];
            length = path.Zip(path.Skip(1), (a, b) => Vector3.Distance(new(a), new(b))).Sum();
            _roadLengths.Add(scene, length);
        }
        return length;
    }

    /// <summary>
    /// A scene that isn't there is read as an empty object, so callers find no path and no theme
    /// instead of failing. MustBeScene is what reports it.
    /// </summary>
    private static JObject ReadScene(string scene) => JObject.Parse(global::Engine.Resources.ReadText($"Scenes/{scene}") ?? "{}");

    /// <summary>
    /// A sector whose road preset is unknown is still checked to the end. Comparisons with the
    /// lanes of a missing road are false, so its masks and pickups are then reported as well.
    /// </summary>
    private void LintSector(RecordLocation at, LevelConfig sector)
    {
        var road = _presets.PresetRoadConfigs.Find(preset => preset.PresetId == sector.RoadPresetId);
        at.MustExist(road != null, "road_preset_id", sector.RoadPresetId);
        MustBeScene(at, "scene_name", sector.SceneName);
        // Ties the preset to the scene: the theme comes from the scene file, the number of lanes
        // from the preset. A scene with the theme "desert" and a preset of 3 lanes need a style
        // with the texture Models/road/lanes_desert_3, so a preset can't be shared between themes.
        string texture = $"Models/road/lanes_{ReadScene(sector.SceneName)["theme"]}_{road?.Lines}";
        at.Must(road == null || RoundTemplatesRegistry.Instance.GetRoadTexture(road.Style) == texture,
            "road_preset_id", $"the style of \"{road?.PresetId}\" is not {texture}");
        at.MustBePositive(("modifier_health", sector.ModifierHealth), ("modifier_damage", sector.ModifierDamage));
        // An empty id means that the sector has no boss, and is allowed here and for the small
        // boss.
        at.MustExist(sector.BossId == "" || _bosses.ContainsKey(sector.BossId), "boss_id", sector.BossId);
        at.MustExist(sector.MiniBossId == "" || _bosses.ContainsKey(sector.MiniBossId), "mini_boss_id", sector.MiniBossId);

        var presets = sector.EnemyPresets ?? [];
        // A list that is left out counts as empty, so a sector may omit both presets and counts,
        // but not one of them alone. Obstacles and pickups are treated in the same way below.
        at.MustPair("enemy_preset_id", presets.Count, "enemy_count", sector.EnemyCounts?.Count ?? 0);
        at.Must(presets.Distinct().Count() == presets.Count, "enemy_preset_id", "of a preset that comes twice only the last count stays");
        at.Must((sector.EnemyCounts ?? []).Sum() <= 200, "enemy_count", "more than a road can hold");
        foreach (string preset in presets)
            at.MustExist(HasEnemy(preset), "enemy_preset_id", preset);

        var masks = sector.ObstacleMasks ?? [];
        at.MustPair("obstacle_mask", masks.Count, "obstacle_position", sector.ObstaclePositions?.Count ?? 0);
        foreach (string mask in masks)
        {
            // One character stands for one lane, so on a road with 3 lanes "X_" is too short and
            // "X__x" too long.
            at.Must(mask.Length == road?.Lines, "obstacle_mask", $"\"{mask}\" does not fit {road?.Lines} lanes");
            at.Must(Regex.IsMatch(mask, "^[-XxRrOG_]+$"), "obstacle_mask", $"\"{mask}\" has unknown codes");
            // Only X and G count as closed. "XGX" is refused, but "XxX" passes, because the small
            // x is taken as a way through. An empty mask fails this check and the two before it.
            at.Must(mask.Any(code => code is not ('X' or 'G')), "obstacle_mask", $"\"{mask}\" leaves no way through");
        }

        var pickups = sector.CollectableTypes ?? [];
        at.MustPair("collectable_type", pickups.Count, "collectable_position", sector.CollectablePositions?.Count ?? 0);
        at.Must(!pickups.Contains(CollectableType.None), "collectable_type", "\"none\" ends the layout with an error");
        // Positions are fractions of the path. 0 itself is refused, and the last twentieth has to
        // stay free.
        foreach (float position in (sector.ObstaclePositions ?? []).Concat(sector.CollectablePositions ?? []))
            at.Must(position is > 0 and <= 0.95f, "position", $"{position} is not on the sector's path");
        // Multiplying by 10 and cutting off the rest gives the tenth: 0.32 and 0.35 both fall into
        // tenth 3. With 3 lanes, a fourth pickup in that tenth is one too many. The tenths are
        // fixed, so close neighbours on both sides of a border are not counted together.
        at.Must(
            (sector.CollectablePositions ?? []).GroupBy(position => (int)(position * 10)).All(tenth => tenth.Count() <= road?.Lines),
            "collectable_position", "more pickups than lanes in a tenth of the path");
    }

    private void LintPresets()
    {
        const string file = "config_presets";
        // The list must equal its own sorted copy without duplicates, which holds only if it rises
        // strictly: 0.5, 1 passes, while 0.5, 0.5, 1 fails because the copy is shorter. The count
        // is tested first, since an empty list has no last element.
        var conditions = _presets.PresetCameraConfigs.ConvertAll(camera => camera.Condition);
        At(file, "preset_camera").Must(
            conditions.Count > 0 && conditions.SequenceEqual(conditions.Distinct().Order()) && conditions[^1] == 1,
            "condition", "they rise to 1, each higher than the one before");

        At(file, "preset_road").Must(_presets.PresetRoadConfigs.Count > 0, "", "no road");
        foreach (var road in _presets.PresetRoadConfigs)
        {
            var at = At(file, road.PresetId);
            at.MustBePositive(("full_width", road.FullWidth), ("move_width", road.MoveWidth), ("lines", road.Lines));
            at.Must(road.FullWidth >= road.MoveWidth, "move_width", "wider than the road");
        }

        // Counts with an index because MustMentionAll looks the preset up again in the JSON, where
        // the enemies are a list and have no keys.
        for (int i = 0; i < _presets.PresetEnemyConfigs.Count; i++)
        {
            var enemy = _presets.PresetEnemyConfigs[i];
            MustMentionAll<PresetEnemyConfig>(file, enemy.PresetId, $"data.preset_enemy[{i}]");
            LintEnemy(At(file, enemy.PresetId), enemy);
        }
        // Makes sure that each kind of enemy except the bosses can turn up through at least one
        // preset.
        foreach (var type in EnemyKind.All.Keys.Where(type => !EnemyKind.Of(type).IsBoss))
            At(file, "preset_enemy").Must(_presets.PresetEnemyConfigs.Exists(enemy => enemy.EnemyType == type), "enemy_type", $"no {type}");

        foreach (string code in ObstacleCodes)
        {
            // A preset with a health of 0 counts as missing, so the complaint names the code and
            // not the health.
            bool isKnown = _presets.PresetObstacleConfigs.Exists(obstacle => obstacle.ObstacleType == code && obstacle.Health > 0);
            At(file, "preset_obstacle").MustExist(isKnown, "obstacle_type", code);
        }
    }

    /// <summary>The names of all enemies that the game can build.</summary>
    private static readonly HashSet<string> EnemySkins =
        [.. EnemyKind.All.Values.SelectMany(kind => kind.Figures).Select(figure => figure.Name)];

    /// <summary>
    /// Runs for each enemy preset after MustMentionAll. That one asks whether a field is written
    /// down, this one whether its value makes sense for the enemy's type.
    /// </summary>
    private static void LintEnemy(RecordLocation at, PresetEnemyConfig enemy)
    {
        at.MustBePositive(
            ("skin_scale", enemy.SkinScale), ("reaction_distance", enemy.ReactionDistance), ("health_min", enemy.HealthMin),
            ("damage_min", enemy.DamageMin), ("speed_min", enemy.SpeedMin));
        // Health and damage need a true range, but speed may be fixed: 5 to 5 passes for speed and
        // fails for the other two.
        at.Must(enemy.HealthMin < enemy.HealthMax, "health_max", "not above health_min");
        at.Must(enemy.DamageMin < enemy.DamageMax, "damage_max", "not above damage_min");
        at.Must(enemy.SpeedMin <= enemy.SpeedMax, "speed_max", "below speed_min");
        // Single weights may be 0, as long as one of the three is left to choose from.
        at.Must(enemy.MoveRuleHeroWeight + enemy.MoveRuleForwardWeight + enemy.MoveRuleRandomWeight > 0,
            "move_rule_hero_weight", "it would not know where to go");
        at.MustPair("drop_items", enemy.DropItems.Count, "drop_weights", enemy.DropWeights.Count);
        // An enemy without drops has no weights and passes. Once there are weights, at least one
        // must be above 0, or no item could be picked by weight.
        at.Must(enemy.DropWeights.Count == 0 || enemy.DropWeights.Sum() > 0, "drop_weights", "all are 0");
        at.Must(enemy.Skins.Count > 0, "skins", "none");
        at.Must(!EnemyKind.Of(enemy.EnemyType).IsBoss, "enemy_type", "a boss walks in no crowd");
        foreach (string skin in enemy.Skins)
        {
            // A skin needs both a figure in EnemyKind and a model file. The complaint is the same
            // whichever of them is missing.
            bool isThere = EnemySkins.Contains(skin) && global::Engine.Resources.Locate($"Models/enemies/{skin}", ".glb") != null;
            at.MustExist(isThere, "skins", skin);
        }

        // The special fields have to be above 0 just for the types named here and below; other
        // enemies may set them to 0. An enemy that fits several of these blocks has to satisfy all
        // of them.
        if (enemy.EnemyType == EnemyType.EnemyWet)
        {
            at.MustBePositive(
                ("special_radius", enemy.SpecialRadius), ("special_damage", enemy.SpecialDamage),
                ("special_timer", enemy.SpecialTimer));
        }
        if (EnemyKind.Of(enemy.EnemyType).IsSuicidal)
        {
            at.MustBePositive(
                ("special_radius", enemy.SpecialRadius), ("strafe_radius", enemy.StrafeRadius),
                ("special_damage", enemy.SpecialDamage));
        }
        if (EnemyKind.Of(enemy.EnemyType).IsVehicle)
        {
            at.MustBePositive(
                ("spread", enemy.Spread), ("max_vehicles_horizontally", enemy.MaxVehicleHorizontally), ("braking", enemy.Braking));
        }
    }

    /// <summary>
    /// Goes through the bosses first, then through what is needed of them as a group, and last
    /// through the attacks, including those that no boss uses.
    /// </summary>
    private void LintBosses()
    {
        foreach (var (id, boss) in _bosses)
        {
            var at = At("config_bosses", id);
            // max_distance may be left out here, because only small bosses need it. They are
            // picked out after this loop and checked for it.
            MustMentionAll<BossConfig>("config_bosses", id, $"data.{id}", "max_distance");
            at.MustBePositive(
                ("scale", boss.Scale), ("health", boss.Health), ("aim_altitude", boss.AimAltitude), ("approach_time", boss.ApproachTime),
                ("line_change_time", boss.LineChangeTime), ("line_change_time_min", boss.LineChangeTimeMin));
            at.Must(boss.BossSkinId != BossSkinId.Undefined, "boss_skin_id", "no body");
            at.Must(boss.LineChangeTimeMin <= boss.LineChangeTimeMax, "line_change_time_max", "below line_change_time_min");
            at.Must(boss.SpeedFactorActivity < 1, "speed_factor_activity", "it would never fight");
            at.Must(boss.DropHpItem == CollectableType.None || boss.DropHpFactor > 0,
                "drop_hp_factor", "it would drop something at every hit");
            at.Must(boss.Phases.Count > 0, "phases", "none");
            at.Must(boss.SleepTime >= BossPhase.AnnouncementTime, "sleep_time", "too short to announce an attack");
            // Unknown phases are reported here alone. LintLandings and LintBossHits drop them
            // without a word.
            foreach (string phase in boss.Phases)
                at.MustExist(_phases.ContainsKey(phase), "phases", phase);
            LintLandings(at, boss);
        }
        // Whether a boss is a small one is decided by the levels that use him, not by his own
        // record. Unknown ids have been reported with their sector, and Distinct keeps a boss of
        // several sectors from being reported more than once.
        IEnumerable<string> minis = _levels.Values.SelectMany(sectors => sectors).Select(sector => sector.MiniBossId);
        foreach (string mini in minis.Where(_bosses.ContainsKey).Distinct())
            At("config_bosses", mini).MustBePositive(("max_distance", _bosses[mini].MaxDistance));
        foreach (var skin in Enum.GetValues<BossSkinId>().Where(skin => skin != BossSkinId.Undefined))
        {
            At("config_bosses", "data").Must(_bosses.Values.Any(boss => boss.BossSkinId == skin),
                "boss_skin_id", $"nobody looks like {skin}");
        }

        foreach (var (id, phase) in _phases)
        {
            var at = At("config_boss_abilities", id);
            at.Must(phase.BossAbilityTypeId != BossAbilityTypeId.Undefined, "boss_ability_type_id", "it would do nothing");
            at.Must(phase.Time is > 0 and <= 10, "time", $"{phase.Time} seconds, but it must be above 0 and at most 10");
            // Relies on the order of the enum: what stands before Shoot is thrown, and what stands
            // after it needs none of these numbers. LintLandings and LintFairness compare in the
            // same way, so moving a member changes which checks apply to it.
            if (phase.BossAbilityTypeId <= BossAbilityTypeId.Shoot)
            {
                at.MustBePositive(
                    ("count", phase.Count), ("repeats", phase.Repeats),
                    ("distance_min", phase.DistanceMin), ("cooldown", phase.Cooldown));
            }
            // DropObstacle isn't listed because LintBossHits takes its damage from the obstacle
            // presets and not from the attack.
            if (phase.BossAbilityTypeId is BossAbilityTypeId.Shoot or BossAbilityTypeId.DropMine or BossAbilityTypeId.DropPuddle)
                at.MustBePositive(("size", phase.Size), ("damage", phase.Damage));
            at.Must(phase.DistanceMin <= phase.DistanceMax, "distance_max", "below distance_min");
            LintFairness(at, phase);
        }
    }

    /// <summary>
    /// All that one attack of a boss can do within a second may cost an ordinary kart at most a third of its health on that level.
    /// </summary>
    private void LintBossHits(RecordLocation at, string level, LevelConfig sector)
    {
        const float most = 1 / 3f;
        if (!_bosses.TryGetValue(sector.BossId != "" ? sector.BossId : sector.MiniBossId, out var boss))
            return;
        // A level that levels.py doesn't list gets a health of 0. The share is then infinite or
        // not a number, which is never at most a third, so each attack is reported.
        int health = KartHealth.GetValueOrDefault(level);
        // A phase that the boss repeats is judged once, since the limit is for a single attack.
        foreach (var attack in boss.Phases.Distinct().Select(id => _phases.GetValueOrDefault(id)).OfType<BossAbilityConfig>())
        {
            float damage = attack.BossAbilityTypeId == BossAbilityTypeId.DropObstacle ? ThrownObstacleDamage : attack.Damage;
            // The damage of one hit is rounded down before it is multiplied: 7 damage with a
            // modifier of 1.5 is 10, so 3 hits take 30 of 100 health and pass, while 4 hits take
            // 40 and don't.
            float share = CountHits(attack) * (int)(damage * sector.ModifierDamage) / (float)health;
            at.Must(share <= most, "modifier_damage", $"\"{attack.BossAbilityId}\" can take {share:0%} of a kart's health within a second");
        }
    }

    /// <summary>How often an attack can hit a kart within a second.</summary>
    private int CountHits(BossAbilityConfig attack)
    {
        // The shots of a sweep fly apart: a kart between them meets at most one.
        int hits = attack.SpreadAdjusted < 2 ? attack.Count : (int)Math.Ceiling(attack.Count / (double)attack.SpreadAdjusted);
        // The time from the start of one repeat to the start of the next: the pauses inside it and
        // then the longer or shorter pause after it.
        float burst = (hits - 1) * attack.Cooldown + attack.CooldownRepeat;
        // The moment of each hit. hit / hits is the number of the repeat and hit % hits the place
        // within it. With 3 hits, 2 repeats, a cooldown of 0.2 and 0.5 between repeats, a burst
        // lasts 0.9, and the times are 0, 0.2, 0.4, 0.9, 1.1 and 1.3.
        float[] times = [.. Enumerable.Range(0, attack.Repeats * hits).Select(hit => hit / hits * burst + hit % hits * attack.Cooldown)];
        // What is thrown further than the thing before it lies nearer to the kart, which then meets both sooner after each other.
        float sooner = attack.BossAbilityTypeId == BossAbilityTypeId.Shoot ? 0 : (attack.DistanceMax - attack.DistanceMin) / KartSpeed;
        // Starts a window of one second at each hit and takes the fullest: the times above give 4.
        // Adding "sooner" widens the window, so with 0.5 things thrown up to 1.5 seconds apart
        // count together. An attack without hits gives 0.
        return times.Select(first => times.Count(time => time >= first && time - first - sooner < 1)).DefaultIfEmpty().Max();
    }

    /// <summary>Things thrown by a boss must land ahead of the kart, even when the boss is at its nearest.</summary>
    private void LintLandings(RecordLocation at, BossConfig boss)
    {
        const float least = 15; // metres
        // The boss's current lead over the kart, carried from phase to phase. With a lead of 40, a
        // throw of up to 20 m and then a change to 30, the first round leaves 40 - 20 = 20 m, but
        // the second leaves only 10 and is reported.
        float distance = boss.StartOffset;
        // The phases repeat, so the list is checked twice in a row.
        foreach (var phase in boss.Phases.Concat(boss.Phases).Select(id => _phases.GetValueOrDefault(id)).OfType<BossAbilityConfig>())
        {
            if (phase.BossAbilityTypeId == BossAbilityTypeId.ChangeOffset)
                distance = phase.DistanceMin;
            else if (phase.BossAbilityTypeId < BossAbilityTypeId.Shoot)
            {
                // The longest throw lands nearest to the kart, so distance_max is what counts.
                // Shots are left out, as they don't land.
                at.Must(distance - phase.DistanceMax >= least,
                    "phases", $"\"{phase.BossAbilityId}\" lands {distance - phase.DistanceMax} m ahead of the kart");
            }
        }
    }

    /// <summary>Every attack must leave a safe lane and the time to reach it.</summary>
    private static void LintFairness(RecordLocation at, BossAbilityConfig phase)
    {
        const int lanes = 3;
        const float changeTime = 0.6f, kartAngle = 12; // seconds to change lanes; degrees between two shots that a kart can pass through
        if (phase.BossAbilityTypeId == BossAbilityTypeId.Shoot)
        {
            // Shots in a fan have one gap fewer than there are shots. Four across 45 degrees leave
            // 15 between them and pass; five leave about 11 and fail. Below two shots there is no
            // gap, and testing that first avoids dividing by 0.
            at.Must(phase.SpreadAdjusted < 2 || phase.Spread / (phase.SpreadAdjusted - 1) > kartAngle,
                "spread", "no kart fits between two shots");
            return;
        }
        if (phase.BossAbilityTypeId > BossAbilityTypeId.Shoot)
            return;
        at.Must(phase.Count < lanes, "count", "it would close every lane at once");
        // A throw that is aimed at the kart follows it into the next lane, so the following one
        // may come only after the kart has had time to change again. A single throw needs just the
        // warning time checked below.
        at.Must(!phase.IsAimHero || phase.Count == 1 || phase.Cooldown >= changeTime, "cooldown", "nobody evades the second throw");
        at.Must(phase.Time >= changeTime, "time", "nobody sees in time where it lands");
    }

    private bool HasEnemy(string preset) => _presets.PresetEnemyConfigs.Exists(enemy => enemy.PresetId == preset);

    /// <summary>
    /// Looks only for the file. Its content is read later by ReadScene.
    /// </summary>
    private static void MustBeScene(RecordLocation at, string field, string name) =>
        at.MustExist(global::Engine.Resources.Locate($"Scenes/{name}", ".json") != null, field, name);
}
