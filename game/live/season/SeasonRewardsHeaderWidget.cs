/*
 * Fills the top cell of the rewards list, where gems are claimed. Build makes the parts and must
 * run before Setup, which injects the module, prepares the progress bar and calls ReDraw. ReDraw
 * takes its state from SeasonModule and keeps none, and a click goes straight to the module, so
 * the cell looks the same until the next ReDraw.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>The top of the list of rewards: the gems for levels above the last one.</summary>
public sealed class SeasonRewardsHeaderWidget : ListCell
{
    [FromContext] private readonly SeasonModule _module = null!;
    private readonly SeasonProgressWidget _progress = new(600, 80);
    private readonly Price _count = new("gem", "", Letters.Outlined(74, 10, 5), 76);
    private readonly Picture _objectLock = new("lock", 96);
    private CapButton _buttonClaim = null!;
    private readonly Surface _pipe = new("pipe") { Anchor = Anchor.Bottom, Size = new(68, 40) };
    private readonly Surface _pipeFill = new("pipe-fill") { Anchor = Anchor.Bottom, Size = new(38, 40) };

    public void Build()
    {
        _buttonClaim = new CapButton("[season_claim]", Cap.Green, CapSize.M with { Padding = 20 })
        {
            Name = "claim", Width = 270, Clicked = OnButtonClaim,
        };
        var frame = new UIObject("bonus")
        {
            Anchor = Anchor.TopEdge, Inset = new Edges(Theme.ScreenEdge, 0), Height = 440,
            Content =
            {
                new Surface("frame"),
                new Picture("gems3", 290) { Anchor = Anchor.Left, X = 76 },
                new Column
                {
                    Anchor = Anchor.Left, X = 396, Align = Align.Left, Spacing = 20,
                    Content = { new Caption("[season_bonus]", Letters.Heading with { Size = 80 }), _progress, _count },
                },
                new UIObject("side") { Anchor = Anchor.Right, Size = new(270, 200), X = -52, Content = { _objectLock, _buttonClaim } },
            },
        };
        ((UIObject)Object).Content.Add([_pipe, _pipeFill, frame]);
    }

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        // MinLevel is one above the converter's index, so an index of 30 gives 31.
        _progress.MinLevel = _module.GetConverterMinIndex() + 1;
        _progress.Setup(context);
        ReDraw();
    }

    public void ReDraw()
    {
        bool canClaim = _module.CanClaimConverter();
        // Carries the line of progress on from the rows below, which draw their own line full
        // under the same condition.
        _pipeFill.IsActive = _module.IsConverterEnabled();
        _count.Text = $"x{_module.GetConverterCurrentReward()}";
        (_buttonClaim.IsActive, _objectLock.IsActive) = (canClaim, !canClaim);
        _progress.ReDraw();
    }

    private void OnButtonClaim()
    {
        // Asked again at the click, because the button shows the state of the last ReDraw, which
        // may be out of date by then.
        if (_module.CanClaimConverter())
            _module.ClaimConverter();
    }
}
