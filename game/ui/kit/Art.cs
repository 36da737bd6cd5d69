using Engine;
using Engine.UI;
using Newtonsoft.Json.Linq;

namespace Game.Client.UI.Kit;

/// <summary>Finds the pictures of the interface, by their own names or by names in the game data.</summary>
public static class Art
{
    private const string AtlasPath = "Icons/atlas";

    private static readonly Lazy<Atlas> Pictures = new(() => Atlas.Load(AtlasPath));
    private static readonly Lazy<JObject> Facts = new(() => JObject.Parse(Engine.Resources.ReadText(AtlasPath)!));

    /// <summary>The picture of a frame, a button or another background.</summary>
    public static Sprite? Surface(string name) => Find("surfaces", name);

    public static Sprite? Icon(string name) => Find("icons", name);

    /// <summary>The white symbol of an equipment slot, by its name in the data: "equipment_weapon".</summary>
    public static Sprite? Slot(string equipmentType) => Find("slots", Id("equipment_slots", equipmentType) ?? equipmentType);

    /// <summary>The picture of a player in the league, by its id or "hero".</summary>
    public static Sprite? Driver(string avatarId) => Find("drivers", Id("drivers", avatarId) ?? avatarId);

    /// <summary>The picture of a chest.</summary>
    /// <param name="state">0 for closed, 1 for bursting, 2 for open.</param>
    public static Sprite? Chest(string chest, int state) => Find("chests", $"{chest}_{state}");

    /// <summary>The picture "logo" or "emblem".</summary>
    public static Sprite? Title(string name) => Find("titles", name);

    /// <summary>The icon of an item, by its name in the data: "currency_coins".</summary>
    public static Sprite? Item(string itemId) => Id("inventory", itemId) is { } name ? Icon(name) : null;

    /// <summary>The icon of an ability, by its name in the data: "ability_rocket".</summary>
    public static Sprite? Ability(string abilityId) => Id("abilities", abilityId) is { } name ? Icon(name) : null;

    /// <summary>The icon of a talent, by its name in the data: "armor".</summary>
    public static Sprite? Talent(string talentId) => Id("talents", talentId) is { } name ? Icon(name) : null;

    public static Sprite? LeagueTier(int index) => Icon(Id("league_tiers_by_index", index));

    /// <summary>The icon for coins on the wheel of fortune: the higher the grade, the more coins.</summary>
    public static Sprite? Coins(int grade) => Icon(Id("lottery_coins_by_grade", grade));

    /// <summary>
    /// The pictures for a grade of equipment, 0 to 14: its card, the nut with the sub-grade's number, and the symbol of its
    /// bonus.
    /// </summary>
    public static (string Card, string? Nut, int Number, string Bonus) Grade(int grade)
    {
        JToken grades = Facts.Value["grades"]!;
        grade = Math.Clamp(grade, 0, ((JArray)grades["card"]!).Count - 1);
        return ((string)grades["card"]![grade]!, (string?)grades["nut"]![grade],
            (int)grades["number"]![grade]!, (string)grades["bonus"]![grade]!);
    }

    /// <summary>Loads the pictures of the first screens. Can be called on any thread.</summary>
    public static void Preload() => Surface("plain")?.Preload();

    /// <summary>Loads the large versions of the icons.</summary>
    public static void PreloadLarge() => Icon("coin")?.Preload();

    private static string? Id(string list, string key) => (string?)Facts.Value["ids"]![list]?[key];

    private static string Id(string list, int index)
    {
        var names = (JArray)Facts.Value["ids"]![list]!;
        return (string)names[Math.Clamp(index, 0, names.Count - 1)]!;
    }

    private static Sprite? Find(string section, string name)
    {
        Sprite? sprite = Pictures.Value.Find($"{section}/{name}");
        if (sprite == null)
            Log.Warning($"there is no picture \"{name}\" among the {section}");
        return sprite;
    }
}
