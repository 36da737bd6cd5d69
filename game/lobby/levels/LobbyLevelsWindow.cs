/*
 * Builds one cell per campaign level in a snapping scroll list and describes the selected one.
 * Setup() makes the cells when there are none and scrolls to the current level; a tap on a cell
 * only glides the list there. OnItemSelect() copies a level into _levelId and _isLocked and pops
 * up its details, OnItemDeselect() shrinks them, and OnButtonSelect() hands _levelId to the
 * campaign.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Level;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A horizontal list of all levels. The one in the middle is described and can be chosen.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyLevelsWindow : Window
{
    private const float PopTime = 0.3f;

    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    private readonly List<LobbyLevelItem> _levels = [];
    private readonly Restartable _cts = new();
    private ScrollSnap _scrollSnap = null!;
    private UIObject _scrollContainer = null!;
    private Plate _title = null!;
    private Paper _description = null!;
    private UIObject _locked = null!;
    private Caption _labelLocked = null!;
    private CapButton _buttonSelect = null!;
    private string _levelId = "";
    private bool _isLocked;

    private UIObject[] Details => [_title, _description, _locked, _buttonSelect];

    public void Setup()
    {
        // Later calls reuse the cells. The lock state is asked only while a cell is made, so a
        // change needs Reset() first.
        if (_levels.Count == 0)
        {
            // The count is read before Add, so the cells get 0, 1, 2 and so on, the same positions
            // that OnItemSelect() looks up in _levels.
            foreach (var (id, level) in _campaignModule.Levels)
                _levels.Add(MakeItem(_levels.Count, id, level));
        }
        _scrollSnap.Setup();
        if (_levels.Find(level => level.LevelId == _campaignModule.CurrentLevelId) is { } current)
            _scrollSnap.ScrollTo(current.Object);
        // OnItemSelect() grows only one of _locked and _buttonSelect, so the other must already be
        // at 0, from here or from OnItemDeselect().
        foreach (UIObject detail in Details)
            detail.Scale = 0;
    }

    /// <summary>Lets the list be created anew when the window opens next.</summary>
    public void Reset()
    {
        _levels.ForEach(level => level.Object.Destroy());
        _levels.Clear();
    }

    protected override void OnShow(IWindowArgs? args) => Setup();

    private LobbyLevelItem MakeItem(int index, string id, LevelCampaignConfig level) => Template.Make(() =>
    {
        var cell = new UIObject(id, _scrollContainer);
        cell.Add<Button>().Clicked += () => _scrollSnap.GlideTo(index);
        return cell.Add<LobbyLevelItem>(item => item.Build(id, level, _campaignModule.IsLocked(id)));
    });

    private void OnItemSelect(int index)
    {
        // Selecting and deselecting share _cts, so a new pop takes over from the one before.
        CancellationToken token = _cts.Restart(Life);
        // An index outside the list, such as -1, keeps the level of the previous call.
        if (index >= 0 && index < _levels.Count)
            (_levelId, _isLocked) = (_levels[index].LevelId, _levels[index].IsLocked);
        _title.Text = _localizationModule.Translate($"[{_levelId}]");
        _description.Text = _localizationModule.Translate($"[{_levelId}_description]");
        if (_isLocked)
            // The index counts from 0, so it is the number of the level before, which has to be won.
            _labelLocked.Text = _localizationModule.Translate("[lobby_levels_window_locked]", _campaignModule.GetConfig(_levelId).Index);
        Pop(token, 1, Ease.OutBack, _title, _description, _isLocked ? _locked : _buttonSelect);
    }

    private void OnItemDeselect() => Pop(_cts.Restart(Life), 0, Ease.InBack, Details);

    private static void Pop(CancellationToken token, float scale, Ease ease, params UIObject[] things)
    {
        foreach (UIObject thing in things)
            thing.ScaleTo(scale, PopTime).Ease(ease).Real().ToTask(token).Forget();
    }

    private void OnButtonSelect()
    {
        // Stored before the battle widget is set up again, so that its Setup() already runs with
        // the new choice.
        _campaignModule.SetSelectedLevelId(_levelId);
        UIModule.GetWindow<LobbyBattleWidget>()!.Setup();
        DirectlyHide();
    }
}
