using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>The talents tab: permanent improvements that the player buys one after another for coins.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class TalentsWindow : Window, IListSource
{
    /// <summary>The height of one talent.</summary>
    private const float Height = 375;

    private const float ClimbTime = 0.5f;

    private readonly Restartable _cts = new();
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly TalentsModule _talentsModule = null!;
    [FromContext] private readonly PlayerExperienceModule _experienceModule = null!;
    [FromContext] private readonly LobbyLifecycleModule _lifecycleModule = null!;
    private RecyclingList _scroll = null!;
    private IReadOnlyList<TalentsConfig> _talents = [];
    private (int Level, bool CanLearn) _drawn;
    private bool _isLearning;

    public int LearnedCount => _talentsModule.LearnedTalents;

    public int TalentsCount => _talents.Count;

    public int PlayerLevel => _experienceModule.Level;

    public int GetNumberOfCells(RecyclingList list) => TalentsCount;

    public float GetCellViewSize(RecyclingList list, int dataIndex) => Height;

    /// <summary>The first talent is at the bottom, while the list's first cell is at the top.</summary>
    public ListCell GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        var cell = (TalentsCellWidget)list.Take(() => TalentsCellWidget.Make(Context));
        int index = ToOther(dataIndex);
        cell.Setup(this, _talentsModule, _talents[index], index);
        return cell;
    }

    /// <summary>A text about a talent.</summary>
    /// <param name="part">"title", "short" or "description".</param>
    public string GetText(TalentsConfig config, string part) =>
        _localizationModule.Translate($"[talent_{config.TalentType.GetMemberDescription()}_{part}]");

    /// <summary>Learns a talent whose price has been paid.</summary>
    public void UpgradeTalent(TalentsCellWidget cell)
    {
        if (cell.Index != LearnedCount)
            return;
        _talentsModule.LearnNextTalent();
        Upgrade(cell, _cts.Restart(Life)).Forget();
    }

    /// <summary>Scrolls if necessary, so that the explanation of a talent near the top is visible.</summary>
    public void FitHint(int index)
    {
        int dataIndex = ToOther(index);
        if (Math.Abs(_scroll.StartDataIndex - dataIndex) <= 1)
            _scroll.Jump(dataIndex - 2, 0.5f);
    }

    public void SwitchToShop() => _lifecycleModule.SwitchToShop(TalentsModule.PriceType);

    protected override void OnDisabled() => _cts.Cancel();

    /// <summary>A reward that is shown over this tab can bring the level or the coins for the next talent.</summary>
    protected override void OnUpdated()
    {
        (int, bool) means = (PlayerLevel, _talentsModule.CanLeanAnyTalents());
        if (_isLearning || means == _drawn)
            return;
        _drawn = means;
        ReDrawCells();
    }

    protected override void OnShow(IWindowArgs? args)
    {
        _talents = Context.GetTalentsConfigStorage().Talents;
        _cts.Cancel();
        _scroll.Source = this;
        _scroll.Jump(TalentsCount - LearnedCount - 2);
    }

    /// <summary>Animates a learned talent: the pipe fills up to it, then it grows. Touches are blocked meanwhile.</summary>
    private async Task Upgrade(TalentsCellWidget cell, CancellationToken token)
    {
        UIModule.SwitchBlocker(true);
        _isLearning = true;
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
            _isLearning = false;
            UIModule.SwitchBlocker(false);
        }
        ReDrawCells();
    }

    private void ReDrawCells()
    {
        for (int i = Math.Max(0, _scroll.StartDataIndex); i <= _scroll.EndDataIndex; i++)
            (_scroll.GetCell(i) as TalentsCellWidget)?.ReDraw();
    }

    /// <summary>Converts a talent's index to that of its cell, and back.</summary>
    private int ToOther(int index) => TalentsCount - 1 - index;
}
