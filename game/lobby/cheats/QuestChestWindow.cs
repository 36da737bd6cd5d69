using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>Lets developers add any task to a quest list.</summary>
[Window(WindowItemType.Widget)]
public sealed class QuestChestWindow : Window
{
    [FromContext] private readonly QuestModule _questModule = null!;

    protected override void Build()
    {
        var panel = new CheatPanel("Quest cheats");
        foreach (QuestTaskConfig task in Context.GetQuestTaskConfigStorage().Data.Values)
            panel.Create(task.QuestId, Cap.Green, () => AddQuest(task));
        Content.Add(panel);
    }

    /// <summary>Only for normal lists: the carnival chooses its own tasks.</summary>
    private void AddQuest(QuestTaskConfig task)
    {
        if (task.Category is QuestCategoryId.Daily or QuestCategoryId.Weakly or QuestCategoryId.Season)
            _questModule.GetCategory(task.Category).AddTask(task.QuestId);
        DirectlyHide();
    }
}
