using Core.Client.Context;
using Core.Client.Json;
using Game.Client.Lobby;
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

    public ChestBoxWidget.Color GetChestColor() =>
        ShopGroupId.Contains("epic") ? ChestBoxWidget.Color.Epic
        : ShopGroupId.Contains("rare") ? ChestBoxWidget.Color.Rare
        : ChestBoxWidget.Color.Common;

    /// <summary>The items it grants. Coins grow with the player's progress.</summary>
    public Dictionary<InventoryItemId, int> GetItems(bool withBonus, ShopModule shopModule)
    {
        Dictionary<InventoryItemId, int> items = [];
        for (int i = 0; i < ReceiveItems.Count; i++)
        {
            int count = i < ReceiveCount.Count ? ReceiveCount[i] : 1;
            if (withBonus)
                count += (int)(BonusFactor * count);
            items[ReceiveItems[i]] = ReceiveItems[i] == InventoryItemId.CurrencyCoins
                ? shopModule.GetCoinsWithCompletedLevelsProfit(count)
                : count;
        }
        return items;
    }

    /// <summary>The equipment it grants, made anew. Unknown kinds are left out.</summary>
    public List<EquipmentItem> GetEquipment(IClientContext context)
    {
        var inventory = context.GetGlobal<InventoryModule>();
        List<EquipmentItem> equipment = [];
        for (int i = 0; i < ReceiveEquipment.Count; i++)
        {
            if (inventory.CreateEquipment(ReceiveEquipment[i], (GradeId)(i < ReceiveGrade.Count ? ReceiveGrade[i] : 0)) is { } item)
                equipment.Add(item);
        }
        return equipment;
    }
}
