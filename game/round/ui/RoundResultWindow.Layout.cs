/*
 * Builds the result window once with the parts for every outcome, victory and defeat alike, and
 * gives the animated ones a WidgetAnimated, kept in a field. Arrange then prepares each showing:
 * it restarts the fades of the background, hides the parts and activates those in the given
 * sequence. Animate later shows them one after another.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundResultWindow
{
    /// <summary>Lies below the rewards, even if all cards are used.</summary>
    private const float AdviceHeight = 440;

    /// <summary>
    /// The final opacities. Arrange starts both the shade and the rays from zero and fades them to
    /// these values.
    /// </summary>
    private const float Darkness = 0.88f, RaysStrength = 0.13f;

    private Shade _shade = null!;
    private Surface _rays = null!;

    protected override void Build()
    {
        InvokeAudioEvent = false;
        Get<TouchGuard>()!.IsHarmless = true;
        // The cell size is left at zero here, because RoundResultRewards.Setup sets it by the
        // number of rewards: 340 for up to three, otherwise 256.
        var cards = new Grid(4, 0, 0) { Spacing = new(44, 62) };
        _rewards = cards.Add<RoundResultRewards>();
        // The texts of the labels stay empty until ShowScore sets them.
        _labelChapter = new Plate("", 100, 135) { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -993 };
        _labelTimerCurrent = new Counter("flag", width: 446, height: 140);
        _labelKills = new Counter("skull", width: 390, height: 140);
        _labelTimerCurrent.Label.Size = _labelKills.Label.Size = 88;
        var best = new Caption("", Letters.Row) { Color = Theme.Record };
        _labelTimerBest = best.Label;
        var congratulations = new Caption("[round_result_window_congratulations]", Letters.Heading);
        var speech = new Speech("") { Anchor = Anchor.Right, X = -50, Width = 930, Padding = new Edges(55, 60, 55, 64) };
        _labelAdvice = speech.Caption.Label;
        var advice = new UIObject("advice")
        {
            Anchor = Anchor.BottomEdge, Height = AdviceHeight, Y = 60,
            Content = { new Picture("granny", AdviceHeight) { Anchor = Anchor.Left, X = 20 }, speech },
        };
        var rewards = new Frame("[round_result_window_rewards]", 80) { Width = 1330, Content = { new Row { Content = { cards } } } };
        var exit = new CapButton("[round_result_window_continue]", Cap.Yellow, CapSize.Go)
        {
            Name = "continue", Width = 820, Clicked = OnButtonExit,
        };
        // A wrapper of the button's size that carries the animation, so hiding and growing act on
        // it and not on the button itself.
        var resume = new UIObject("resume") { Size = exit.Size, Content = { exit } };
        var record = new Stamp("[round_result_window_record]", 60)
        {
            Anchor = Anchor.Top.By(0.5f, 0.5f), Position = new(-484, -1140), Angle = 6,
        };
        // Both bands lie at the same height, which works because GetSequence picks one of them and
        // Arrange deactivates the other.
        Band won = MakeBand("[round_result_window_victory]", BandKind.Won, 242);
        Band lost = MakeBand("[round_result_window_defeat]", BandKind.Boss, 242);
        (won.Angle, lost.Angle) = (3, -2);
        var spoils = new Column { Anchor = Anchor.Top, Y = -1530, Spacing = 124, Content = { rewards, resume } };
        _rays = new Surface("sunburst") { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -880, Size = new(5000) };

        _shade = new Shade(Darkness);

        Content.Add([
            _shade,
            _rays,
            won,
            lost,
            _labelChapter,
            new UIObject("score")
            {
                Anchor = Anchor.Top, Y = -1115, Size = new(Theme.CanvasWidth, 355),
                Content =
                {
                    new Column
                    {
                        Spacing = 24,
                        Content = { congratulations, new Row { Spacing = 100, Content = { _labelTimerCurrent, _labelKills } }, best },
                    },
                },
            },
            record,
            spoils,
            advice,
        ]);

        // The animated parts are objects from the tree above. A part that is to appear in the
        // sequence needs its widget here, a place in GetSequence and a place in the array in
        // Arrange.
        _widgetVictory = Drops(won);
        _widgetDefeat = Drops(lost);
        _widgetNewRecord = Drops(record);
        _widgetChapter = Grows(_labelChapter);
        _widgetCongratulations = Grows(congratulations);
        _widgetTimeCurrent = Grows(_labelTimerCurrent);
        _widgetTimeBest = Grows(best);
        _widgetKills = Grows(_labelKills);
        _widgetAdvice = Grows(advice);
        _widgetRewards = Grows(rewards);
        _widgetResume = Grows(resume);
    }

    private static Band MakeBand(string text, BandKind kind, float letters) =>
        new(text, kind, letters) { Y = 960 };

    /// <summary>
    /// For the bands and the record stamp, which appear by the ScaleOut way; the other parts use
    /// Grows with an overshooting ease.
    /// </summary>
    private static WidgetAnimated Drops(UIObject thing) => thing.Add<WidgetAnimated>(widget => widget.Way = WidgetAnimated.Type.ScaleOut);

    private static WidgetAnimated Grows(UIObject thing) => thing.Add<WidgetAnimated>(widget => widget.Ease = Ease.OutBack);

    /// <summary>Darkens the ride behind the window and arranges what will be shown. Hidden parts take no room.</summary>
    private void Arrange(bool isVictory, List<WidgetAnimated> sequence)
    {
        // Setting the colour also takes the alpha back to zero, so the rays fade in again when the
        // window is shown once more.
        _rays.Color = Color.Hex(isVictory ? "2b97e6" : "ea4719").WithAlpha(0);
        _shade.Image.Alpha = 0;
        // The fades last BeforeShow, as long as Animate waits, so the first part appears when the
        // background has reached its final strength.
        _shade.Image.FadeTo(Darkness, BeforeShow).Real();
        _rays.Image.FadeTo(RaysStrength, BeforeShow).Real();
        WidgetAnimated[] all =
        [
            _widgetVictory, _widgetDefeat, _widgetChapter, _widgetNewRecord, _widgetCongratulations,
            _widgetTimeCurrent, _widgetTimeBest, _widgetKills, _widgetAdvice, _widgetRewards,
        ];
        // Covers all parts that GetSequence can return, not just those of this outcome, because an
        // earlier showing may have left others active.
        foreach (WidgetAnimated widget in all)
        {
            widget.Hide();
            widget.Object.IsActive = sequence.Contains(widget);
        }
        // Not part of the sequence, since it appears after the reward cards. It is hidden but not
        // deactivated, so it needs no activation before Animate shows it.
        _widgetResume.Hide();
    }
}
