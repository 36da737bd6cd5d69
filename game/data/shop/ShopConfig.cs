using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>One offer of the shop.</summary>
[JsonType("shop_config")]
public class ShopConfig
{
    [JsonProperty("shop_item_id")] public string ShopItemId = "";
    [JsonProperty("shop_group_id")] public string ShopGroupId = ""; // of all offers in a group, only one is shown
    // The offer appears when this reward of a level has been earned.
    [JsonProperty("condition_reward_id")] public string ConditionRewardId = "";
    [JsonProperty("is_disabled")] public bool IsDisabled;
    [JsonProperty("section_id")] public ShopSectionId SectionId;
    [JsonProperty("cooldown_days")] public float CooldownDays;
    [JsonProperty("is_ads")] public bool IsAds;
    // Which of its section's pictures is shown: see ShopWindow.Layout and ShopSpecialItemWidget.
    [JsonProperty("icon_index")] public int IconIndex;
    [JsonProperty("on_main_screen")] public bool OnMainScreen;
    [JsonProperty("quantity")] public int Quantity; // how often it can be bought before a cooldown, or at all if there is none
    [JsonProperty("bonus_factor")] public float BonusFactor; // fraction that is given in addition
    [JsonProperty("profit_factor")] public float ProfitFactor; // the advantage that is advertised on the card
    [JsonProperty("price")] public int Price;
    [JsonProperty("price_type")] public InventoryItemId PriceType;
    [JsonProperty("receive_items")] public List<InventoryItemId> ReceiveItems = [];
    [JsonProperty("receive_count")] public List<int> ReceiveCount = []; // one count for each item; 1 where missing
    [JsonProperty("receive_equipment")] public List<string> ReceiveEquipment = [];
    [JsonProperty("receive_grade")] public List<int> ReceiveGrade = []; // one grade for each piece of equipment; common where missing

    /// <summary>The key of the text with the offer's name.</summary>
    [JsonIgnore] public string Title => $"[shop_item_{ShopItemId}]";

    public bool IsFree() => !IsAds && Price == 0;

    /// <summary>Always false: nothing is sold for real money.</summary>
    public bool IsReal() => false;

    public InventoryItemId GetMainItem() => ReceiveItems.FirstOrDefault();
}
