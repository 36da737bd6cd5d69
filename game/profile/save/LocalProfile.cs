using Newtonsoft.Json;

namespace Game.Client;

/// <summary>
/// Everything saved about the player, as one JSON document. Each section is a class in a file of its own. Other code uses the
/// sections through classes such as <see cref="UserData"/>.
/// </summary>
public partial class LocalProfile
{
    [JsonProperty("settings")] public Settings SettingsData = new();
    [JsonProperty("user")] public User UserData = new();
    [JsonProperty("shop")] public Shop ShopData = new();
    [JsonProperty("inventory")] public Inventory InventoryData = new();
    [JsonProperty("campaign")] public Campaign CampaignData = new();
    [JsonProperty("league")] public League LeagueData = new();
    [JsonProperty("scenario")] public Scenario ScenarioData = new();
    [JsonProperty("analytics")] public Analytics AnalyticsData = new();
    [JsonProperty("tutorial")] public Tutorial TutorialData = new();
    [JsonProperty("season")] public Season SeasonData = new();
    [JsonProperty("quests")] public Dictionary<QuestCategoryId, Quests> QuestsData = [];
}
