/*
 * Groups the loaded tasks by category once, whenever configs are initialized, so that GetTasks
 * needs only a dictionary lookup.
 */
using Core.Client.Configs;

namespace Game.Client;

/// <summary>All tasks that can appear in quest lists.</summary>
public class QuestTaskConfigStorage : DictionaryConfigStorage<string, QuestTaskConfig>
{
    private readonly Dictionary<QuestCategoryId, List<QuestTaskConfig>> _categories = [];

    /// <summary>
    /// Returns the stored list itself, not a copy; a category without tasks gives an empty list,
    /// never null.
    /// </summary>
    public IReadOnlyList<QuestTaskConfig> GetTasks(QuestCategoryId categoryId) =>
        _categories.TryGetValue(categoryId, out var tasks) ? tasks : [];

    protected override void OnConfigsInitialized(CollectionModel<string, QuestTaskConfig> collection)
    {
        base.OnConfigsInitialized(collection);

        // Without this, a category that has no tasks in the new configs would keep its former
        // ones.
        _categories.Clear();
        foreach (var category in Data.Values.GroupBy(task => task.Category))
            _categories[category.Key] = [.. category];
    }
}
