/*
 * Builds the button panel and, above it, a touch-catching loading plate that stays inactive until
 * UpdateConfigs turns it on while reading the sheets.
 */
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundCheatWindow
{
    protected override void Build()
    {
        _panel = new CheatPanel("Round cheats");
        _loading = new UIObject("loading")
        {
            Anchor = Anchor.Fill, CatchesTouches = true, IsActive = false, Content = { new Shade(), new Plate("Reading the sheets", 72) },
        };
        Content.Add([_panel, _loading]);
    }
}
