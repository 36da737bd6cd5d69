using Engine;
using Engine.UI;
using Newtonsoft.Json.Linq;

namespace Game.Client.UI.Kit;

/// <summary>The pictures of the interface by name, and which of them belongs to what in the game's data.</summary>
public static class Art
{
    private const string AtlasPath = "Icons/atlas";

    private static readonly Lazy<Atlas> Pictures = new(() => Atlas.Load(AtlasPath));
    private static readonly Lazy<JObject> Facts = new(() => JObject.Parse(Engine.Resources.ReadText(AtlasPath)!));

    /// <summary>A frame, plate, button part or other surface.</summary>
    public static Sprite? Surface(string name) => Find("surfaces", name);

    public static Sprite? Icon(string name) => Find("icons", name);

    /// <summary>The white mark of an equipment slot, by its data name: "equipment_weapon".</summary>
    public static Sprite? Slot(string equipmentType) => Find("slots", Id("equipment_slots", equipmentType) ?? equipmentType);

    /// <summary>By avatar id, or "hero".</summary>
    public static Sprite? Driver(string avatarId) => Find("drivers", Id("drivers", avatarId) ?? avatarId);

    /// <param name="state">0 shut, 1 bursting, 2 open.</param>
    public static Sprite? Chest(string chest, int state) => Find("chests", $"{chest}_{state}");

    /// <summary>"logo" or "emblem".</summary>
    public static Sprite? Title(string name) => Find("titles", name);

    /// <summary>By an inventory item's data name: "currency_coins".</summary>
    public static Sprite? Item(string itemId) => Id("inventory", itemId) is { } name ? Icon(name) : null;

    /// <summary>By an ability's data name: "ability_rocket".</summary>
    public static Sprite? Ability(string abilityId) => Id("abilities", abilityId) is { } name ? Icon(name) : null;

    /// <summary>By a talent's data name: "armor".</summary>
    public static Sprite? Talent(string talentId) => Id("talents", talentId) is { } name ? Icon(name) : null;

    public static Sprite? LeagueTier(int index) => Icon(Id("league_tiers_by_index", index));

    /// <summary>Coins of the lottery, more of them with each grade.</summary>
    public static Sprite? Coins(int grade) => Icon(Id("lottery_coins_by_grade", grade));

    /// <summary>The card of an equipment grade, 0 to 14: its art, the nut with the sub-grade's number, and the mark of a bonus.</summary>
    public static (string Card, string? Nut, int Number, string Bonus) Grade(int grade)
    {
        JToken grades = Facts.Value["grades"]!;
        grade = Math.Clamp(grade, 0, ((JArray)grades["card"]!).Count - 1);
        return ((string)grades["card"]![grade]!, (string?)grades["nut"]![grade], (int)grades["number"]![grade]!, (string)grades["bonus"]![grade]!);
    }

    /// <summary>Decodes the atlas of the first screens, on any thread.</summary>
    public static void Preload() => Surface("plain")?.Preload();

    /// <summary>Decodes the one of the icons' large copies.</summary>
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
