using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>One offer of the shop.</summary>
[JsonType("shop_config")]
public class ShopConfig
{
    [JsonProperty("shop_item_id")] public string ShopItemId = "";
    [JsonProperty("shop_group_id")] public string ShopGroupId = ""; // offers of one chest share a group
    [JsonProperty("condition_reward_id")] public string ConditionRewardId = ""; // the round reward that must have been earned first
    [JsonProperty("is_disabled")] public bool IsDisabled;
    [JsonProperty("section_id")] public ShopSectionId SectionId;
    [JsonProperty("cooldown_days")] public float CooldownDays;
    [JsonProperty("is_ads")] public bool IsAds;
    [JsonProperty("icon_index")] public int IconIndex;
    [JsonProperty("on_main_screen")] public bool OnMainScreen;
    [JsonProperty("quantity")] public int Quantity; // purchases until the cooldown, or in all without one
    [JsonProperty("bonus_factor")] public float BonusFactor; // a fraction given on top
    [JsonProperty("profit_factor")] public float ProfitFactor; // the gain it is advertised with
    [JsonProperty("price")] public int Price;
    [JsonProperty("price_type")] public InventoryItemId PriceType;
    [JsonProperty("receive_items")] public List<InventoryItemId> ReceiveItems = [];
    [JsonProperty("receive_count")] public List<int> ReceiveCount = []; // by position; 1 where missing
    [JsonProperty("receive_equipment")] public List<string> ReceiveEquipment = [];
    [JsonProperty("receive_grade")] public List<int> ReceiveGrade = []; // by position; common where missing

    /// <summary>The text key of its name.</summary>
    [JsonIgnore] public string Title => $"[shop_item_{ShopItemId}]";

    public bool IsFree() => !IsAds && Price == 0;

    /// <summary>Nothing is sold for real money.</summary>
    public bool IsReal() => false;

    public InventoryItemId GetMainItem() => ReceiveItems.FirstOrDefault();
}
