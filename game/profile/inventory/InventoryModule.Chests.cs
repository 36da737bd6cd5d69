using System.Globalization;
using System.Text.RegularExpressions;
using Engine;
using Game.Client.Items;
using Game.Client.UI;

namespace Game.Client;

/// <summary>Opens chests and turns items such as "a random piece of equipment" into real ones.</summary>
public partial class InventoryModule
{
    /// <summary>Replaces random items and chests by what they contain. Designs stay in the dictionary; equipment is returned.</summary>
    public List<EquipmentItem> Convert(Dictionary<InventoryItemId, int> items)
    {
        List<EquipmentItem> equipment = [];
        List<InventoryItemId> converted = [];
        foreach (var (id, count) in items)
        {
            // Chests opened together count as one opening for the guaranteed grades.
            for (int i = 0; i < count && Open(id) is { } item; i++)
            {
                equipment.Add(item);
                converted.Add(id);
            }
            _inventoryData.AddConvertHistory(id, count);
        }
        if (items.Remove(InventoryItemId.RandomDesign, out int designs))
            items.AddRange(GetRandomDesigns(designs));
        foreach (InventoryItemId id in converted)
            items.Remove(id);
        return equipment;
    }

    /// <summary>Gives rewards to the player, shown in the lobby's windows.</summary>
    /// <param name="counts">One count for each item; 1 where missing.</param>
    /// <param name="equipment">Ids of equipment, optionally with grades in brackets.</param>
    /// <param name="delay">Real seconds to wait before.</param>
    public async Task Collect(
        List<InventoryItemId>? items, List<int>? counts, List<string>? equipment, float delay, bool isChest, Source source)
    {
        if (delay > 0)
            await Wait.RealSeconds(delay);
        List<EquipmentItem> granted = [.. (equipment ?? []).Where(id => !string.IsNullOrEmpty(id)).Select(CreateEquipment)];
        Dictionary<InventoryItemId, int> amounts = [];
        for (int i = 0; items != null && counts != null && i < items.Count; i++)
            amounts[items[i]] = amounts.GetValueOrDefault(items[i]) + (i < counts.Count ? counts[i] : 1);

        ILobby lobby = _context.Application.LocalContext.Get<ILobby>()!;
        if (isChest)
            lobby.ShowChest(ChestBoxWidget.Color.Common, granted, amounts);
        else
            lobby.ShowRewards(source, granted, amounts);
    }

    public EquipmentItem CreateRandomEquipment() => CreateRandomEquipment([GradeId.Common], null);

    /// <summary>Creates a random piece of equipment in one of these grades.</summary>
    /// <param name="weights">How likely each grade is; without weights all are equally likely.</param>
    public EquipmentItem CreateRandomEquipment(GradeId[]? grades, int[]? weights)
    {
        if (grades == null || grades.Length == 0)
            grades = [GradeId.Common];
        EquipmentConfig config = Drawn(_context.GetEquipmentConfigStorage().GetRandomMaxGrade(0));
        int index = Chance.Range(0, grades.Length);
        int weighted = GetRandomWeightedIndex(weights);
        return Create(config, (int)grades[weighted >= 0 ? weighted : index]);
    }

    public EquipmentItem CreateRandomSuperGradeEquipment() =>
        Create(Drawn(_context.GetEquipmentConfigStorage().GetRandomMinGrade((int)GradeId.Epic)), 0);

    /// <summary>Creates a piece of equipment; null for an unknown id.</summary>
    public EquipmentItem? CreateEquipment(string equipmentId, GradeId grade) =>
        _equipmentModule.GetConfig(equipmentId) is { } config ? Create(config, (int)grade) : null;

    /// <summary>Creates equipment of the slot's first kind; null if the slot has none.</summary>
    public EquipmentItem? CreateEquipment(EquipmentTypeId slot, GradeId grade) =>
        _context.GetEquipmentConfigStorage().GetConfig(config => config.EquipmentType == slot) is { } config
            ? Create(config, (int)grade)
            : null;

    /// <summary>
    /// Creates equipment from an id, optionally with its grade in brackets. For an unknown id it is a random common item.
    /// </summary>
    public EquipmentItem CreateEquipment(string id)
    {
        (string equipmentId, int grade) = ParseEquipmentIdAndGrade(id);
        if (_equipmentModule.GetConfig(equipmentId) is { } config)
            return Create(config, grade);
        Log.Error($"no equipment config for id = {equipmentId}|{id}");
        return CreateRandomEquipment();
    }

    /// <summary>"weapon_07[3]" is weapon_07 in grade 3.</summary>
    public static (string EquipmentId, int Grade) ParseEquipmentIdAndGrade(string id)
    {
        int grade = 0;
        string equipmentId = Bracketed().Replace(id, match =>
        {
            if (int.TryParse(match.Groups[1].ValueSpan, NumberStyles.Integer, CultureInfo.InvariantCulture, out int parsed))
                grade = parsed;
            return "";
        });
        return (equipmentId, grade);
    }

    public Dictionary<InventoryItemId, int> GetRandomDesigns(int count)
    {
        Dictionary<InventoryItemId, int> designs = [];
        for (int i = 0; i < count; i++)
        {
            InventoryItemId design = Chance.Pick(InventoryGroups.Designs);
            designs[design] = designs.GetValueOrDefault(design) + 1;
        }
        return designs;
    }

    /// <summary>After how many openings the chest contains its best grade for certain; 0 for never.</summary>
    public int GetChestMaxEquipmentOnOpen(InventoryItemId id) => _commonConfig.ChestMaxEquipmentOnOpen.GetValueOrDefault(id);

    public int GetChestSGradeEquipmentOnOpen(InventoryItemId id) => _commonConfig.ChestSGradeEquipmentOnOpen.GetValueOrDefault(id);

    public int ChestOpenCount(InventoryItemId id) => _inventoryData.GetHistory(id);

    /// <summary>Counts a chest whose content was chosen elsewhere, so that the next one doesn't contain the same.</summary>
    public void CountOpening(InventoryItemId id) => _inventoryData.AddConvertHistory(id, 1);

    /// <summary>How many openings remain until the best grade is certain: 1 for the next one, 0 for never.</summary>
    public int ChestOpensToMax(InventoryItemId id) => OpensTo(GetChestMaxEquipmentOnOpen(id), id);

    public int ChestOpensToSuperGrade(InventoryItemId id) => OpensTo(GetChestSGradeEquipmentOnOpen(id), id);

    /// <summary>The predetermined content of the next chest of this kind; empty when it is random.</summary>
    public string GetSequencedItemInChest(InventoryItemId id)
    {
        List<string> chain = id switch
        {
            InventoryItemId.ChestRare or InventoryItemId.ChestCommon => _commonConfig.Chest.ChestRareEquipmentsChain,
            InventoryItemId.ChestEpic => _commonConfig.Chest.ChestEpicEquipmentsChain,
            _ => [],
        };
        return chain.ElementAtOrDefault(ChestOpenCount(id)) ?? "";
    }

    public int[]? GetWeights(InventoryItemId chest, GradeId[] grades) => chest switch
    {
        InventoryItemId.ChestRare or InventoryItemId.ChestCommon => GetWeights(grades, _commonConfig.ChestCommonDropRate),
        InventoryItemId.ChestEpic => GetWeights(grades, _commonConfig.ChestEpicDropRate),
        _ => null,
    };

    public int[] GetWeights(GradeId[] grades, IReadOnlyDictionary<GradeId, int> rates) =>
        Array.ConvertAll(grades, grade => rates.GetValueOrDefault(grade));

    public int GetRandomWeightedIndex(int[]? weights) => WeightTool.GetRandomWeightedIndex(weights);

    /// <param name="chance">In per cent.</param>
    public bool IsChanceSuccessful(float chance) => Chance.Value < chance / 100;

    private EquipmentItem? Open(InventoryItemId id) => id switch
    {
        InventoryItemId.RandomEquipment => CreateRandomEquipment(),
        InventoryItemId.ChestRare or InventoryItemId.ChestCommon => OpenChest(id, EquipmentConstConfig.CommonChest),
        InventoryItemId.ChestEpic => OpenChest(id, EquipmentConstConfig.EpicChest),
        _ => null,
    };

    private EquipmentItem OpenChest(InventoryItemId chest, Func<bool, GradeId[]> getPool)
    {
        bool isMax = ChestOpensToMax(chest) == 1, isSuper = ChestOpensToSuperGrade(chest) == 1;
        GradeId[] pool = getPool(isMax);
        int[] weights = GetWeights(chest, pool) ?? [];
        EquipmentItem item = CreateRandomEquipment(pool, weights);

        int superRate = chest == InventoryItemId.ChestEpic ? _commonConfig.ChestEpicDropRateSuperGrade : 0;
        if (superRate != 0)
            isSuper |= IsChanceSuccessful(superRate / (float)weights.Sum() * 100);

        string sequenced = GetSequencedItemInChest(chest);
        if (sequenced != "")
        {
            item = CreateEquipment(sequenced);
            if (isMax)
                item.Grade = Math.Max(item.Grade, (int)pool[0]);
        }
        return isSuper ? CreateRandomSuperGradeEquipment() : item;
    }

    private int OpensTo(int every, InventoryItemId id) => every == 0 ? 0 : every - ChestOpenCount(id) % every;

    private static EquipmentItem Create(EquipmentConfig config, int grade) =>
        new() { EquipmentId = config.EquipmentId, Grade = Math.Max(grade, config.MinGrade) };

    private static EquipmentConfig Drawn(EquipmentConfig? config) =>
        config ?? throw new InvalidOperationException("there is no equipment to draw from");

    [GeneratedRegex(@"\[(.*?)\]")]
    private static partial Regex Bracketed();
}
