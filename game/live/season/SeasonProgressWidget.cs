using Core.Client.Context;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>The season's level, and a bar for the progress to the next one.</summary>
public sealed class SeasonProgressWidget : UIObject
{
    /// <summary>The least filling of the bar, so that it never looks empty.</summary>
    private const float MinValue = 0.05f;

    private readonly Badge _labelValue;
    private readonly Bar _progress;
    private readonly CurrencyTargetWidget _anchorTarget;
    [FromContext] private readonly SeasonModule _seasonModule = null!;
    [FromContext] private readonly CurrencyModule _currencyModule = null!;
    private int _experience;
    private int _level;

    public SeasonProgressWidget(float width, float height) : base("season_level")
    {
        float badge = height * 1.85f;
        Size = new(width, badge);
        _progress = new Bar(BarColor.Yellow, width - badge / 2, height) { Anchor = Anchor.Right };
        _labelValue = new Badge("", "badge-season", badge) { Anchor = Anchor.Left };
        Content.Add([_progress, _labelValue]);
        _anchorTarget = Add<CurrencyTargetWidget>(target => target.Aim(_labelValue));
    }

    /// <summary>While the season's level is lower than this, the bar shows the progress to this level; 0 for the next level.</summary>
    public int MinLevel { get; set; }

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        ReDraw();
    }

    /// <summary>Lets the icons of new season points fly to this bar.</summary>
    public void SetTarget(bool isTarget)
    {
        if (isTarget)
            _currencyModule.RegisterTargetAnchor(SeasonModule.InventoryItem, _anchorTarget);
        else
            _currencyModule?.DeregisterTargetAnchor(_anchorTarget);
    }

    /// <summary>Fills the bar, with a sound unless it is shown for the first time.</summary>
    public void Update()
    {
        if (_seasonModule.Points == _experience)
            return;
        if (_experience != 0)
            AudioEvent.Play(AudioType.UISeasonsFill);
        if (_level != 0 && _level != _seasonModule.Level)
            AudioEvent.Play(AudioType.UISeasonsLevel);
        (_experience, _level) = (_seasonModule.Points, _seasonModule.Level);
        ReDraw();
    }

    public void ReDraw()
    {
        ExperienceModel model = _seasonModule.PointsModel;
        int level = Math.Max(_seasonModule.Level, MinLevel);
        _labelValue.Text = $"{level}";
        bool isAhead = level > _seasonModule.Level + 1;
        (int gathered, int cost) = isAhead
            ? (0, model.GetRelativeMaxForIndex(level - 2))
            : (model.LevelProgressRange.Min, model.LevelProgressRange.Max);
        _progress.Text = $"{gathered}/{cost}";
        _progress.Value = isAhead ? 0 : Math.Max(MinValue, model.LevelProgress);
    }
}
