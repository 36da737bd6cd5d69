/*
 * Runs a merge from the first tap to the result. OnItemSelected() takes the first card as the main
 * item, which decides the partner panel, and later cards as partners until that panel is full;
 * then Merge() can run. _activePanel is null while no main item is chosen, and _selectedEquipments
 * collects the chosen items for the masks of the list. Reset() returns to the empty state, and
 * animated steps go through WhileBlocked(). Setup() must come first, since it fills the modules
 * that the rest uses.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Items;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>The upper half of the merge window: the chosen items and the result.</summary>
public sealed partial class LobbyMergeWindowFactory : UIObject
{
    private const string RequiredKey = "[lobby_merge_window_required]";

    /// <summary>
    /// The main item is first, and SelectSecondary() relies on finding it at index 0.
    /// </summary>
    private readonly List<EquipmentItem> _selectedEquipments = [];
    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private IClientContext _context = null!;
    private LobbyMergeWindow _window = null!;
    private LobbyMergeWindowFactoryPanel? _activePanel;

    /// <summary>Whether an animation is running, during which touches are ignored.</summary>
    public bool IsMoving => _blocker.IsActive;

    public Button ButtonMerge => _buttonMerge.Button;

    public void Setup(IClientContext context, LobbyMergeWindow window)
    {
        (_context, _window) = (context, window);
        // Fills the [FromContext] fields, so it has to precede Reset(), which already asks the
        // modules.
        context.Fill(this);
        Reset();
    }

    /// <summary>Handles a tap on a card of the list. If the item has been chosen already, the tap takes it back.</summary>
    public void OnItemSelected(EquipmentItemWidget card)
    {
        // A tap on the main item calls Reset() through OvercastClick(), which sets _activePanel to
        // null; the && below then stops before that field is used again.
        if (_activePanel == null)
            SelectMain(card).Forget();
        else if (!_panelMain.OvercastClick(card.Item) && !_activePanel.OvercastClick(card.Item))
            SelectSecondary(card).Forget();
    }

    private void Reset()
    {
        _blocker.IsActive = _buttonMerge.IsActive = false;
        _selectedEquipments.Clear();
        _activePanel = null;
        _panelResult.Setup(_context, OnMainClicked);
        _panelMain.Setup(_context, OnMainClicked);
        _window.Scroll.ResetMasks();
        _stats.IsActive = false;
        _defaultDescription.IsActive = true;
        foreach (LobbyMergeWindowFactoryPanel panel in _panelsMerge)
        {
            // Setup() destroys the cards, and Hide() the hints left by Show().
            panel.Setup(_context, OnPanelClicked);
            panel.Hide();
        }
        ShowPipe(0);
        _buttonMergeAll.IsOff = !_equipmentModule.HasAnyMerge();
        // Warns only while a merge is possible; an item without a config does not count as super
        // grade.
        _superWarning.IsActive = !_buttonMergeAll.IsOff
            && _inventoryModule.EquipmentItems.Any(item => _equipmentModule.GetConfig(item)?.IsSuperGrade() == true);
    }

    private async Task SelectMain(EquipmentItemWidget card)
    {
        Reset();
        EquipmentItem main = card.Item, result = _equipmentModule.GetNextGrade(main);
        int count = EquipmentConstConfig.ItemsRequiredForMerge(main).count;
        // No panel has, say, 3 places, so an item that needs 3 leaves the window in its empty
        // state.
        _activePanel = _panelsMerge.FirstOrDefault(panel => panel.Slots.Count == count);
        if (_activePanel == null)
            return;
        await WhileBlocked(async () =>
        {
            _selectedEquipments.Add(main);
            SetupRequired(main);
            SetupStats(main, result);
            _panelResult.Add(result);
            ShowPipe(count);
            // Not awaited, so the panel slides in while the main card flies. The filter narrows
            // the list only after that card has landed.
            _activePanel.Show(main).Forget();
            await _panelMain.Add(card);
            _window.Filter.SetFilter(main);
            UpdateMask();
        });
    }

    private async Task SelectSecondary(EquipmentItemWidget card)
    {
        // A card takes its place at the start of its flight, so IsFull already counts one that is
        // still moving.
        if (_activePanel is not { IsFull: false } panel || !_window.Scroll.IsFit(_selectedEquipments[0], card.Item))
            return;
        await WhileBlocked(async () =>
        {
            _selectedEquipments.Add(card.Item);
            await panel.Add(card);
            UpdateMask();
        });
    }

    private void OnMainClicked(EquipmentItemWidget card)
    {
        // Taking back the main item drops the partners too, as they were chosen to fit it.
        Reset();
        _window.Filter.ResetFilter();
    }

    private void OnPanelClicked(EquipmentItemWidget card)
    {
        _selectedEquipments.Remove(card.Item);
        _activePanel?.Remove(card.Item);
        UpdateMask();
    }

    private void UpdateMask()
    {
        if (_panelMain.GetFirstWidget() is { } main)
            _window.Scroll.SetMask(main.Item, _selectedEquipments);
        else
            _window.Scroll.ResetMasks();
        // With no panel or a partly filled one the button stays hidden.
        _buttonMerge.IsActive = _activePanel is { IsFull: true };
    }

    private void SetupStats(EquipmentItem main, EquipmentItem result)
    {
        _defaultDescription.IsActive = false;
        _stats.IsActive = true;
        _itemName.Text = _localizationModule.Translate($"[{result.EquipmentId}]");
        _statGain.SetupStat(_context, main, result);
        _levelGain.SetupLevel(_context, main, result);
    }

    private void SetupRequired(EquipmentItem main)
    {
        (int count, int grade, bool isSameEquipment) = EquipmentConstConfig.ItemsRequiredForMerge(main);
        // With a count of 2 and the same equipment required, the text starts with 2x and names the
        // item; otherwise it names the grade.
        string key = isSameEquipment ? $"[{main.EquipmentId}]" : EquipmentRegistry.GetGradeDescription(grade);
        string name = _localizationModule.Translate(key);
        _requiredIcon.IsActive = isSameEquipment;
        _requiredIcon.Sprite = EquipmentRegistry.GetSlotIcon(_equipmentModule.GetEquipmentTypeId(main.EquipmentId));
        string color = EquipmentRegistry.GetGradeTextColor(grade).ToHex();
        _required.Text = _localizationModule.Translate(RequiredKey, $"{count}x <color=#{color}>{name}");
    }

    /// <summary>
    /// The number is also the index into _pipes: 0 shows the first pipe and the placeholder, 2
    /// shows the third pipe alone.
    /// </summary>
    private void ShowPipe(int partners)
    {
        _noPartners.IsActive = partners == 0;
        for (int i = 0; i < _pipes.Length; i++)
            _pipes[i].IsActive = i == partners;
    }

    private async Task Merge()
    {
        // The tutorial presses this button too, so check that everything needed has been chosen.
        if (_panelMain.GetFirstWidget() is not { } main || _activePanel is not { IsFull: true } panel)
            return;
        await WhileBlocked(async () =>
        {
            // The merge is done before its animation starts, so the window only presents a
            // finished result.
            MergeResult result = _equipmentModule.Merge(main.Item, panel.GetEquipments());
            await _uiModule.AwaitShow<MergeSingleAnimationWindow>(new MergeSingleAnimationWindowArgs(result));
        });
        _window.Filter.ResetFilter();
        Reset();
    }

    private void OnButtonMergeAll()
    {
        // The button still reacts while it is off, to tell the player why nothing happens.
        if (_buttonMergeAll.IsOff)
        {
            _context.ShowMessageNotification("[notification_no_items_to_merge]");
            return;
        }
        _uiModule.Show<MergeBatchAnimationWindow>(new MergeBatchAnimationWindowArgs(_equipmentModule.MergeAll()));
        _window.Filter.ResetFilter();
        Reset();
    }

    private async Task WhileBlocked(Func<Task> flow)
    {
        _blocker.IsActive = true;
        try
        {
            await flow();
        }
        finally
        {
            // Also runs when the flow throws, since a blocker left on would go on catching
            // touches.
            _blocker.IsActive = false;
        }
    }
}
