using Game.Client;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tests.Profile;

public class ProfileModelTests : EconomyTest
{
    [Fact]
    public void A_new_profile_reads_as_one()
    {
        JObject json = JObject.Parse(JsonConvert.SerializeObject(new LocalProfile()));
        Assert.Equal(["settings", "user", "shop", "inventory", "campaign", "league", "scenario", "analytics", "tutorial", "season", "quests"],
            json.Properties().Select(section => section.Name));
        Assert.Equal(-1, (int)json["analytics"]!["session_index"]!);
        Assert.Equal("undefined", (string?)json["user"]!["current_vehicle_id"]);
        Assert.Equal(JTokenType.Null, json["user"]!["name"]!.Type);
        Assert.All(json["settings"]!.Children<JProperty>(), setting => Assert.True((bool)setting.Value));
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
        Assert.Equal(weapon.ItemId, (int)json["user"]!["equipment"]!["equipment_weapon"]!);
        Assert.Equal(["item_id", "equipment_id", "level", "grade"], ((JObject)json["inventory"]!["equipments"]![0]!).Properties().Select(field => field.Name));
        Assert.Equal(text, JsonConvert.SerializeObject(JsonConvert.DeserializeObject<LocalProfile>(text)));
    }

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
        Game.Equipment.SetCurrentVehicleId(VehicleId.Vehicle06Buggy);
        Assert.Equal([VehicleId.Vehicle02, VehicleId.Vehicle04Tank, VehicleId.Vehicle06Buggy], Game.Profile.User.Vehicles.Keys);
    }
}
