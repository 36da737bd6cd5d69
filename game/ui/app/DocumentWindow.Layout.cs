/*
 * Builds a shade and a popup whose title and text stay blank until OnShow puts the translations
 * in.
 */
using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class DocumentWindow
{
    protected override void Build() => Content.Add([
        new Shade(),
        (_popup = new Popup(" ")
        {
            Y = 100, Content = { (_text = new Paper(" ", Letters.Reading with { Size = 56 }) { Padding = new(56, 60) }) },
        }),
    ]);
}
