/*
 * Groups the offers by section at initialization, so that a section is found without a search
 * through all offers.
 */
using Core.Client.Configs;

namespace Game.Client;

/// <summary>The offers of the shop.</summary>
public class ShopConfigStorage : DictionaryConfigStorage<string, ShopConfig>
{
    private readonly Dictionary<ShopSectionId, List<ShopConfig>> _sections = [];

    /// <summary>
    /// A section without offers gives an empty list, not null.
    /// </summary>
    public IReadOnlyList<ShopConfig> GetSectionConfigs(ShopSectionId sectionId) =>
        _sections.TryGetValue(sectionId, out var offers) ? offers : [];

    protected override void OnConfigsInitialized(CollectionModel<string, ShopConfig> collection)
    {
        base.OnConfigsInitialized(collection);

        _sections.Clear();
        // GroupBy keeps the order of Data within each section.
        foreach (var section in Data.Values.GroupBy(offer => offer.SectionId))
            _sections[section.Key] = [.. section];
    }
}
