using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundPauseWindow
{
    protected override void Build()
    {
        var exit = new CapButton("[round_pause_window_exit]", Cap.Red, CapSize.L) { Name = "exit", Width = 436 };
        var go = new CapButton("[round_pause_window_continue]", Cap.Yellow, CapSize.Go) { Name = "continue", Width = 886 };
        (_buttonExit, _buttonContinue) = (exit.Button, go.Button);
        _switchMusic = new Switch("music", 600, 188);
        _switchSound = new Switch("sound", 600, 188);
        Content.Add([
            new Shade(0.86f),
            new Column
            {
                Name = "window", Spacing = 76,
                Content =
                {
                    new Frame("[round_pause_window_title]", 96)
                    {
                        Width = 1368, CatchesTouches = true, Spacing = 62,
                        Content =
                        {
                            new Row { Spacing = 90, Content = { Count("skull", out _labelKills), Count("coin", out _labelCoins) } },
                            Abilities("[round_pause_window_weapons]", out _abilitiesActive),
                            Abilities("[round_pause_window_passives]", out _abilitiesPassive),
                            new Row { Spacing = 30, Content = { _switchMusic, _switchSound } },
                        },
                    },
                    new Row { Spacing = 36, Content = { exit, go } },
                },
            },
        ]);
        Object.Add<WindowRegularTweenAnimator>();
    }

    private static Counter Count(string icon, out Label label)
    {
        var counter = new Counter(icon, "0", width: 420, height: 150);
        label = counter.Label;
        return counter;
    }

    private static Column Abilities(string title, out PauseAbilitiesContainer container)
    {
        var cards = new Grid(5, 234, 276);
        cards.Layout.Align = Align.TopLeft;
        container = cards.Add<PauseAbilitiesContainer>();
        return new Column { Spacing = 24, Align = Align.TopLeft, Content = { new Caption(title, Letters.Row with { Size = 66 }), cards } };
    }
}
