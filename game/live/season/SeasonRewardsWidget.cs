using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Season;

/// <summary>The season's rewards as a list, with the first level at the bottom.</summary>
public sealed partial class SeasonRewardsWidget : UIObject, IListSource
{
    public const float RowHeight = 350, HeaderHeight = 480;

    /// <summary>How many rows are visible above the lowest reward that can be claimed.</summary>
    private const int RowsAbove = 2;

    private const float JumpTime = 0.5f;

    private readonly IClientContext _context;
    private readonly ShopConfig? _shopConfig;
    [FromContext] private readonly SeasonModule _seasonsModule = null!;
    [FromContext] private readonly ShopModule _shopModule = null!;
    [FromContext] private readonly UIModule _uiModule = null!;
    private bool _hadPremium;

    public SeasonRewardsWidget(IClientContext context) : base("rewards")
    {
        context.Fill(this);
        _context = context;
        Build();
        _shopConfig = _shopModule.GetConfig(_seasonsModule.CurrentSeasonId);
        if (_shopConfig == null)
            Log.Error($"the shop does not sell {_seasonsModule.CurrentSeasonId}");
        else
        {
            _pricePremium.Text = _shopModule.GetLocalizedRealPrice(_shopConfig, 1);
            _pricePremium.CanPay = () => _shopModule.CanPay(_shopConfig);
        }
        _scroll.Source = this;
    }

    /// <summary>All levels with rewards, and one row for the gems above them.</summary>
    public int RowsCount => Rows.Count + 1;

    private IReadOnlyList<SeasonItemConfig> Rows => _seasonsModule.Config?.Items ?? [];

    /// <summary>Scrolls to the lowest reward that can be claimed.</summary>
    public void Open()
    {
        _hadPremium = _seasonsModule.HasPremium;
        _scroll.Reload();
        Jump(false);
        ReDraw();
    }

    public void ReDraw()
    {
        _objectPremiumPurchased.IsActive = _seasonsModule.HasPremium;
        _buttonPremium.IsActive = !_seasonsModule.HasPremium && _shopConfig != null && Rows.Count > 0;
        int level = _seasonsModule.Level;
        _labelTracker.Text = $"{level}";
        // Above the last level with rewards, the top row shows the level, so the ring isn't needed.
        _filler.Tracker.IsActive = level <= Rows.Count;
        _filler.Track(RowsCount - level);
        for (int i = Math.Max(0, _scroll.StartDataIndex); i <= _scroll.EndDataIndex; i++)
        {
            switch (_scroll.GetCell(i))
            {
                case SeasonRewardsRowWidget row:
                    row.ReDraw(false);
                    break;
                case SeasonRewardsHeaderWidget header:
                    header.ReDraw();
                    break;
            }
        }
        if (_seasonsModule.HasPremium && !_hadPremium)
            Celebrate();
        _hadPremium = _seasonsModule.HasPremium;
    }

    public void Claim(SeasonItemConfig row, bool isPremium)
    {
        if (!_seasonsModule.CanClaim(row, isPremium))
            return;
        _seasonsModule.Claim(row, isPremium);
        // Scroll on if the next reward would be too close to the upper edge.
        if (Math.Abs(_scroll.StartDataIndex - (RowsCount - 1 - row.Index)) <= RowsAbove)
            Jump(true);
    }

    public int GetNumberOfCells(RecyclingList list) => RowsCount;

    public float GetCellViewSize(RecyclingList list, int dataIndex) => dataIndex == 0 ? HeaderHeight : RowHeight;

    public ListCell GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        if (dataIndex == 0)
        {
            var header = (SeasonRewardsHeaderWidget)list.Take(MakeHeader);
            header.Setup(_context);
            return header;
        }
        var row = (SeasonRewardsRowWidget)list.Take(MakeRow);
        row.Setup(this, _context, Rows[Rows.Count - dataIndex]);
        return row;
    }

    /// <summary>Greets a premium pass just bought. Its rewards hop one after another, the lowest first.</summary>
    private void Celebrate()
    {
        new GlobalBlinkEvent().Launch();
        AudioEvent.Play(AudioType.LobbyNewLevel);
        _context.ShowMessageNotification("[season_premium_bought]");
        _objectPremiumPurchased.Scale = 0;
        _objectPremiumPurchased.ScaleTo(1, 0.4f).Ease(Ease.OutBack).Real();
        float delay = 0;
        for (int i = _scroll.EndDataIndex; i >= Math.Max(0, _scroll.StartDataIndex); i--)
        {
            if (_scroll.GetCell(i) is SeasonRewardsRowWidget row)
                row.Celebrate(delay += 0.1f);
        }
    }

    private void Jump(bool animate) =>
        _scroll.Jump(RowsCount - 1 - RowsAbove - _seasonsModule.GetMinimumUnclaimedIndex(), animate ? JumpTime : 0);

    private void OnButtonPremium()
    {
        if (!_seasonsModule.HasPremium && _shopConfig != null)
            _uiModule.Show<SeasonPurchaseWindow>();
    }
}
