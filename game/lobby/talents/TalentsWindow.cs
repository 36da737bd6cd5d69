using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>The skills tab: a ladder of lasting bonuses, climbed rung by rung for coins.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class TalentsWindow : Window, IListSource
{
    /// <summary>Of a rung.</summary>
    private const float Height = 375;

    private const float ClimbTime = 0.5f;

    private readonly Restartable _cts = new();
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly TalentsModule _talentsModule = null!;
    [FromContext] private readonly LobbyLifecycleModule _lifecycleModule = null!;
    private RecyclingList _scroll = null!;
    private IReadOnlyList<TalentsConfig> _talents = [];

    public int LearnedCount => _talentsModule.LearnedTalents;

    public int TalentsCount => _talents.Count;

    public int GetNumberOfCells(RecyclingList list) => TalentsCount;

    public float GetCellViewSize(RecyclingList list, int dataIndex) => Height;

    /// <summary>The ladder stands on its first rung, the list begins at its top.</summary>
    public ListCell GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        var cell = (TalentsCellWidget)list.Take(TalentsCellWidget.Make);
        int index = ToOther(dataIndex);
        cell.Setup(this, _talentsModule, _talents[index], index);
        return cell;
    }

    /// <param name="part">"title", "short" or "description".</param>
    public string GetText(TalentsConfig config, string part) =>
        _localizationModule.Translate($"[talent_{config.TalentType.GetMemberDescription()}_{part}]");

    /// <summary>Its price has been paid.</summary>
    public void UpgradeTalent(TalentsCellWidget cell)
    {
        if (cell.Index != LearnedCount)
            return;
        _talentsModule.LearnNextTalent();
        Upgrade(cell, _cts.Restart(Life)).Forget();
    }

    /// <summary>Makes room for the explanation of a rung near the top.</summary>
    public void FitHint(int index)
    {
        int dataIndex = ToOther(index);
        if (Math.Abs(_scroll.StartDataIndex - dataIndex) <= 1)
            _scroll.Jump(dataIndex - 2, 0.5f);
    }

    public void SwitchToShop() => _lifecycleModule.SwitchToShop(TalentsModule.PriceType);

    protected override void OnDisabled() => _cts.Cancel();

    protected override void OnShow(IWindowArgs? args)
    {
        _talents = Context.GetTalentsConfigStorage().Talents;
        _cts.Cancel();
        _scroll.Source = this;
        _scroll.Jump(TalentsCount - LearnedCount - 2);
    }

    /// <summary>The pipe fills from the rung below, then the new one pops. Nothing can be pressed meanwhile.</summary>
    private async Task Upgrade(TalentsCellWidget cell, CancellationToken token)
    {
        UIModule.SwitchBlocker(true);
        try
        {
            if (_scroll.GetCell(cell.DataIndex + 1) is TalentsCellWidget below)
                await below.LineUp.Fill(ClimbTime / 2, token);
            await cell.LineDown.Fill(ClimbTime / 2, token);
            AudioEvent.Play(AudioType.LobbyLearnTalent);
            await cell.Animate(token);
        }
        finally
        {
            UIModule.SwitchBlocker(false);
        }
        ReDrawCells();
    }

    private void ReDrawCells()
    {
        for (int i = Math.Max(0, _scroll.StartDataIndex); i <= _scroll.EndDataIndex; i++)
            (_scroll.GetCell(i) as TalentsCellWidget)?.ReDraw();
    }

    /// <summary>From the list's index to the ladder's, and back.</summary>
    private int ToOther(int index) => TalentsCount - 1 - index;
}
