/*
 * Builds the consent window: a framed text, two buttons that open documents, and one that accepts.
 * Link makes both document buttons, so that they look alike. The layout has no close button; the
 * accept button leads to OnAccept, which calls the stored callback and then hides the window.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class PrivacyPolicyWindow
{
    protected override void Build() => Content.Add([
        new Shade(),
        new Frame("[privacy_window_title]", 92)
        {
            Y = -180, Name = "window", Width = 1200, CatchesTouches = true,
            Content =
            {
                new UIObject("shield") { Height = 290, Content = { new Picture("privacy", 300) } },
                new Paper("[privacy_window_description]", Letters.Reading with { Size = 60 })
                {
                    Caption = { Align = Align.Center }, Padding = new(64, 84),
                },
                new Row
                {
                    Spacing = 36,
                    Content = { Link("privacy", "[privacy_window_privacy]", "privacy"), Link("doc", "[privacy_window_terms]", "terms") },
                },
                new CapButton("[privacy_window_accept]", Cap.Yellow, CapSize.Confirm) { Name = "accept", Clicked = OnAccept },
            },
        },
    ]);

    private CapButton Link(string icon, string text, string document) =>
        new(text, Cap.Blue, CapSize.S with { Height = 156, Letters = Letters.Outlined(60, 8, 4), Icon = 92 })
        {
            // The icon and the document are given separately, as they can differ: the terms button
            // shows doc but opens terms.
            Icon = icon, Width = 510, Clicked = () => UIModule.Show<DocumentWindow>(new DocumentWindowArgs(document)),
        };
}
