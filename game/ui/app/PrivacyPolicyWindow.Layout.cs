using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class PrivacyPolicyWindow
{
    protected override void Build()
    {
        var accept = new CapButton("[privacy_window_accept]", Cap.Yellow, CapSize.L) { Name = "accept" };
        CapButton privacy = Link("privacy", "[privacy_window_privacy]"), terms = Link("doc", "[privacy_window_terms]");
        var frame = new Frame("[privacy_window_title]") { Name = "window", Width = 1200, CatchesTouches = true };
        frame.Content.Add([
            new UIObject("shield") { Height = 250, Content = { new Picture("privacy", 250) } },
            new Paper("[privacy_window_description]") { Caption = { Align = Align.Center }, Padding = new(60, 76) },
            new Row { Spacing = 36, Content = { privacy, terms } },
            accept,
        ]);
        Content.Add([new Shade(), frame]);
        Object.Add<WindowRegularTweenAnimator>();
        (_buttonAccept, _buttonPrivacyLink, _buttonTermsLink) = (accept.Button, privacy.Button, terms.Button);
    }

    private static CapButton Link(string icon, string text) => new(text, Cap.Blue, CapSize.S with { Height = 150 }) { Icon = icon, Width = 510 };
}
