/*
 * Represents one task of a category and brings its look in line with the category's data. The
 * constructor fills the injected fields, stores the task, builds the elements and draws them, in
 * this order, because the later steps use the earlier ones. ReDraw copies the claimed and
 * completed state into properties that the surrounding list reads, and OnButtonGo leads to the
 * screen for the task's type.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;
using Game.Client.Lobby;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>One task of a list. A tap on its picture leads to where it can be done. While it isn't finished, it can be exchanged.</summary>
public sealed partial class QuestTasksItemWidget : UIObject
{
    private readonly QuestCategory _category;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly LobbyLifecycleModule _lifecycleModule = null!;
    [FromContext] private readonly PatrolModule _patrolModule = null!;
    [FromContext] private readonly UIModule _uiModule = null!;

    public QuestTasksItemWidget(IClientContext context, QuestCategory category, QuestTaskConfig task) : base(task.QuestId)
    {
        context.Fill(this);
        (_category, Config) = (category, task);
        Build(context);
        ReDraw();
    }

    public QuestTaskConfig Config { get; }

    /// <summary>
    /// The state as of the last ReDraw, not a live query: after a change in the category, ReDraw
    /// has to run before this is read.
    /// </summary>
    public bool IsClaimed { get; private set; }

    public bool IsCompleted { get; private set; }

    public bool IsAvailable => IsCompleted && !IsClaimed;

    public void ReDraw()
    {
        // Comes back from the exchange question, so a redraw from outside closes it too.
        SetChangeState(false);
        (IsClaimed, IsCompleted) = (_category.IsTaskClaimed(Config), _category.IsTaskCompleted(Config));
        _progress.ReDraw(_category, Config, _localizationModule);
        _objectCompleted.IsActive = IsClaimed;
        _points.IsActive = !IsClaimed;
        // Follows the same condition as the tile-bone background, so the dark letters only appear
        // on the light tile.
        _points.Label.Style = QuestProgressWidget.Ink(PointsSize, IsAvailable);
        _buttonChange.IsActive = !IsCompleted && _category.CanChangeTask(Config);
        _background.Image.Sprite = Art.Surface(IsClaimed ? "tile-done" : IsAvailable ? "tile-bone" : "tile-steel");
        _group.Alpha = IsClaimed ? 0.45f : 1;
        _particlesBait.IsActive = IsAvailable;
        if (IsAvailable)
            _animationBait.Play();
        else
            _animationBait.Stop();
    }

    /// <summary>Whether there is a place to do this task. Not for "start the game", which has been done by now.</summary>
    public bool HasGoBehavior() => Config.Type != QuestTaskType.TaskLobbyStartGame;

    public void OnButtonGo()
    {
        switch (Config.Type)
        {
            case QuestTaskType.TaskLobbyOpenCommonChest or QuestTaskType.TaskLobbyOpenEpicChest:
                // Both kinds of chest task open the shop at the common chest.
                _lifecycleModule.SwitchToShop(InventoryItemId.ChestCommon);
                break;
            case QuestTaskType.TaskLobbyEquipmentLevelUp:
                _lifecycleModule.SwitchToEquipment();
                break;
            case QuestTaskType.TaskLobbyEquipmentMerge:
                _lifecycleModule.SwitchToEquipment();
                _uiModule.Show<LobbyMergeWindow>();
                break;
            case QuestTaskType.TaskLobbyPatrolReward or QuestTaskType.TaskLobbyPatrolRewind:
                _lifecycleModule.SwitchToBattle();
                // While the patrol isn't available, the player only gets to the battle screen and
                // no window opens.
                if (_patrolModule.IsAvailable)
                    _uiModule.Show<PatrolWindow>();
                break;
            case QuestTaskType.TaskLobbyShopAnyPurchase:
                _lifecycleModule.SwitchToShop(InventoryItemId.CurrencyGems);
                break;
            default:
                // Types without a case of their own end here, and so would a newly added type.
                _lifecycleModule.SwitchToBattle();
                break;
        }
    }

    /// <summary>
    /// Both values come from one flag, so exactly one face is active.
    /// </summary>
    private void SetChangeState(bool isChange) => (_objectChange.IsActive, _objectNormal.IsActive) = (isChange, !isChange);
}
