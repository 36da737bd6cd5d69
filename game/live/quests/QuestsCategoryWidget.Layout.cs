/*
 * Builds the elements of a task list: a header with title, date and timer, the tasks, the claim
 * buttons, and the button and label for the round. _container starts empty and gets its rows in
 * ReDrawItems. The buttons only pass the wish on to the category, and ReDraw decides which of them
 * are visible.
 */
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

public sealed partial class QuestsCategoryWidget
{
    private readonly Column _container = new() { Name = "tasks", Spacing = 22, StretchesAcross = true };
    private readonly Caption _labelCalendar = new("", Letters.Quiet with { Size = 50, Color = Color.Hex("e8f4f7") });
    private readonly Counter _timer = new("timer", "", width: 300, height: 92);
    private readonly Caption _labelRound = new("", Letters.Quiet) { Name = "round" };
    private readonly Row _objectClaim = new() { Name = "claim_bar", Spacing = Theme.BetweenCards };
    private CapButton _buttonNextRound = null!;

    private void Build(string title)
    {
        Add<ColumnLayout>(layout => (layout.Spacing, layout.StretchesAcross) = (28, true));
        // The height follows the content, since the number of tasks and the visible buttons vary.
        Rect.FitHeight = true;
        CapSize size = CapSize.Pay with { Height = 180, Letters = Letters.Outlined(96, 14, 8) };
        var claim = new CapButton("[quests_claim]", Cap.Green, size) { Name = "claim", Grow = 1, Clicked = () => _category.ClaimAll(1) };
        var twice = new AdsButton(_context, Source.Season, "x2", size)
        {
            Name = "claim_twice", Width = 468, Earned = () => _category.ClaimAll(2),
        };
        _objectClaim.Content.Add([claim, twice]);
        Content.Add([
            new Row
            {
                // The gap takes the spare width, which keeps the title at one end and the date and
                // timer at the other.
                Name = "header", Spacing = 26, Align = Align.Right,
                Content = { new Plate(title, 68), new UIObject("gap") { Grow = 1 }, new Picture("calendar", 84), _labelCalendar, _timer },
            },
            _container, _objectClaim,
            (_buttonNextRound = new CapButton("", Cap.Yellow, CapSize.Pay)
            {
                Name = "next_round", Icon = "right", Clicked = () => _category.ResetQuests(false),
            }),
            _labelRound,
        ]);
    }
}
