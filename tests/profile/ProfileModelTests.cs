/*
 * Pins down the form in which a player's profile is stored, and the bounds and side effects of
 * changing it. Some tests serialize a profile and look at names, order and defaults in the JSON;
 * another reads a fixed old save and checks that none of its values is lost. Renaming a stored
 * property or reordering the sections therefore fails here. The last two tests work on the running
 * game's profile, through its inventory and its equipment.
 */
using Game.Client;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tests.Profile;

public class ProfileModelTests : EconomyTest
{
    /// <summary>What lies on players' disks. A name that is no longer understood would cost them what it holds.</summary>
    private const string Saved = """
        {
          "settings": {"vibration": false, "music": false, "sound": false},
          "user": {
            "save_counter": 7, "carnival_timestamp": 1, "is_carnival_stopped": true, "is_carnival_refunded": true,
            "carnival_collected_chest_points": [1], "local_id": 7, "name": "Rex", "current_vehicle_id": "vehicle_02",
            "equipment": {"equipment_weapon": 7}, "vehicles": {"vehicle_02": 0}, "talents_count": 7, "collected_rewards": ["a"],
            "total_ride_path": 7.5, "reward_equipment_ride_path": 7.5, "reward_design_ride_path": 7.5
          },
          "shop": {
            "purchase_last_time": {"a": 7}, "purchase_buffer_time": {"a": 7},
            "purchase_total_count": {"a": 7}, "purchase_buffer_count": {"a": 7}
          },
          "inventory": {
            "item_incrementer": 7, "equipments": [{"item_id": 7, "equipment_id": "a", "level": 7, "grade": 7}],
            "unknown_equipments": [{"item_id": 7, "equipment_id": "a", "level": 7, "grade": 7}],
            "items": {"currency_gems": 7}, "history": {"chest_epic": 7},
            "energy_changed_time": 7, "patrol_initialized": true, "patrol_changed_time": 7, "patrol_owed_rewinds": 7
          },
          "campaign": {
            "last_selected_level": "a", "total_attempts": 7,
            "levels": {"a": {"is_completed": true, "max_time": 7.5, "max_distance": 7.5, "attempts": 7}},
            "collected_rewards": ["a"]
          },
          "league": {"timestamp": 7, "ticks": 7, "points": 7},
          "tutorial": {"round_total_ride_time": 7, "round_total_ride_path": 7, "is_completed_first_ride": true},
          "season": {
            "daily_reward_total_collected": 7, "daily_reward_day_index": 7, "daily_reward_timestamp": 7,
            "daily_reward_collected_calendar_index": 7,
            "daily_reward_collected_chest_days": [7], "timestamp": 7, "claimed_free_rewards": [7], "claimed_premium_rewards": [7],
            "converter_claims_count": 7, "purchased_premium_seasons": ["a"]
          },
          "quests": {"quest_category_daily": {
            "timestamp": 7, "tasks_round": 7, "collected_tasks": ["a"], "tasks_progress": {"a": 7.5},
            "tasks_conditions": {"a": 7}, "tasks_changes": {"a": 7}, "tasks": ["a"]
          }}
        }
        """;

    /// <summary>
    /// A bare LocalProfile is checked for section order and defaults, so a change to either shows
    /// up here even if saving and loading still agree with each other.
    /// </summary>
    [Fact]
    public void A_new_profile_reads_as_one()
    {
        JObject json = JObject.Parse(JsonConvert.SerializeObject(new LocalProfile()));
        string[] sections =
            ["settings", "user", "shop", "inventory", "campaign", "league", "scenario", "analytics", "tutorial", "season", "quests"];
        Assert.Equal(sections, json.Properties().Select(section => section.Name));
        Assert.Equal(-1, (int)json["analytics"]!["session_index"]!);
        Assert.Equal("undefined", (string?)json["user"]!["current_vehicle_id"]);
        Assert.Equal(JTokenType.Null, json["user"]!["name"]!.Type);
        Assert.All(json["settings"]!.Children<JProperty>(), setting => Assert.True((bool)setting.Value));
        // Unlike the bare profile above, this one belongs to the running game, and it holds an
        // entry for each of ten quest categories.
        Assert.Equal(10, JObject.Parse(Game.Profile.GetReadableSaveData())["quests"]!.Count());
    }

    [Fact]
    public void What_is_written_comes_back_under_its_fixed_names()
    {
        EquipmentItem weapon = Give("equipment_weapon_shotgun", 2, 3);
        Game.Equipment.GearOnEquipment(weapon);
        SetItem(InventoryItemId.CurrencyCoins, 250);
        string text = Game.Profile.GetReadableSaveData();
        JObject json = JObject.Parse(text);
        Assert.Equal(250, (int)json["inventory"]!["items"]!["currency_coins"]!);
        // The user section keeps only the item's id for the slot; the item itself lies in the
        // inventory section, so the two must stay in step.
        Assert.Equal(weapon.ItemId, (int)json["user"]!["equipment"]!["equipment_weapon"]!);
        var item = (JObject)json["inventory"]!["equipments"]![0]!;
        Assert.Equal(["item_id", "equipment_id", "level", "grade"], item.Properties().Select(field => field.Name));
        // Comparing whole texts also catches a field that is written but not read back, or one
        // whose order changes on the way.
        Assert.Equal(text, JsonConvert.SerializeObject(JsonConvert.DeserializeObject<LocalProfile>(text)));
    }

    [Fact]
    public void Everything_in_a_players_save_is_understood()
    {
        // Each value of the old save must come back at the same path. Except works one way only,
        // so fields that the profile has gained since do no harm. A value equal to its default
        // would pass even if it were ignored, which is why the settings in the save are false: a
        // new profile has them true.
        Assert.Empty(Values(JObject.Parse(Saved)).Except(Values(JObject.FromObject(JsonConvert.DeserializeObject<LocalProfile>(Saved)!))));

        // Turns each leaf into a line such as "league.points: 7". Empty objects and arrays have no
        // leaves, so the loss of one would go unnoticed.
        static IEnumerable<string> Values(JObject profile) =>
            profile.Descendants().OfType<JValue>().Select(value => $"{value.Path}: {value}");
    }

    /// <summary>
    /// The count is held between 0 and int.MaxValue. Two billion plus two billion would wrap to
    /// -294967296 in plain int arithmetic, so the sum has to be limited before it overflows; the
    /// last row does the same at the lower end.
    /// </summary>
    [Theory]
    [InlineData(20, -50, 0)]
    [InlineData(20, 30, 50)]
    [InlineData(2_000_000_000, 2_000_000_000, int.MaxValue)]
    [InlineData(0, int.MinValue, 0)]
    public void A_count_stays_within_its_bounds(int had, int change, int has)
    {
        SetItem(InventoryItemId.CurrencyGems, had);
        Game.Profile.Inventory.AddItem(InventoryItemId.CurrencyGems, change);
        Assert.Equal(has, Game.Inventory.GetItem(InventoryItemId.CurrencyGems));
    }

    [Fact]
    public void Choosing_a_vehicle_unlocks_it_but_unlocking_does_not_choose()
    {
        Game.Equipment.UnlockVehicle(VehicleId.Vehicle04Tank);
        Assert.Equal(VehicleId.Vehicle02, Game.Equipment.CurrentVehicleId);
        // Vehicle 6 was not unlocked before, so choosing it must add it to the user's vehicles.
        // Vehicle 4 was only unlocked and leaves the current choice alone.
        Game.Equipment.SetCurrentVehicleId(VehicleId.Vehicle06Buggy);
        Assert.Equal([VehicleId.Vehicle02, VehicleId.Vehicle04Tank, VehicleId.Vehicle06Buggy], Game.Profile.User.Vehicles.Keys);
    }
}
