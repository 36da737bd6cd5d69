using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Items;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>The upper half of the merge screen: what is merged, from what, and what it brings.</summary>
public sealed class LobbyMergeWindowFactory : Component
{
    private const string RequiredKey = "[lobby_merge_window_required]";

    private readonly List<EquipmentItem> _selectedEquipments = [];
    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private IClientContext _context = null!;
    private LobbyMergeWindow _window = null!;
    private LobbyMergeWindowFactoryPanel? _activePanel;

    /// <summary>Swallows touches while something moves.</summary>
    public UIObject Blocker { get; set; } = null!;

    public CapButton ButtonMerge { get; set; } = null!;

    public CapButton ButtonMergeAll { get; set; } = null!;

    public LobbyMergeWindowFactoryPanel PanelResult { get; set; } = null!;

    public LobbyMergeWindowFactoryPanel PanelMain { get; set; } = null!;

    /// <summary>One for each number of partners that a merge can ask for.</summary>
    public LobbyMergeWindowFactoryPanel[] PanelsMerge { get; set; } = [];

    /// <summary>Between the parts and what they become, by the number of partners; the first while nothing is chosen.</summary>
    public MergePipe[] Pipes { get; set; } = [];

    /// <summary>Where the partners will stand, while nothing is chosen.</summary>
    public UIObject NoPartners { get; set; } = null!;

    public UIObject DefaultDescription { get; set; } = null!;

    public UIObject StatsContainer { get; set; } = null!;

    public Label ItemNameText { get; set; } = null!;

    public Label RequiredText { get; set; } = null!;

    public Picture RequiredIcon { get; set; } = null!;

    public MergeGain StatGain { get; set; } = null!;

    public MergeGain LevelGain { get; set; } = null!;

    public void Setup(IClientContext context, LobbyMergeWindow window)
    {
        (_context, _window) = (context, window);
        context.Fill(this);
        Reset();
    }

    /// <summary>A tap on a card of the list acts on the card's copy up here when there is one.</summary>
    public void OnItemSelected(EquipmentItemWidget card)
    {
        if (_activePanel == null)
            SelectMain(card).Forget();
        else if (!PanelMain.OvercastClick(card.Item) && !_activePanel.OvercastClick(card.Item))
            SelectSecondary(card).Forget();
    }

    protected override void OnCreated()
    {
        ButtonMerge.Clicked = () => Merge().Forget();
        ButtonMergeAll.Clicked = OnButtonMergeAll;
    }

    private void Reset()
    {
        Blocker.IsActive = ButtonMerge.IsActive = false;
        _selectedEquipments.Clear();
        _activePanel = null;
        PanelResult.Setup(_context, OnMainClicked);
        PanelMain.Setup(_context, OnMainClicked);
        _window.Scroll.ResetMasks();
        StatsContainer.IsActive = false;
        DefaultDescription.IsActive = true;
        foreach (LobbyMergeWindowFactoryPanel panel in PanelsMerge)
        {
            panel.Setup(_context, OnPanelClicked);
            panel.Hide();
        }
        ShowPipe(0);
        ButtonMergeAll.IsOff = !_equipmentModule.HasAnyMerge();
    }

    private async Task SelectMain(EquipmentItemWidget card)
    {
        Reset();
        EquipmentItem main = card.Item, result = _equipmentModule.GetNextGrade(main);
        int count = EquipmentConstConfig.ItemsRequiredForMerge(main).count;
        _activePanel = PanelsMerge.FirstOrDefault(panel => panel.Slots.Length == count);
        if (_activePanel == null)
            return;
        await WhileBlocked(async () =>
        {
            _selectedEquipments.Add(main);
            SetupRequired(main);
            SetupStats(main, result);
            PanelResult.Add(result);
            ShowPipe(count);
            _activePanel.Show(main).Forget();
            await PanelMain.Add(card);
            _window.Filter.SetFilter(main);
            UpdateMask();
        });
    }

    private async Task SelectSecondary(EquipmentItemWidget card)
    {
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
        if (PanelMain.GetFirstWidget() is { } main)
            _window.Scroll.SetMask(main.Item, _selectedEquipments);
        else
            _window.Scroll.ResetMasks();
        ButtonMerge.IsActive = _activePanel is { IsFull: true };
    }

    private void SetupStats(EquipmentItem main, EquipmentItem result)
    {
        DefaultDescription.IsActive = false;
        StatsContainer.IsActive = true;
        ItemNameText.Text = _localizationModule.Translate($"[{result.EquipmentId}]");
        StatGain.SetupStat(_context, main, result);
        LevelGain.SetupLevel(_context, main, result);
    }

    private void SetupRequired(EquipmentItem main)
    {
        (int count, int grade, bool isSameEquipment) = EquipmentConstConfig.ItemsRequiredForMerge(main);
        string name = _localizationModule.Translate(isSameEquipment ? $"[{main.EquipmentId}]" : EquipmentRegistry.GetGradeDescription(grade));
        RequiredIcon.IsActive = isSameEquipment;
        RequiredIcon.Sprite = EquipmentRegistry.GetSlotIcon(_equipmentModule.GetEquipmentTypeId(main.EquipmentId));
        RequiredText.Text = _localizationModule.Translate(RequiredKey, $"{count}x <color=#{EquipmentRegistry.GetGradeTextColor(grade).ToHex()}>{name}");
    }

    private void ShowPipe(int partners)
    {
        NoPartners.IsActive = partners == 0;
        for (int i = 0; i < Pipes.Length; i++)
            Pipes[i].IsActive = i == partners;
    }

    private async Task Merge()
    {
        // Lessons press this button too, whatever stands in the panels.
        if (PanelMain.GetFirstWidget() is not { } main || _activePanel is not { IsFull: true } panel)
            return;
        await WhileBlocked(async () =>
        {
            MergeResult result = _equipmentModule.Merge(main.Item, panel.GetEquipments());
            await _uiModule.AwaitShow<MergeSingleAnimationWindow>(new MergeSingleAnimationWindowArgs(result));
        });
        _window.Filter.ResetFilter();
        Reset();
    }

    private void OnButtonMergeAll()
    {
        if (ButtonMergeAll.IsOff)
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
        Blocker.IsActive = true;
        try
        {
            await flow();
        }
        finally
        {
            Blocker.IsActive = false;
        }
    }
}
