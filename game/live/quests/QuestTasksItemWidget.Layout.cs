/*
 * Builds the two faces of a task's row: the normal one with the task, and the question whether to
 * exchange it. Both fill the same area, and SetChangeState shows one at a time. Build reads Config
 * and _category, so the constructor sets them first; ReDraw in turn needs the fields that Build
 * assigns.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

public sealed partial class QuestTasksItemWidget
{
    private const float Side = 28, PointsSize = 70;

    private readonly Surface _background = new("tile-steel");
    private readonly Sparkles _particlesBait = new(4) { Anchor = Anchor.Right, X = -50, Size = new(160, 150) };
    private readonly UIObject _objectNormal = new("normal") { Anchor = Anchor.Fill };
    private readonly UIObject _objectChange = new("change") { Anchor = Anchor.Fill };
    private readonly QuestProgressWidget _progress = new(650) { Anchor = Anchor.Left, X = 230 };
    private readonly Picture _objectCompleted = new("check", 116) { Anchor = Anchor.Right, X = -240 };
    private IconButton _buttonChange = null!;
    private Price _points = null!;
    private CanvasGroup _group = null!;
    private UIItemBait02Animation _animationBait = null!;

    private void Build(IClientContext context)
    {
        Height = 222;
        _buttonChange = new IconButton("swap", Cap.Steel, CapSize.Square with { Height = 134, Icon = 82, Padding = 26 })
        {
            Anchor = Anchor.Right, X = -Side, Clicked = () => SetChangeState(true),
        };
        var go = new IconButton("flag", Cap.Blue, CapSize.Square with { Height = 170, Icon = 118, Padding = 26 })
        {
            // For a task without a place to go to, the button can't be pressed and serves only as
            // the task's picture.
            Name = "go", Anchor = Anchor.Left, X = Side, IconSprite = QuestsRegistry.GetIcon(Config.Type),
            Button = { IsInteractable = HasGoBehavior() }, Clicked = OnButtonGo,
        };
        _points = new Price("season", $"x{Config.Points}", Letters.Outlined(PointsSize, 8, 4), 116) { Anchor = Anchor.Left, X = 892 };
        // These elements share one CanvasGroup, so a single alpha fades them together once the
        // reward is claimed. The check mark and the background stay outside the group and keep
        // their full strength.
        var dimmed = new UIObject("dimmed") { Anchor = Anchor.Fill, Content = { go, _progress, _points, _buttonChange } };
        _group = dimmed.Add<CanvasGroup>();
        _animationBait = _points.Icon.Add<UIItemBait02Animation>(bait => bait.Sleep = 1.5f);
        _objectNormal.Content.Add([dimmed, _objectCompleted]);

        // Keeping the task is a plain ReDraw, because that also returns to the normal face.
        var keep = new CapButton("[quests_keep]", Cap.Steel, CapSize.M with { Height = 156 }) { Name = "keep", Clicked = ReDraw };
        var swap = new AdsButton(context, Source.Quests, "[quests_swap]", CapSize.M with { Height = 156 })
        {
            // The exchange hangs on the Earned callback, not on the tap itself.
            Name = "swap", Earned = () => _category.ChangeTask(Config),
        };
        _objectChange.Content.Add([
            new Caption("[quests_change]", Letters.Row) { Anchor = Anchor.Left, X = 44 },
            new Row { Anchor = Anchor.Right, X = -Side, Spacing = 28, Content = { keep, swap } },
        ]);
        // The answer appears where the exchange was pressed: a quick second tap would begin the advert.
        _objectChange.Add<TouchGuard>();
        Content.Add([_background, _particlesBait, _objectNormal, _objectChange]);
    }
}
