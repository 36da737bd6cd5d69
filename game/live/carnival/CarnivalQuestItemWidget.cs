/*
 * Shows one task in three states: in progress, claimable and claimed. ReDraw reads the state from
 * the QuestCategory given at creation and sets the layout, colours and animation to match.
 * CarnivalCategoryWidget sorts its list by IsClaimed and IsAvailable, which are only as recent as
 * the last ReDraw.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>A task of the carnival. It gives tickets and often another reward.</summary>
public sealed class CarnivalQuestItemWidget : UIObject
{
    /// <summary>
    /// Widths of the progress bar with and without the claim button beside it, and the size of the
    /// present's card.
    /// </summary>
    private const float Narrow = 516, Wide = 760, CardWidth = 220;

    private readonly Surface _background = new("tile-day");
    private readonly Sparkles _particlesBait01 = new(4) { Anchor = Anchor.TopLeft, Size = new(240, 150) };
    private readonly Sparkles _particlesBait02 = new(7) { Anchor = Anchor.Right, X = -20, Size = new(560, 230) };
    private readonly Caption _labelPoints = new("", Letters.Row) { Anchor = Anchor.Left.By(0.5f, 0.5f), Position = new(118, -58) };
    private readonly QuestProgressWidget _progress = new(Wide, 64) { Anchor = Anchor.Left, X = 242 };
    private readonly UIObject _transformItem = new("present") { Anchor = Anchor.Right, Size = new(CardWidth) };
    private readonly Picture _objectCompleted = new("check", 130) { Anchor = Anchor.Right, X = -70 };
    private readonly CapButton _buttonClaim;
    private readonly CanvasGroup _group;
    private readonly UIItemBait02Animation _animationBait;
    private readonly QuestCategory _category;
    private readonly QuestTaskConfig _config;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;

    public CarnivalQuestItemWidget(IClientContext context, QuestCategory category, QuestTaskConfig config) : base(config.QuestId)
    {
        context.Fill(this);
        (_category, _config) = (category, config);
        Height = 282;
        var ticket = new Picture("ticket", 152) { Anchor = Anchor.Left.By(0.5f, 0.5f), Position = new(118, 34) };
        _animationBait = ticket.Add<UIItemBait02Animation>(bait => bait.Sleep = 1.5f);
        _buttonClaim = new CapButton("[carnival_claim]", Cap.Green, CapSize.M with { Letters = Letters.Outlined(68, 10, 5), Padding = 20 })
        {
            Name = "claim", Anchor = Anchor.Right, X = -32, Width = 284, Clicked = Claim,
        };
        // Groups what fades once the task is claimed. The check mark and the button stay outside,
        // so they keep their full strength.
        var dimmed = new UIObject("dimmed") { Anchor = Anchor.Fill, Content = { ticket, _labelPoints, _progress, _transformItem } };
        _group = dimmed.Add<CanvasGroup>();
        Content.Add([_background, _particlesBait01, _particlesBait02, dimmed, _objectCompleted, _buttonClaim]);
        // A task that gives only tickets has no card, and its present stays an empty object.
        if (HasPresent)
        {
            InventoryItemWidget card = InventoryRegistry.CreateInventoryItemWidget(
                config.RewardItem, config.RewardCount, _transformItem, context, CardWidth);
            card.DisableHint();
            // A tap on the card claims just as the button does.
            card.SetCustomInteractable(_ => Claim());
        }
        // Sets IsClaimed and IsAvailable right away, because the list sorts a new widget without
        // redrawing it first.
        ReDraw();
    }

    public bool IsClaimed { get; private set; }

    /// <summary>Whether the task is finished and its reward can be claimed.</summary>
    public bool IsAvailable { get; private set; }

    private bool HasPresent => _config.RewardItem != InventoryItemId.Undefined && _config.RewardCount > 0;

    public void ReDraw()
    {
        IsClaimed = _category.IsTaskClaimed(_config);
        IsAvailable = _category.CanClaim(_config);
        _progress.Resize(IsAvailable ? Narrow : Wide);
        _progress.ReDraw(_category, _config, _localizationModule);
        _labelPoints.Label.Style = QuestProgressWidget.Ink(64, IsAvailable);
        _labelPoints.Text = $"x{_config.Points}";
        _transformItem.IsActive = !IsClaimed;
        // Makes room for the claim button, which is 284 wide and 32 from the edge: 32 + 284 and a
        // gap of 32 give 348. Without the button the present moves back to the edge.
        _transformItem.X = IsAvailable ? -348 : -36;
        (_buttonClaim.IsActive, _objectCompleted.IsActive) = (IsAvailable, IsClaimed);
        // Claimed is tested first, so a finished and claimed task gets the done tile whatever
        // IsAvailable says.
        _background.Image.Sprite = Art.Surface(IsClaimed ? "tile-day-done" : IsAvailable ? "tile-bone" : "tile-day");
        _group.Alpha = IsClaimed ? 0.5f : 1;
        _particlesBait01.IsActive = _particlesBait02.IsActive = IsAvailable;
        if (IsAvailable)
            _animationBait.Play();
        else
            _animationBait.Stop();
    }

    /// <summary>
    /// Doesn't redraw by itself, so the new state shows here only after the next call of ReDraw.
    /// </summary>
    private void Claim() => _category.Claim(_config);
}
