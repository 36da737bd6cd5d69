/*
 * Builds a popup with a title, a centred description and one button, which leads to
 * AppEvents.Quit; the class itself has no step that closes the window.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>Tells the player that the game can't go on, and ends it after saving.</summary>
[Window(WindowItemType.Popup)]
public sealed class FailureWindow : Window
{
    protected override void Build()
    {
        // Quit is handed over as the click handler, so it runs on a click and not while the window
        // is built.
        var quit = new CapButton("[failure_window_quit]", Cap.Yellow, CapSize.Confirm) { Name = "quit", Clicked = AppEvents.Quit };
        var frame = new Frame("[failure_window_title]", 92) { Width = 1200, CatchesTouches = true };
        var description = new Paper("[failure_window_description]", Letters.Reading with { Size = 60 })
        {
            Caption = { Align = Align.Center }, Padding = new Edges(60, 76),
        };
        frame.Content.Add([description, quit]);
        Content.Add([new Shade(), frame]);
    }
}
