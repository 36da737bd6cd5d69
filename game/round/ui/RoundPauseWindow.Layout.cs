/*
 * Builds the pause window as one tree: a shade, a frame with two counters, two groups of abilities
 * and two switches, and below it the buttons to leave or continue. The parts that change are
 * stored in fields while the tree is built, and OnShow fills them with the state of the ride.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundPauseWindow
{
    /// <summary>
    /// Runs before OnShow has set _settings, so the switches take lambdas that read the field when
    /// clicked. Passing _settings.ToggleMusic directly would fail here on null.
    /// </summary>
    protected override void Build() => Content.Add([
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
                        new Row { Spacing = 90, Content = { (_labelKills = Count("skull")), (_labelCoins = Count("coin")) } },
                        Abilities("[round_pause_window_weapons]", out _abilitiesActive),
                        Abilities("[round_pause_window_passives]", out _abilitiesPassive),
                        new Row
                        {
                            Spacing = 30,
                            Content =
                            {
                                (_switchMusic = new Switch("music", 600, 188) { Clicked = () => Toggle(_settings.ToggleMusic) }),
                                (_switchSound = new Switch("sound", 600, 188) { Clicked = () => Toggle(_settings.ToggleSound) }),
                            },
                        },
                    },
                },
                new Row
                {
                    Spacing = 36,
                    Content =
                    {
                        new CapButton("[round_pause_window_exit]", Cap.Red, CapSize.L)
                        {
                            // Opens the exit window without closing this one, whereas the continue
                            // button hides this window.
                            Name = "exit", Width = 436, Clicked = () => UIModule.Show<RoundExitWindow>(),
                        },
                        new CapButton("[round_pause_window_continue]", Cap.Yellow, CapSize.Go)
                        {
                            Name = "continue", Width = 886, Clicked = DirectlyHide,
                        },
                    },
                },
            },
        },
    ]);

    private static Counter Count(string icon) => new(icon, "0", width: 420, height: 150);

    /// <summary>
    /// Puts the title and the grid of cards into one column and hands out the container that sits
    /// on the grid. ShowAbilities relies on this nesting: the parent of the container's object is
    /// the column, so switching it off hides the title too.
    /// </summary>
    private static Column Abilities(string title, out PauseAbilitiesContainer container)
    {
        var cards = new Grid(5, 224, 270);
        cards.Layout.Align = Align.TopLeft;
        container = cards.Add<PauseAbilitiesContainer>();
        // The with expression makes a copy, so the shared Letters.Row keeps its own size.
        return new Column { Spacing = 24, Align = Align.TopLeft, Content = { new Caption(title, Letters.Row with { Size = 66 }), cards } };
    }
}
