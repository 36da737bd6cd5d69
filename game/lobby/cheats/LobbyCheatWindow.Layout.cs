/*
 * Builds the cheat panel and keeps it and its status label in fields, because OnSetup adds buttons
 * to the one and OnUpdated writes the other.
 */
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyCheatWindow
{
    protected override void Build()
    {
        var status = new Recess(" ", Letters.Reading with { Size = 44, Color = Theme.QuietText }) { Padding = new(36, 20) };
        status.Caption.Align = Engine.UI.Align.Left;
        _labelStatus = status.Caption.Label;
        _panel = new CheatPanel("Lobby cheats", status, aboveHeight: 250);
        Content.Add(_panel);
    }
}
