/*
 * Builds the question whether to leave the ride: a shade and, on it, a frame with a picture, the
 * warning and two buttons. One button loads the lobby through the injected module, the other just
 * hides the window, and neither changes the ride itself here.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundExitWindow
{
    protected override void Build() => Content.Add([
        new Shade(),
        new Frame("[round_exit_window_title]", 96)
        {
            Name = "window", Width = 1206, CatchesTouches = true,
            Content =
            {
                new Row { Content = { new Picture("hangar", 236) } },
                new Paper("[round_exit_window_description]", Letters.Reading with { Size = 60 }) { Caption = { Align = Align.Center } },
                new Row
                {
                    Spacing = 30,
                    Content =
                    {
                        new CapButton("[round_exit_window_exit]", Cap.Red, CapSize.L)
                        {
                            // The lambda reads the module when the button is pressed, not while
                            // Build runs.
                            Name = "exit", Width = 416, Clicked = () => _lobbySwitchingModule.LoadLobby(),
                        },
                        new CapButton("[round_exit_window_stay]", Cap.Yellow, CapSize.Go)
                        {
                            Name = "stay", Width = 612, Clicked = DirectlyHide,
                        },
                    },
                },
            },
        },
    ]);
}
